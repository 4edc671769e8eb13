/*
 * Answers the camera permission in tests with whatever `phone.cameraAllowed` holds at the time of
 * the call.
 */
import type { CameraHost } from './camera.types';

export const phone = { cameraAllowed: true };

export const checkCameraPermission: CameraHost['checkCameraPermission'] = async () => phone.cameraAllowed;
