import { readPhoto, removePhoto, savePhoto } from '@/host/files';
import { StorageError } from '@/host/storage/types';
import { report } from './trouble';

/** Pictures stand beside the rows, which hold their names: they are too large to be read at every start. */
export const Photos = {
  /** Takes Base64. The picture is kept when the name arrives, so save it before the row that names it. */
  async save(base64: string): Promise<string> {
    try {
      return await savePhoto(base64);
    } catch (error) {
      report(error instanceof StorageError ? error.kind : 'failed');
      throw error;
    }
  },
  /** Base64; undefined when there is no such picture. */
  read: readPhoto,
  remove: removePhoto,
};
