import type { ScreenshotsHost } from './types';

/** The Print Screen key is all that a page learns of. */
export const onScreenshot: ScreenshotsHost['onScreenshot'] = (listener) => {
  const hear = ({ key }: KeyboardEvent) => {
    if (key !== 'PrintScreen') return;
    import('modern-screenshot')
      .then(({ domToJpeg }) => domToJpeg(document.body, { quality: 0.8, backgroundColor: '#fff' }))
      .then(
        (filePath) => listener({ filePath }),
        () => {},
      );
  };
  window.addEventListener('keyup', hear, true);
  return () => window.removeEventListener('keyup', hear, true);
};
