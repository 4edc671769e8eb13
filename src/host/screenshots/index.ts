import { addScreenshotListener } from 'expo-screen-capture';
import { captureScreen } from 'react-native-view-shot';
import type { ScreenshotsHost } from './types';

/** The system only tells that one was taken, so the app takes its own. */
export const onScreenshot: ScreenshotsHost['onScreenshot'] = (listener) => {
  const subscription = addScreenshotListener(() => {
    captureScreen({ format: 'jpg', quality: 0.8 }).then(
      (path) => listener({ filePath: path.startsWith('/') ? `file://${path}` : path }),
      () => {},
    );
  });
  return () => subscription.remove();
};
