/*
 * Keeps photos in the document folder and downloaded images in the cache, each under a random
 * name. Callers hold only that name, and every call joins it to the folder's present path.
 */
import { Directory, File, Paths } from 'expo-file-system';
import { randomHex } from '@/host/random/randomHex';
import { StorageError } from '@/host/storage/types';
import type { FilesHost } from './types';

const photos = () => new Directory(Paths.document, 'photos');
const images = () => new Directory(Paths.cache, 'images');

export const savePhoto: FilesHost['savePhoto'] = async (base64) => {
  const name = `${randomHex(16)}.jpg`;
  const file = new File(photos(), name);
  try {
    photos().create({ idempotent: true, intermediates: true });
    file.write(base64, { encoding: 'base64' });
    return name;
  } catch (error) {
    // A write that broke off may leave part of a file, whose name no caller would ever learn.
    if (file.exists) file.delete();
    // Base64 is longer than the bytes it stands for, 4 characters for 3, so the comparison leans
    // towards 'full' when space is just short.
    throw new StorageError(Paths.availableDiskSpace < base64.length ? 'full' : 'failed', error);
  }
};

export const readPhoto: FilesHost['readPhoto'] = async (name) => {
  const file = new File(photos(), name);
  return file.exists ? file.base64() : undefined;
};

export const removePhoto: FilesHost['removePhoto'] = async (name) => {
  const file = new File(photos(), name);
  if (file.exists) file.delete();
};

function dropImage(name: string | undefined): void {
  const file = name ? new File(images(), name) : undefined;
  if (file?.exists) file.delete();
}

export const downloadImage: FilesHost['downloadImage'] = async (url, replaced) => {
  const name = `${randomHex(16)}.png`;
  images().create({ idempotent: true, intermediates: true });
  try {
    await File.downloadFileAsync(url, new File(images(), name));
  } catch (error) {
    // Half of it may have arrived.
    dropImage(name);
    throw error;
  }
  // The old copy goes only after the new one is complete; a failed download has thrown by now.
  dropImage(replaced);
  return name;
};

export const cachedImage: FilesHost['cachedImage'] = (name) => {
  // An empty name means no image and must not be joined to the folder.
  const file = name ? new File(images(), name) : undefined;
  return file?.exists ? file.uri : '';
};
