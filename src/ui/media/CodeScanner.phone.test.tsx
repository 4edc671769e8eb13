import { fireEvent, render, screen } from '@testing-library/react-native';
import type { CameraViewProps } from 'expo-camera';
import { useState } from 'react';
import { View } from 'react-native';
import { CodeScanner } from './CodeScanner.tsx';

let isAllowed: boolean;
/** Whether each camera that was drawn can see. */
const drawn: boolean[] = [];

/** An iPhone sets the camera up as it is drawn: before that is allowed it asks by itself, and the camera stays blind. */
function MockCameraView({ onBarcodeScanned }: CameraViewProps) {
  const [canSee] = useState(() => {
    drawn.push(isAllowed);
    return isAllowed;
  });
  return <View onTouchEnd={canSee ? (onBarcodeScanned as () => void) : undefined} testID="camera" />;
}
jest.mock('expo-camera', () => ({ CameraView: MockCameraView }));

test('codes are read once the camera is allowed, and by the same camera after a pause', async () => {
  const found = jest.fn();
  isAllowed = false;
  const { rerender } = await render(<CodeScanner isOn={false} onCode={found} />);
  isAllowed = true;
  for (const [isOn, codes] of [
    [true, 1],
    [false, 1],
    [true, 2],
  ] as const) {
    await rerender(<CodeScanner isOn={isOn} onCode={found} />);
    await fireEvent(screen.getByTestId('camera'), 'touchEnd', { data: 'A' });
    expect(found).toHaveBeenCalledTimes(codes);
  }
  expect(drawn).toEqual([true]);
});
