import type { ImageSource, ImagesHost, PickOptions, RawImage } from './types';

/** What the next pick gives, and what was asked and saved. Import it from '@/host/images/index.testing'. */
export const images = {
  next: [] as RawImage[] | 'refused',
  asked: [] as ({ source: ImageSource } & PickOptions)[],
  album: [] as string[],
  maySave: true,
};

/** For `images.next`. One that is named "broken" can't be compressed. */
export const photo = (name: string, mime = 'image/jpeg'): RawImage => ({ path: `file:///${name}`, mime });

/** The Base64 text of that photo: the first bytes of a JPEG, then its name. */
export const dataOf = (name: string) => btoa(`\xff\xd8\xff\xe0${name}`);

export const pickImages: ImagesHost['pickImages'] = async (source, options) => {
  const { next } = images;
  images.next = [];
  images.asked.push({ source, ...options });
  return next;
};

export const compressImage: ImagesHost['compressImage'] = async (path) => {
  if (path.includes('broken')) throw new Error('No image');
  return { path, mime: 'image/jpeg', data: dataOf(path.replace('file:///', '')) };
};

export const saveToAlbum: ImagesHost['saveToAlbum'] = async (uri) => {
  if (images.maySave) images.album.push(uri);
  return images.maySave;
};
