import { Directory, File, Paths } from 'expo-file-system';
import { randomHex } from '@/host/random/randomHex';
import { safeFileName } from './safeFileName';

let isSwept = false;

/** Each copy has a folder of its own in the cache, so that equal names don't meet. */
export async function localCopy(url: string, name: string): Promise<string> {
  if (url.startsWith('file:')) return url;
  const copies = new Directory(Paths.cache, 'documents');
  // Nobody looks at those of earlier runs any more.
  if (!isSwept && copies.exists) copies.delete();
  isSwept = true;
  const folder = new Directory(copies, randomHex(8));
  folder.create({ intermediates: true });
  const file = new File(folder, safeFileName(name));
  try {
    if (url.startsWith('data:')) file.write(url.slice(url.indexOf(',') + 1), { encoding: 'base64' });
    // What is encoded already stays as it is.
    else await File.downloadFileAsync(encodeURI(url).replace(/%25([\da-f]{2})/gi, '%$1'), file);
    return file.uri;
  } catch (error) {
    folder.delete();
    throw error;
  }
}
