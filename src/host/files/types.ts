/** Files are known by names without a folder: the folders move when the phone's system or the app is updated. */
export interface FilesHost {
  /** Keeps a picture, given as Base64, until `removePhoto`. Rejects with a `StorageError` when there is no room. */
  savePhoto(base64: string): Promise<string>;
  /** Undefined when there is none of that name. */
  readPhoto(name: string): Promise<string | undefined>;
  removePhoto(name: string): Promise<void>;

  /** Puts a copy of an image into the cache, which the phone may empty, and drops the copy that it replaces. */
  downloadImage(url: string, replaced?: string): Promise<string>;
  /** The address under which an image view finds the copy; empty when it is gone. */
  cachedImage(name: string): string;
}
