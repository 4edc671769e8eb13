/*
 * Reads the phone's facts once, on import, with an empty string for what it doesn't tell; the
 * window's size is asked anew at each call.
 */
import { brand, deviceName, modelId, modelName, osVersion } from 'expo-device';
import { Dimensions, Platform } from 'react-native';
import type { DeviceFacts, ScreenSize } from './types';

/**
 * The larger side is compared below, so a start in landscape gives the same result.
 */
const { width, height } = Dimensions.get('screen');

export const deviceFacts: DeviceFacts = {
  isAndroid: Platform.OS === 'android',
  mobileName: modelName ?? '',
  modelCode: modelId ?? '',
  mobileOS: osVersion ?? '',
  brand: brand ?? '',
  deviceName: deviceName ?? '',
  // The phones before them were at most 736 high.
  isIphoneX: Platform.OS === 'ios' && !Platform.isPad && Math.max(width, height) >= 812,
};

export const screenSize: ScreenSize = () => Dimensions.get('window');
