/*
 * Encodes an image as a truecolour PNG in memory, asking a callback for the 0xRRGGBB colour of
 * each pixel.
 */
import { crc32, deflateSync } from 'node:zlib';

export function png(width: number, height: number, colorAt: (x: number, y: number) => number): Buffer {
  // Each row starts with a filter byte, left at 0 for no filter, then takes three bytes a pixel: 4
  // pixels make 13 bytes.
  const line = 1 + width * 3;
  const pixels = Buffer.alloc(line * height);
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) pixels.writeUIntBE(colorAt(x, y), y * line + 1 + x * 3, 3);
  }
  const word = (value: number) => Buffer.from(value.toString(16).padStart(8, '0'), 'hex');
  const chunk = (type: string, data: Buffer) => {
    const body = Buffer.concat([Buffer.from(type), data]);
    return Buffer.concat([word(data.length), body, word(crc32(body))]);
  };
  return Buffer.concat([
    Buffer.from('89504e470d0a1a0a', 'hex'),
    chunk('IHDR', Buffer.concat([word(width), word(height), Buffer.from([8, 2, 0, 0, 0])])),
    chunk('IDAT', deflateSync(pixels)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}
