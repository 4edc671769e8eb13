/*
 * Requests the camera permission through Expo and passes on whether it was granted.
 */
import { Camera } from 'expo-camera';
import type { CameraHost } from './camera.types';

export const checkCameraPermission: CameraHost['checkCameraPermission'] = async () => {
  const { granted } = await Camera.requestCameraPermissionsAsync();
  return granted;
};
