import { AccessibilityInfo, Platform } from 'react-native';

/** Says it through the screen reader once that has said the name of the pressed button. Browsers go by the page alone. */
export function announce(text: string | undefined): void {
  if (text && Platform.OS !== 'web') {
    AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  }
}

/** For the text of a live region, which Android reads out by itself and an iPhone doesn't. */
export function announceLive(text: string): void {
  if (Platform.OS === 'ios') announce(text);
}
