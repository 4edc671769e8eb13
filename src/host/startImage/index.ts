/*
 * Downloads a picture into the cache and moves it to its fixed name only when complete, so a
 * failed download leaves the former one in place.
 */
import { File, Paths } from 'expo-file-system';
import { randomHex } from '@/host/random/randomHex';
import type { StartImageHost } from './types';

const fileOf = (name: string) => new File(Paths.document, `${name}.png`);

export const saveStartImage: StartImageHost['saveStartImage'] = async (name, url) => {
  // A random name keeps two downloads for the same picture from sharing one file.
  const arriving = new File(Paths.cache, `${randomHex(16)}.png`);
  try {
    await File.downloadFileAsync(url, arriving);
    await arriving.move(fileOf(name), { overwrite: true });
  } catch (error) {
    // A download that failed early may have left no file.
    if (arriving.exists) arriving.delete();
    throw error;
  }
};

export const removeStartImage: StartImageHost['removeStartImage'] = (name) => {
  const file = fileOf(name);
  if (file.exists) file.delete();
};

export const startImage: StartImageHost['startImage'] = (name) => {
  const file = fileOf(name);
  return file.exists ? file.uri : '';
};
