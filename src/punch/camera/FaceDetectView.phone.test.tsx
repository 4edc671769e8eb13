import { render } from '@testing-library/react-native';
import type { Face, FaceDetectorOutputOptions } from 'react-native-vision-camera-face-detector';
import { FaceDetectView } from './FaceDetectView.tsx';

let mockDetector: FaceDetectorOutputOptions;
jest.mock('react-native-vision-camera-face-detector', () => ({
  createFaceDetectorOutput(options: FaceDetectorOutputOptions) {
    mockDetector = options;
    return {};
  },
}));
jest.mock('react-native-vision-camera', () => ({
  Camera: 'Camera',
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
