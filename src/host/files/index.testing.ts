/*
 * Keeps photos and images in two maps, with switches that make saving reject as full and
 * downloading as offline. One counter numbers both kinds: a photo and then an image become
 * `photo1.jpg` and `image2.png`.
 */
import { StorageError } from '@/host/storage/types';
import type { FilesHost } from './types';

const photos = new Map<string, string>();
const images = new Map<string, string>();
let count = 0;

/** What can befall a phone's files. Use it through `import { files } from '@/host/files/index.testing'`. */
export const files = { photos, images, full: false, offline: false };

export const savePhoto: FilesHost['savePhoto'] = async (base64) => {
  if (files.full) throw new StorageError('full');
  count += 1;
  photos.set(`photo${count}.jpg`, base64);
  return `photo${count}.jpg`;
};
export const readPhoto: FilesHost['readPhoto'] = async (name) => photos.get(name);
export const removePhoto: FilesHost['removePhoto'] = async (name) => void photos.delete(name);

export const downloadImage: FilesHost['downloadImage'] = async (url, replaced = '') => {
  // Thrown before the replaced copy is dropped, so a failed download leaves that one cached, as on
  // a phone.
  if (files.offline) throw new Error('No network');
  images.delete(replaced);
  count += 1;
  images.set(`image${count}.png`, url);
  return `image${count}.png`;
};
export const cachedImage: FilesHost['cachedImage'] = (name) =>
  images.has(name) ? `file:///cache/${name}` : '';
