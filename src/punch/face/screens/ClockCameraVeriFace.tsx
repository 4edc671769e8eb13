/*
 * Opens the punch camera with the face oval over it and hands its photo to
 * ClockPictureViewVeriFace. The company's setting decides whether the camera works automatically;
 * without that setting it doesn't.
 */
import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { PunchCamera } from '@/punch/camera/components/PunchCamera';
import { FaceFrame } from '../components/FaceFrame';

const FACE_MS = 1000;

/** Takes the picture for a face check. */
export default function ClockCameraVeriFace({
  navigation,
  route: { params },
}: ScreenProps<'ClockCameraVeriFace'>) {
  return (
    <PunchCamera
      isAutomatic={session.companyResponseData?.verNine?.autoFaceRecognition ?? false}
      log="打卡辅助验证-进入人脸识别"
      navigation={navigation}
      noFaceWays={['again', 'byHand']}
      onPhoto={(photo) => navigation.navigate('ClockPictureViewVeriFace', photo)}
      params={params}
      quickMs={FACE_MS}
    >
      <FaceFrame />
    </PunchCamera>
  );
}
