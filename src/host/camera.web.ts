import type { CameraHost } from './camera.types';
import { canSimulate } from './surroundings';

/** The browser asks when the camera opens. The sandbox has a picture for those without one. */
export const checkCameraPermission: CameraHost['checkCameraPermission'] = async () => {
  if (canSimulate) return true;
  if (!navigator.mediaDevices) return false;
  const name = 'camera' as PermissionName;
  const permission = await navigator.permissions?.query({ name }).catch(() => undefined);
  return permission?.state !== 'denied';
};
