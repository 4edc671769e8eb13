import type { View } from 'react-native';

export interface FocusKeeping {
  /** Takes a part of the app out of the reach of keyboard, pointer and screen reader. */
  setInert(part: View | null, inert: boolean): void;
  /** Moves the focus into a dialog; returns what gives it back to where it was. */
  takeFocus(dialog: View | null): () => void;
  /** Moves the focus into a screen, to where it was when the screen was last on show; returns what remembers the place. */
  keepFocus(screen: View | null): () => void;
}
