/*
 * Finds out whether the browser lets the page use a camera, and draws page elements as pictures.
 * The permission check goes from cheap to intrusive: the chosen source, then the browser's record,
 * and the camera itself last.
 */
import { canSimulate } from '@/host/shared/surroundings';
import { chosenSource, closeStream, openStream } from './cameraStream';
import type { CameraHost } from './types';

/** Pages are asked about by opening the camera. The sandbox has a picture for those without one. */
export const checkCameraPermission: CameraHost['checkCameraPermission'] = async () => {
  if (chosenSource() === 'simulated') return true;
  if (!navigator.mediaDevices) return canSimulate;
  const name = 'camera' as PermissionName;
  // Browsers that don't know this permission name reject the query; the answer is then undefined
  // and the camera is opened instead.
  const permission = await navigator.permissions?.query({ name }).catch(() => undefined);
  if (permission?.state === 'granted') return true;
  const stream = await openStream(true);
  // `openStream` gives a text for trouble. A real stream is closed at once, or the camera would
  // stay on after the question.
  if (typeof stream !== 'string') closeStream(stream);
  // A missing or busy camera is no refusal, so it counts as allowed.
  return stream !== 'refused' || canSimulate;
};

export const captureView: CameraHost['captureView'] = async (view, { width, quality, format }) => {
  const { domToJpeg, domToPng } = await import('modern-screenshot');
  const element = view as unknown as HTMLElement;
  const draw = format === 'png' ? domToPng : domToJpeg;
  // An element 300 wide asked for at 600 is drawn at scale 2. The result is a data address, whose
  // Base64 part starts after the first comma.
  const address = await draw(element, { quality, scale: width / element.clientWidth });
  return address.slice(address.indexOf(',') + 1);
};
