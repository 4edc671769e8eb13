/*
 * Gives fixed facts of one iPhone and a fixed window, so that results don't depend on the machine.
 */
import type { DeviceFacts, ScreenSize } from './types';

export const deviceFacts: DeviceFacts = {
  isAndroid: false,
  mobileName: 'iPhone',
  modelCode: 'iPhone14,5',
  mobileOS: '17.0',
  brand: 'Apple',
  deviceName: 'Test phone',
  isIphoneX: false,
};

export const screenSize: ScreenSize = () => ({ width: 390, height: 844 });
