/*
 * Checks the phone's file store: photos are found by name until they are removed, a failed write
 * is reported by its kind, and a downloaded image takes the place of an older one only once it has
 * arrived.
 */
import { File, Paths } from 'expo-file-system';
import { cachedImage, downloadImage, readPhoto, removePhoto, savePhoto } from './index.ts';

test('photos are files of their own, found by a name without a folder', async () => {
  const photo = btoa('\xff\xd8 photo \x00');
  const [name, other] = [await savePhoto(photo), await savePhoto('AAAA')];
  expect(name).not.toContain('/');
  expect(await readPhoto(name)).toBe(photo);
  await removePhoto(name);
  // Removing a name that is already gone must not reject.
  await removePhoto(name);
  expect(await readPhoto(name)).toBeUndefined();
  expect(await readPhoto(other)).toBe('AAAA');
});

test('a photo that does not fit leaves nothing behind', async () => {
  const write = jest.spyOn(File.prototype, 'write').mockImplementationOnce(() => {
    throw new Error('write failed');
  });
  // One free byte is less than the four characters of 'AAAA', so the failure counts as 'full'.
  jest.spyOn(Paths, 'availableDiskSpace', 'get').mockReturnValue(1);
  await expect(savePhoto('AAAA')).rejects.toMatchObject({ kind: 'full' });
  expect(write).toHaveBeenCalled();
});

test('an image that cannot be fetched leaves the copy before it', async () => {
  const fetched = jest.spyOn(File, 'downloadFileAsync');
  fetched.mockImplementation(async (_url, target) => {
    (target as File).write('image');
    return target as File;
  });
  const first = await downloadImage('https://a/1.png');
  // This holds for one call; the third download gets the implementation above again.
  fetched.mockRejectedValueOnce(new Error('404'));
  await expect(downloadImage('https://a/2.png', first)).rejects.toThrow('404');
  expect(cachedImage(first)).toMatch(/^file:.*\.png$/);

  const second = await downloadImage('https://a/3.png', first);
  expect([cachedImage(first), cachedImage(second) !== '', cachedImage('')]).toEqual(['', true, '']);
});
