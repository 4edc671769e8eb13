/*
 * Asks for the camera through the shared permission helper, handing it one function that checks
 * and one that requests, and captures views as Base64 pictures.
 */
import { Camera } from 'expo-camera';
import { PixelRatio, Platform } from 'react-native';
import { captureRef } from 'react-native-view-shot';
import { requestPermission } from '@/host/shared/permission';
import type { CameraHost } from './types';

export const checkCameraPermission: CameraHost['checkCameraPermission'] = () =>
  requestPermission(
    () => Camera.getCameraPermissionsAsync(),
    () => Camera.requestCameraPermissionsAsync(),
    'requestCamera',
  );

export const captureView: CameraHost['captureView'] = async (view, { width, quality, format = 'jpg' }) => {
  const size = await new Promise<{ width: number; height: number }>((resolve) =>
    view.measure((_x, _y, ownWidth, ownHeight) => resolve({ width: ownWidth, height: ownHeight })),
  );
  // The library takes points on iOS, but pixels on Android.
  const scaled = Platform.OS === 'ios' ? width / PixelRatio.get() : width;
  // The height follows the view's proportions. For 1080 pixels at a ratio of 3, iOS gets 360
  // points; a view of 300 by 400 then gives a height of 360 × 400 / 300 = 480.
  return captureRef(view, {
    format,
    quality,
    result: 'base64',
    width: scaled,
    height: (scaled * size.height) / size.width,
  });
};
