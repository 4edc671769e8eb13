/*
 * Checks the size that `captureView` hands to the library: points on iOS, pixels on Android. At 3
 * pixels a point, 720 wide becomes 240, and 390 by 520 makes the heights 320 and 960.
 */
import { PixelRatio, Platform, type View } from 'react-native';
import { captureRef } from 'react-native-view-shot';
import { captureView } from '@/host/camera';

test('a photo comes out as many pixels wide as was asked for', async () => {
  jest.spyOn(PixelRatio, 'get').mockReturnValue(3);
  const view = { measure: (tell) => tell(0, 0, 390, 520, 0, 0) } as View;
  await captureView(view, { width: 720, quality: 0.8 });
  const size = Platform.select({ ios: { width: 240, height: 320 }, android: { width: 720, height: 960 } });
  expect(captureRef).toHaveBeenCalledWith(view, expect.objectContaining(size));
});
