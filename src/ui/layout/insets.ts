import { use } from 'react';
import { useWindowDimensions } from 'react-native';
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { screenSize } from '@/host/device';

const none: EdgeInsets = { top: 0, bottom: 0, left: 0, right: 0 };

/** The space that the status bar, a notch and the home indicator take from the screen. */
export function useInsets(): EdgeInsets {
  return use(SafeAreaInsetsContext) ?? none;
}

/** Width and height of the app, which is narrower than a wide browser window. */
export function useScreenSize(): { width: number; height: number } {
  // Draws anew when the window changes.
  useWindowDimensions();
  return screenSize();
}
