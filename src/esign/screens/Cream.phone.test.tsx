/*
 * Drives the Cream page with a mocked camera that starts only when the test touches it, once as
 * Android and once as an iPhone. A press before the start must leave no waiting overlay behind;
 * after the start the zoom must have reached the lens and the picture must reach `onResult`.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { CameraViewProps } from 'expo-camera';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Platform, View } from 'react-native';
import { dataOf } from '@/host/images/index.testing';
import { renderScreen, settle, signIn, withBackEnd } from '@/testing';
import { waiting } from '@/ui/overlays/waiting';

withBackEnd();
afterEach(() => jest.restoreAllMocks());

/**
 * Android never answers who takes a picture before the camera runs. An iPhone sets its lens back as the camera starts,
 * and then only hears of changes.
 */
function MockCameraView({
  onCameraReady,
  ref,
  zoom = 0,
}: CameraViewProps & { ref: Ref<{ takePictureAsync(): Promise<{ uri: string }> }> }) {
  const isRunning = useRef(false);
  const [lens, setLens] = useState(0);
  // A zoom that is there from the first render is skipped, as the camera isn't running yet, and
  // the effect doesn't run again without a change. A page that passed 0.2 at once would leave the
  // lens at 0 and fail the iPhone case.
  useEffect(() => {
    if (isRunning.current) setLens(zoom);
  }, [zoom]);
  useImperativeHandle(ref, () => ({
    // Before the start the promise stays pending, so a press that got through would keep the
    // overlay up.
    takePictureAsync: () =>
      isRunning.current ? Promise.resolve({ uri: 'file:///card' }) : new Promise(() => {}),
  }));
  // The flag is set before the page is told, so that the zoom change which follows finds the
  // camera running.
  const start = () => {
    isRunning.current = true;
    onCameraReady?.();
  };
  return <View accessibilityValue={{ text: `zoom ${lens}` }} onTouchStart={start} testID="camera" />;
}
jest.mock('expo-camera', () => ({ CameraView: MockCameraView }));
// Turns simulation off so that the page mounts the camera; the rest of the module stays real.
jest.mock('@/host/cards', () => ({ ...jest.requireActual('@/host/cards'), isCardSimulated: false }));

test.each([
  ['android', 0],
  ['ios', 0.2],
] as const)('on %s, a card is photographed once the camera runs, with zoom %d', async (os, zoom) => {
  await signIn();
  // Has to come before rendering, since the page reads the platform as it renders.
  jest.replaceProperty(Platform, 'OS', os);
  const onResult = jest.fn();
  await renderScreen('Cream', { passProps: { type: 'Choose_IDCard_Camera' }, onResult });
  const camera = await screen.findByTestId('camera');
  const take = async () => {
    fireEvent.press(screen.getByRole('button', { name: 'Take picture' }));
    await settle();
  };
  await take();
  expect(waiting.latest()).toBeUndefined();

  await fireEvent(camera, 'touchStart');
  expect(camera).toHaveAccessibilityValue({ text: `zoom ${zoom}` });
  await take();
  await waitFor(() => expect(onResult).toHaveBeenCalledWith({ picture: dataOf('card') }));
});
