import { use } from 'react';
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context';

const none: EdgeInsets = { top: 0, bottom: 0, left: 0, right: 0 };

/** The space that the status bar, a notch and the home indicator take from the screen. */
export function useInsets(): EdgeInsets {
  return use(SafeAreaInsetsContext) ?? none;
}
