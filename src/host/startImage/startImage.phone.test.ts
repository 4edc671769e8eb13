/*
 * Replaces the download with a write of the url into the target, so a picture's content tells
 * which save it came from.
 */
import { File } from 'expo-file-system';
import { removeStartImage, saveStartImage, startImage } from './index.ts';

test('a picture takes the place of the one before only when it has arrived', async () => {
  const fetched = jest.spyOn(File, 'downloadFileAsync');
  fetched.mockImplementation(async (url, target) => {
    (target as File).write(url);
    return target as File;
  });
  const content = () => new File(startImage('logo')).text();
  await saveStartImage('logo', 'first');
  await saveStartImage('logo', 'second');
  expect(await content()).toBe('second');

  // Fails once, before anything is written: the third save must pass the error on and leave the
  // second picture.
  fetched.mockRejectedValueOnce(new Error('404'));
  await expect(saveStartImage('logo', 'third')).rejects.toThrow('404');
  expect(await content()).toBe('second');
  removeStartImage('logo');
  expect(startImage('logo')).toBe('');
});
