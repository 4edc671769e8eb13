import type { CameraHost } from './types';

/** What befalls the camera. `shot` is what a captured view gives; a failure while it is undefined. */
export const phone = { cameraAllowed: true, shot: 'SHOT' as string | undefined };

export const checkCameraPermission: CameraHost['checkCameraPermission'] = async () => phone.cameraAllowed;

export const captureView: CameraHost['captureView'] = async () => {
  if (phone.shot === undefined) throw new Error('No room for the picture');
  return phone.shot;
};
