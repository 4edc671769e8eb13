/*
 * Picks, shrinks and saves images on a phone with Expo's modules, each loaded by the call that
 * needs it. A pick yields only paths and types. The pixels are decoded once such a path goes to
 * `compressImage`, which takes the middle area and lets `fitToSize` call back for one encoding
 * after another. Saving stands apart from both and asks for its own permission.
 */
import { localCopy } from '@/host/documents/localCopy';
import { requestPermission } from '@/host/shared/permission';
import { fitToSize } from './fitToSize';
import { middleOf } from './middleOf';
import type { ImagesHost } from './types';

export const pickImages: ImagesHost['pickImages'] = async (source, { limit = 1, square = false } = {}) => {
  const picker = await import('expo-image-picker');
  // The album's picker runs outside the app and needs no permission.
  if (source === 'camera') {
    const { getCameraPermissionsAsync, requestCameraPermissionsAsync } = picker;
    const need = 'requestCameraAndStorage';
    if (!(await requestPermission(getCameraPermissionsAsync, requestCameraPermissionsAsync, need)))
      return 'refused';
  }
  const launch = source === 'camera' ? picker.launchCameraAsync : picker.launchImageLibraryAsync;
  try {
    // Cutting works on a single image, so `square` switches multiple selection off even with a
    // limit of 5.
    const { assets } = await launch({
      mediaTypes: ['images'],
      allowsMultipleSelection: limit > 1 && !square,
      selectionLimit: limit,
      orderedSelection: true,
      allowsEditing: square,
      aspect: [1, 1],
    });
    // A cancelled pick has null for its assets and becomes an empty list.
    return (assets ?? []).map(({ uri, mimeType }) => ({ path: uri, mime: mimeType ?? '' }));
  } catch (error) {
    // A refusal may also arrive as an error with "permission" in its code; other errors go on to
    // the caller.
    if (/permission/i.test(String((error as { code?: string } | undefined)?.code))) return 'refused';
    throw error;
  }
};

export const compressImage: ImagesHost['compressImage'] = async (path, kilobytes, aspectRatio) => {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const source = ImageManipulator.manipulate(path);
  const original = await source.renderAsync();
  const area = middleOf(original, aspectRatio);
  try {
    return await fitToSize(area, kilobytes, async (width, height, compress) => {
      // Each attempt starts from the decoded original, so the losses of earlier JPEGs don't add
      // up.
      const context = ImageManipulator.manipulate(original);
      // The crop must come before the resize, since `area` counts in pixels of the original: 3000
      // x 4000 with a ratio of 1.5 is cut to 3000 x 2000, then scaled to 2048 x 1365.
      if (aspectRatio) context.crop(area);
      const image = await context.resize({ width, height }).renderAsync();
      try {
        const { uri, base64 } = await image.saveAsync({ format: SaveFormat.JPEG, compress, base64: true });
        // An empty text makes `fitToSize` go on to its next step.
        return { path: uri, data: base64 ?? '' };
      } finally {
        image.release();
        context.release();
      }
    });
  } finally {
    // A decoded photo takes some 50 MB, which the garbage collector knows nothing of.
    original.release();
    source.release();
  }
};

export const saveToAlbum: ImagesHost['saveToAlbum'] = async (uri) => {
  const { Asset, getPermissionsAsync, requestPermissionsAsync } = await import('expo-media-library');
  // `true` asks for leave to add only, and the empty list names no kind of media to read.
  const mayWrite = await requestPermission(
    () => getPermissionsAsync(true, []),
    () => requestPermissionsAsync(true, []),
  );
  if (!mayWrite) return false;
  await Asset.create(
    await localCopy(uri, /^data:image\/png|\.png($|\?)/i.test(uri) ? 'image.png' : 'image.jpg'),
  );
  return true;
};
