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

export const captureView: CameraHost['captureView'] = async (view, { width, quality }) => {
  const { domToJpeg } = await import('modern-screenshot');
  const element = view as unknown as HTMLElement;
  const address = await domToJpeg(element, { quality, scale: width / element.clientWidth });
  return address.slice(address.indexOf(',') + 1);
};
