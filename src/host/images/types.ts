export type ImageSource = 'camera' | 'album';

/** An image as the system's picker hands it over, in any size. */
export interface RawImage {
  path: string;
  /** Empty where the picker doesn't tell. */
  mime: string;
}

export interface PickedImage extends RawImage {
  /** Base64. */
  data: string;
}

export interface PickOptions {
  /** Most images from the album; 1 unless given. */
  limit?: number;
  /** Lets the person cut a square out of one image, where the system can. */
  square?: boolean;
}

export interface ImagesHost {
  /** No images: the person cancelled. "refused": the app may not use the camera or the album. */
  pickImages(source: ImageSource, options?: PickOptions): Promise<RawImage[] | 'refused'>;
  /**
   * A JPEG of at most so many kilobytes. Rejects for what is no image or can't be made that small.
   * With `aspectRatio` only the middle of that shape is kept: what a camera preview of that shape has shown.
   */
  compressImage(path: string, kilobytes: number, aspectRatio?: number): Promise<PickedImage>;
  /** Takes a web address, a file or a data URI. False: the app may not add to the album. */
  saveToAlbum(uri: string): Promise<boolean>;
}
