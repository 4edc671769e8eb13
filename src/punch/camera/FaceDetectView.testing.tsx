import { type ComponentType, useImperativeHandle } from 'react';
import { View } from 'react-native';
import type { FaceDetectViewProps } from './FaceDetectView.types';

/** The camera on show, for a test to play the world before it. */
export const shown = {
  props: undefined as FaceDetectViewProps | undefined,
  /** What the camera takes next; a failure while it is undefined. */
  picture: 'PICTURE' as string | undefined,
  switches: 0,
};

export const FaceDetectView = ((props) => {
  shown.props = props;
  useImperativeHandle(props.ref, () => ({
    async takeFaceDetectCamera() {
      if (shown.picture === undefined) throw new Error('The camera is gone');
      return shown.picture;
    },
    switchCameraFrontOrBack() {
      shown.switches += 1;
    },
  }));
  return <View />;
}) satisfies ComponentType<FaceDetectViewProps>;
