import type { DeviceFacts, ScreenSize } from './types';

const { userAgent } = navigator;

/** Most browsers also name the ones they descend from, so the first that fits counts. */
const browsers = {
  'Edg/': 'Edge',
  'OPR/': 'Opera',
  'Firefox/': 'Firefox',
  'Chrome/': 'Chrome',
  'Version/': 'Safari',
};
const [mark, name] = Object.entries(browsers).find(([one]) => userAgent.includes(one)) ?? ['/', 'Browser'];
const version = userAgent.split(mark)[1]?.split(' ')[0] ?? '';

/** The browser goes with the iPhone wherever the two kinds of phone differ. */
export const deviceFacts: DeviceFacts = {
  isAndroid: false,
  mobileName: name,
  modelCode: '',
  mobileOS: version,
  brand: '',
  deviceName: name,
  isIphoneX: false,
};

/** Wide windows show the app in a column. */
export const screenSize: ScreenSize = () => ({ width: Math.min(innerWidth, 480), height: innerHeight });
