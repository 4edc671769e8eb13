import { render, screen } from '@testing-library/react-native';
import { useRef } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import type { CameraViewProps } from 'react-native-vision-camera';
import type { Face, FaceDetectorOutputOptions } from 'react-native-vision-camera-face-detector';
import { FaceDetectView } from './FaceDetectView.tsx';

let mockDetector: FaceDetectorOutputOptions;
jest.mock('react-native-vision-camera-face-detector', () => ({
  createFaceDetectorOutput(options: FaceDetectorOutputOptions) {
    mockDetector = options;
    return {};
  },
}));
/** Android draws the picture behind the page unless it is told otherwise. What was told once can't be taken back. */
function MockCamera({ implementationMode }: CameraViewProps) {
  const told = useRef(implementationMode);
  if (told.current && !implementationMode) throw new Error('PreviewView.implementationMode: null');
  told.current = implementationMode;
  return <View testID={implementationMode === 'compatible' ? 'in the page' : 'behind the page'} />;
}
jest.mock('react-native-vision-camera', () => ({
  Camera: MockCamera,
  CommonResolutions: {},
  useCameraPermission: () => ({ hasPermission: true }),
  usePhotoOutput: () => ({}),
}));

/** As ML Kit sees a head: it leaves out the angles where it is asked for nothing but contours. */
function turned(yawAngle: number): Face {
  const { runContours, runLandmarks, runClassifications } = mockDetector;
  const hasAngles = !runContours || runLandmarks || runClassifications;
  return {
    frameWidth: 480,
    frameHeight: 640,
    bounds: { x: 120, y: 160, width: 240, height: 288 },
    yawAngle: hasAngles ? yawAngle : 0,
    rollAngle: 0,
    contours: runContours ? {} : undefined,
  } as Face;
}

test('whoever turns the head while the face is measured is seen to do so', async () => {
  const see = jest.fn();
  await render(<FaceDetectView isMeasuring onFaceCallback={see} />);
  mockDetector.onFacesDetected([turned(36)]);
  expect(see.mock.lastCall[0]).toMatchObject({ detectFaceCount: 1, face: { turn: 0.8 } });
});

test('people see themselves while the filter is set, and after it was taken away', async () => {
  const { rerender } = await render(<FaceDetectView beautyLevel={0.4} />);
  for (const level of [0.4, 0, 0.1, undefined]) {
    await rerender(<FaceDetectView beautyLevel={level} />);
    const { props } = screen.toJSON() as { props: ViewProps };
    // A filter draws the view in a layer of its own, through which nothing behind the page shows.
    const hasLayer = StyleSheet.flatten(props.style)?.filter !== undefined;
    expect(hasLayer && screen.queryByTestId('behind the page')).toBeFalsy();
  }
});
