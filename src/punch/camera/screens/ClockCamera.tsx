import { useEffect, useRef, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { localActionLog } from '@/core/log';
import type { PunchCameraParams, ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { checkCameraPermission } from '@/host/camera';
import type { CameraTrouble } from '@/host/camera.types';
import { showMessage } from '@/ui/message';
import { BarButton, BarHint, CameraBar, Shutter } from '../components/CameraBar';
import { CameraNotice, type Notice } from '../components/CameraNotice';
import { PunchStamp } from '../components/PunchStamp';
import { FaceDetectView } from '../FaceDetectView';
import type { FaceDetectHandle } from '../FaceDetectView.types';
import { FaceWatch } from '../services/faceWatch';
import { filterLevel } from '../services/stamp';
import { useIsInFront } from '../useIsInFront';
import '../../texts';

/** Whoever waits for the camera hears from it once. */
function answerOnce({ pictureCallback, rescanCallBack, cancelCallBack }: PunchCameraParams) {
  let isAnswered = false;
  const once =
    <A extends unknown[]>(answer: (...args: A) => void) =>
    (...args: A) => {
      if (isAnswered) return;
      isAnswered = true;
      answer(...args);
    };
  return { picture: once(pictureCallback), rescan: once(rescanCallBack), cancel: once(cancelCallBack) };
}

function startsWithFront(isOuter?: boolean): boolean {
  const { enableOuterFrontCamera = true, enableFrontCamera = true } =
    session.companyResponseData?.verNine ?? {};
  return isOuter ? enableOuterFrontCamera : enableFrontCamera;
}

/** Takes the photo of a punch: by itself once it sees a face, or when the person presses. */
export default function ClockCamera({ navigation, route: { params } }: ScreenProps<'ClockCamera'>) {
  const [isManual, setManual] = useState(!params.isFaceDetect);
  const [notice, setNotice] = useState<Notice>();
  const [round, setRound] = useState(0);
  /** A camera that has failed is opened anew. */
  const [opened, setOpened] = useState(0);
  const [answer] = useState(() => answerOnce(params));
  const [beautyLevel] = useState(filterLevel);
  const camera = useRef<FaceDetectHandle>(null);
  const again = () => {
    setNotice(undefined);
    setRound((last) => last + 1);
  };

  useEffect(() => {
    localActionLog('打卡辅助验证-进入拍照');
    return answer.cancel;
  }, [answer]);

  const take = async () => {
    const imageData = await camera.current?.takeFaceDetectCamera().catch(() => undefined);
    if (!navigation.isFocused()) return;
    if (imageData) {
      const { Address, ClockDate, ClockTime, ClockLockTime, ClockType, MatchSuccessTime } = params;
      navigation.navigate('ClockPictureView', {
        ...{ Address, ClockDate, ClockTime, ClockLockTime, ClockType, MatchSuccessTime },
        imageData,
        AutoSubmit: !isManual,
        pictureCallback: answer.picture,
        needRescanCallback: answer.rescan,
        returnToClockCallback: () => navigation.goBack(),
      });
      return;
    }
    if (imageData === undefined) showMessage('error', t('mobile.module.clock.camera.failed'));
    if (!isManual) again();
  };

  const latestTake = useRef(take);
  latestTake.current = take;
  const [watch] = useState(
    () =>
      new FaceWatch(
        () => void latestTake.current(),
        () => setNotice('noFace'),
      ),
  );
  const isWatching = useIsInFront() && !isManual && !notice;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each round begins anew
  useEffect(() => {
    if (!isWatching) return;
    watch.start();
    return () => watch.stop();
  }, [isWatching, round, watch]);

  const mayTakeByHand = session.companyResponseData?.verNine?.takePhotoAfterFive;
  const leave = () => {
    answer.cancel();
    navigation.goBack();
  };
  const goOn = async () => {
    if (notice === 'refused') await checkCameraPermission().catch(() => false);
    if (notice !== 'noFace') setOpened((last) => last + 1);
    else if (mayTakeByHand) setManual(true);
    again();
  };
  const trouble = (news: CameraTrouble | undefined) =>
    setNotice((now) => news ?? (now === 'noFace' ? now : undefined));

  return (
    <View style={styles.page}>
      <StatusBar barStyle="light-content" />
      <FaceDetectView
        beautyLevel={beautyLevel}
        isFront={startsWithFront(params.isOuter)}
        key={opened}
        onFaceCallback={isManual ? undefined : ({ detectFaceCount }) => watch.see(detectFaceCount)}
        onTrouble={trouble}
        ref={camera}
        style={StyleSheet.absoluteFill}
      />
      <PunchStamp {...params} />
      {!notice && (
        <CameraBar>
          <BarButton onPress={leave} title={t('mobile.module.common.cancel')} />
          {isManual ? (
            <>
              <Shutter label={t('mobile.module.clock.facedetect.photo')} onPress={take} />
              <BarButton
                onPress={() => camera.current?.switchCameraFrontOrBack()}
                title={t('mobile.module.camerachange.switchover')}
              />
            </>
          ) : (
            <BarHint text={t('mobile.module.clock.facedetect.tips')} />
          )}
        </CameraBar>
      )}
      {notice && (
        <CameraNotice
          action={t(
            notice === 'noFace' && mayTakeByHand
              ? 'mobile.module.clock.facedetect.photo'
              : 'mobile.module.clock.facedetect.tryagain',
          )}
          notice={notice}
          onAction={goOn}
          onCancel={leave}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#000' } });
