import type { PickedImage } from './types';

interface Size {
  width: number;
  height: number;
}

/** A long screenshot gets as much area as a photo, or it would be too narrow to read. */
function longestSide({ width, height }: Size, side: number): number {
  const shape = Math.max(width, height) / Math.min(width, height);
  return shape > 2 ? side * Math.sqrt(0.75 * shape) : side;
}

/** The longer side in pixels and the quality. A certificate must stay legible, so quality goes before size. */
const steps = [
  [2048, 0.8],
  [2048, 0.5],
  [1600, 0.5],
  [1200, 0.5],
  [800, 0.5],
  [480, 0.4],
  [240, 0.4],
] as const;

/** Encodes an image ever smaller until it fits. It is never enlarged. */
export async function fitToSize(
  size: Size,
  kilobytes: number,
  encode: (width: number, height: number, quality: number) => Promise<Omit<PickedImage, 'mime'>>,
): Promise<PickedImage> {
  for (const [side, quality] of steps) {
    const scale = Math.min(1, longestSide(size, side) / Math.max(size.width, size.height));
    const scaled = (length: number) => Math.max(1, Math.round(length * scale));
    const image = await encode(scaled(size.width), scaled(size.height), quality);
    if (image.data && image.data.length * 0.75 <= kilobytes * 1024) return { ...image, mime: 'image/jpeg' };
  }
  throw new Error(`The image doesn't fit into ${kilobytes} kB`);
}
