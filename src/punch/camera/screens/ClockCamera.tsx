import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { PunchCamera } from '../components/PunchCamera';

/** Takes the photo of a punch: by itself once it sees a face, or when the person presses. */
export default function ClockCamera({ navigation, route: { params } }: ScreenProps<'ClockCamera'>) {
  const {
    enableOuterFrontCamera = true,
    enableFrontCamera = true,
    takePhotoAfterFive,
  } = session.companyResponseData?.verNine ?? {};
  return (
    <PunchCamera
      canSwitch
      isAutomatic={params.isFaceDetect ?? false}
      isFront={params.isOuter ? enableOuterFrontCamera : enableFrontCamera}
      log="打卡辅助验证-进入拍照"
      navigation={navigation}
      noFaceWays={['cancel', takePhotoAfterFive ? 'byHand' : 'again']}
      onPhoto={(photo, isManual) =>
        navigation.navigate('ClockPictureView', { ...photo, AutoSubmit: !isManual })
      }
      params={params}
    />
  );
}
