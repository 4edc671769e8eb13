import { Dimensions, StyleSheet } from 'react-native';
import { deviceFacts, screenSize } from '@/host/device';
import { getSystemLanguageTag } from '@/host/locale';

export { getSystemLanguageTag };

const { isAndroid, modelCode, ...facts } = deviceFacts;

/** The phone. Exactly one of `isAndroid` and `isIos` is true, in the browser too. */
export const device = {
  ...facts,
  isAndroid,
  isIos: !isAndroid,
  ...screenSize(),
  hairlineWidth: StyleSheet.hairlineWidth,
  /** Two letters, such as "zh". */
  mobileLocale: getSystemLanguageTag().split(/[-_]/, 1)[0]!.toLowerCase(),
};

// A browser window, a folding phone.
Dimensions.addEventListener('change', () => Object.assign(device, screenSize()));

/** The keys of the four tabs. */
export const tab = {
  homeTab: 'homeTab',
  functionTab: 'functionTab',
  notificationTab: 'notificationTab',
  mineTab: 'mineTab',
} as const;

/** This iPhone's name in a table of names by model code, for models newer than the app. */
export function getAppleMobileNameWithConfigDevices(names: unknown): string | undefined {
  const name = (names as Record<string, unknown> | null | undefined)?.[modelCode];
  return typeof name === 'string' && name ? name : undefined;
}
