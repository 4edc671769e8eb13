import { Image } from 'react-native';
import { AppConfig } from '@/core/config';
import { LocalStore } from '@/core/db';
import { CompanyHelper } from '@/core/tenant';
import { startImages } from '@/host/startImage/index.testing';
import { fittingPicture, keepSplashImage } from './splashImage';

const { splashimg_path_full: full, splashimg_path_logo: logo } = AppConfig;
const kept = () => Object.fromEntries(startImages.kept);

beforeEach(() => {
  LocalStore.write((tx) => tx.delete(LocalStore.all('imageLaunch')));
  new CompanyHelper().setCompanyCode('sandbox');
  startImages.kept.clear();
});

test.each([
  [462, 562, 500, 0],
  [462, 562, 600, 1],
  [562, 462, 600, 0],
  [562, 462, 500, 1],
  [562, 662, 500, 0],
])('of pictures of %i and %i on a screen of %i, the one at %i fits', (first, second, screen, at) => {
  expect(fittingPicture([first, second], screen)).toBe(at);
});

test('one picture is kept at a time, and a failure leaves the one before', async () => {
  await keepSplashImage({ type: 1, logo: 'https://a:443/logo.png', pictures: [] });
  expect(kept()).toEqual({ [logo]: 'https://a/logo.png' });

  startImages.offline = true;
  const wide = { type: 2, pictures: ['', 'https://a/2.png'] };
  await expect(keepSplashImage(wide)).rejects.toThrow('No network');
  startImages.offline = false;
  expect(kept()).toEqual({ [logo]: 'https://a/logo.png' });

  await keepSplashImage(wide);
  expect(kept()).toEqual({ [full]: 'https://a/2.png' });
  // The phone has lost the file: it is fetched again though the address is known.
  startImages.kept.clear();
  await keepSplashImage(wide);
  expect(kept()).toEqual({ [full]: 'https://a/2.png' });

  // A company without a picture doesn't start with another's.
  await keepSplashImage({ type: 0, pictures: [] });
  expect(kept()).toEqual({});
});

test('two pictures are measured first', async () => {
  const widths: Record<string, number> = { narrow: 300, wide: 5000 };
  jest
    .spyOn(Image, 'getSize')
    .mockImplementation(((uri: string, done: (w: number, h: number) => void) =>
      done(widths[uri]!, 1000)) as typeof Image.getSize);
  await keepSplashImage({ type: 2, pictures: ['wide', 'narrow'] });
  expect(kept()).toEqual({ [full]: 'narrow' });
});
