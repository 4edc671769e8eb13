import { use } from 'react';
import { Platform, type StatusBarStyle, useWindowDimensions } from 'react-native';
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { isRTL } from '@/host/app';
import { screenSize } from '@/host/device';

const none: EdgeInsets = { top: 0, bottom: 0, left: 0, right: 0 };

/** The space that the status bar, a notch and the home indicator take from the screen. */
export function useInsets(): EdgeInsets {
  return use(SafeAreaInsetsContext) ?? none;
}

/** What a camera or a clock takes beside all pages. The phone tells left and right, layouts mirror them. */
export function useSides(): { start: number; end: number } {
  const { left, right } = useInsets();
  return isRTL() ? { start: right, end: left } : { start: left, end: right };
}

/** For the clock over a dark page. An iPhone that shows it at the side has it beside the page, on white. */
export function useLightBar(): StatusBarStyle {
  const { start, end } = useSides();
  return Platform.OS === 'ios' && start + end > 0 ? 'dark-content' : 'light-content';
}

/** Width and height of the pages, which are narrower than a wide browser window. */
export function useScreenSize(): { width: number; height: number } {
  // Draws anew when the window changes.
  useWindowDimensions();
  const { start, end } = useSides();
  const { width, height } = screenSize();
  return { width: width - start - end, height };
}
