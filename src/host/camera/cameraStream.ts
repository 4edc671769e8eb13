import { canSimulate, getSurroundings } from '@/host/shared/surroundings';
import type { CameraTrouble } from './types';

/** Where the browser's camera gets its picture from. */
export type Source = 'device' | 'simulated';

const CHOICE = 'zarn.camera';

/** The person's last choice; the simulated camera is only there beside the sandbox. */
export const chosenSource = (): Source =>
  canSimulate && localStorage.getItem(CHOICE) === 'simulated' ? 'simulated' : 'device';

export const chooseSource = (source: Source): void => localStorage.setItem(CHOICE, source);

export const closeStream = (stream: MediaStream | undefined): void => {
  for (const track of stream?.getTracks() ?? []) track.stop();
};

export async function openStream(isFront: boolean): Promise<MediaStream | CameraTrouble> {
  // Missing on pages that didn't come over a secure connection.
  if (!navigator.mediaDevices) return 'missing';
  try {
    const video = {
      facingMode: isFront ? 'user' : 'environment',
      width: { ideal: 1280 },
      height: { ideal: 960 },
    };
    return await navigator.mediaDevices.getUserMedia({ video });
  } catch (error) {
    const { name } = error as DOMException;
    if (name === 'NotAllowedError') return 'refused';
    return name === 'NotReadableError' ? 'interrupted' : 'missing';
  }
}

/** The longer side, in pixels. */
const LONGEST = 1280;

/** What an element shows, as JPEG in Base64; empty before its first picture. */
export function pictureOf(source: HTMLVideoElement | HTMLImageElement): string {
  const isVideo = source instanceof HTMLVideoElement;
  const width = isVideo ? source.videoWidth : source.naturalWidth;
  const height = isVideo ? source.videoHeight : source.naturalHeight;
  if (!width || !height) return '';
  // The simulated face is a drawing, sharp at any size.
  const scale = Math.min(isVideo ? 1 : Number.POSITIVE_INFINITY, LONGEST / Math.max(width, height));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(width * scale);
  canvas.height = Math.round(height * scale);
  canvas.getContext('2d')!.drawImage(source, 0, 0, canvas.width, canvas.height);
  const address = canvas.toDataURL('image/jpeg', 0.8);
  return address.slice(address.indexOf(',') + 1);
}

/** The face before the simulated camera, as an address; empty when nobody is there. */
export const simulatedFace = async (): Promise<string> => (await getSurroundings())?.face ?? '';
