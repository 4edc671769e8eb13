import { useEffect, useRef, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { Disposer } from '@/core/disposer';
import { t } from '@/core/i18n';
import { localActionLog } from '@/core/log';
import { ABORT, RequestError } from '@/core/net';
import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { captureView } from '@/host/camera';
import { BarButton, BarHint, CameraBar } from '@/punch/camera/components/CameraBar';
import { punchPhoto, StampedPhoto } from '@/punch/camera/components/StampedPhoto';
import { isPreviousStepExpired } from '@/punch/core';
import { ConfirmCancelModal, MessageConfirmModal } from '@/ui/dialogs';
import type { ModalHandle } from '@/ui/ModalBox';
import { showMessage } from '@/ui/message';
import { verifyPersonFace } from '../services/faces';
import '../../texts';

const LOOK_MS = 1000;

interface Checked {
  passed: boolean;
  /** The back end could not look at it. */
  verifiedOffline: boolean;
}

/** Has the back end compare the face with the person's, and hands on the stamped photo with the outcome. */
export default function ClockPictureViewVeriFace({
  navigation,
  route: { params },
}: ScreenProps<'ClockPictureViewVeriFace'>) {
  const area = useRef<View>(null);
  const photo = useRef<View>(null);
  const tooOld = useRef<ModalHandle>(null);
  const refused = useRef<ModalHandle>(null);
  const [refusal, setRefusal] = useState('');
  const [all] = useState(() => new Disposer());

  useEffect(() => {
    localActionLog('打卡辅助验证-人脸识别拍照成功');
    all.add(() => ABORT('verifyPersonFace'));
    return () => all.dispose();
  }, [all]);

  /** Undefined when the punch can't go on. */
  const verify = async (picture: string): Promise<Checked | undefined> => {
    localActionLog('打卡辅助验证-开始人脸识别');
    try {
      await verifyPersonFace(picture);
      localActionLog('打卡辅助验证-人脸识别成功');
      return { passed: true, verifiedOffline: false };
    } catch (error) {
      const { text = '', useCache = false } = error instanceof RequestError ? error : {};
      localActionLog(`打卡辅助验证-人脸识别失败:${JSON.stringify(text)}`);
      // Nobody has said that it is somebody else's.
      if (useCache) return { passed: true, verifiedOffline: true };
      if (!session.companyResponseData?.verNine?.verifyFaceLimitPunch) {
        return { passed: false, verifiedOffline: false };
      }
      setRefusal(text);
      refused.current?.open();
    }
  };

  const check = async () => {
    const picture = await captureView(photo.current!, punchPhoto).catch(() => '');
    if (!navigation.isFocused()) return;
    if (!picture) return fail();
    const { ClockType, MatchSuccessTime = 0 } = params;
    // A punch by code is found after its photo.
    if (ClockType !== 'APP_QR' && isPreviousStepExpired(MatchSuccessTime)) {
      tooOld.current?.open();
      return;
    }
    const checked = await verify(picture);
    if (!checked || !navigation.isFocused()) return;
    const stamped = await captureView(area.current!, punchPhoto).catch(() => '');
    if (!navigation.isFocused()) return;
    if (!stamped) return fail();
    params.pictureCallback(stamped, checked.passed, checked.verifiedOffline);
    params.returnToClockCallback();
  };
  const fail = () => {
    showMessage('error', t('mobile.module.clock.camera.failed'));
    navigation.goBack();
  };
  const leave = () => {
    params.returnToClockCallback();
    params.needRescanCallback();
  };

  return (
    <View style={styles.page}>
      <StatusBar barStyle="light-content" />
      <StampedPhoto
        {...params}
        onError={fail}
        onLoad={() => all.timeout(() => void check(), LOOK_MS)}
        photoRef={photo}
        ref={area}
      />
      <CameraBar>
        <BarButton onPress={leave} title={t('mobile.module.common.cancel')} />
        <BarHint text={t('mobile.module.clock.facedetect.identifying')} />
      </CameraBar>
      <MessageConfirmModal
        buttonTitle={t('mobile.module.common.ok')}
        confirmPress={() => {
          tooOld.current?.close();
          leave();
        }}
        message={t('mobile.module.clock.matchOvertime')}
        ref={tooOld}
      />
      <ConfirmCancelModal
        confirmBtnText={t('mobile.module.clock.facedetect.tryagain')}
        contentDes={refusal || t('mobile.module.clock.veriface.error')}
        onCancle={() => {
          refused.current?.close();
          leave();
        }}
        onConfirm={() => navigation.goBack()}
        ref={refused}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#000' } });
