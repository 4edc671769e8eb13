/*
 * Does with a file chooser, a canvas and a download what phones do with native modules. Picked
 * files become object URLs; `compressImage` loads one as an image and draws it onto a new canvas
 * for each size that `fitToSize` tries.
 */
import { chooseFiles, download, fetchFile } from '@/host/documents/browserFiles.web';
import { fitToSize } from './fitToSize';
import { middleOf } from './middleOf';
import type { ImagesHost } from './types';

export const pickImages: ImagesHost['pickImages'] = async (source, { limit = 1 } = {}) => {
  const files = await chooseFiles('image/*', {
    multiple: source === 'album' && limit > 1,
    camera: source === 'camera',
  });
  return files.map((file) => ({ path: URL.createObjectURL(file), mime: file.type }));
};

export const compressImage: ImagesHost['compressImage'] = async (path, kilobytes, aspectRatio) => {
  const image = new Image();
  image.src = path;
  // Before this the image has no width and height for `middleOf`. It rejects for what is no image.
  await image.decode();
  const area = middleOf(image, aspectRatio);
  return fitToSize(area, kilobytes, async (width, height, quality) => {
    const canvas = Object.assign(document.createElement('canvas'), { width, height });
    const context = canvas.getContext('2d')!;
    // A JPEG would show what is transparent as black.
    context.fillStyle = '#fff';
    context.fillRect(0, 0, width, height);
    // Crops and scales in one step: `area` in the image's own pixels fills the whole canvas.
    context.drawImage(image, area.originX, area.originY, area.width, area.height, 0, 0, width, height);
    const uri = canvas.toDataURL('image/jpeg', quality);
    // The Base64 text begins after the first comma of the data URI.
    return { path: uri, data: uri.slice(uri.indexOf(',') + 1) };
  });
};

export const saveToAlbum: ImagesHost['saveToAlbum'] = async (uri) => {
  const blob = await fetchFile(uri);
  download(blob, blob.type === 'image/png' ? 'image.png' : 'image.jpg');
  return true;
};
