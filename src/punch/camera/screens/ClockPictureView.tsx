import { useEffect, useRef, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { Disposer } from '@/core/disposer';
import { t } from '@/core/i18n';
import { localActionLog } from '@/core/log';
import type { ScreenProps } from '@/core/routes';
import { captureView } from '@/host/camera';
import { isPreviousStepExpired } from '@/punch/core';
import { MessageConfirmModal } from '@/ui/dialogs';
import type { ModalHandle } from '@/ui/ModalBox';
import { showMessage } from '@/ui/message';
import { BarButton, CameraBar } from '../components/CameraBar';
import { punchPhoto, StampedPhoto } from '../components/StampedPhoto';
import '../../texts';

const LOOK_MS = 1000;

/** Shows the photo with its stamp, and hands on a picture of both. */
export default function ClockPictureView({ navigation, route }: ScreenProps<'ClockPictureView'>) {
  const { params } = route;
  const area = useRef<View>(null);
  const tooOld = useRef<ModalHandle>(null);
  const [all] = useState(() => new Disposer());

  useEffect(() => {
    localActionLog('打卡辅助验证-拍照成功');
    return () => all.dispose();
  }, [all]);

  const confirm = async () => {
    localActionLog('打卡辅助验证-拍照成功,点击确认');
    const picture = await captureView(area.current!, punchPhoto).catch(() => '');
    if (!navigation.isFocused()) return;
    if (!picture) return fail();
    const { ClockType, MatchSuccessTime = 0 } = params;
    // A punch by code is found after its photo.
    if (ClockType && ClockType !== 'APP_QR' && isPreviousStepExpired(MatchSuccessTime)) {
      localActionLog('打卡辅助验证-拍照成功,匹配失效');
      tooOld.current?.open();
      return;
    }
    localActionLog('打卡辅助验证-拍照成功,返回打卡');
    params.pictureCallback(picture);
    params.returnToClockCallback();
  };
  const fail = () => {
    showMessage('error', t('mobile.module.clock.camera.failed'));
    navigation.goBack();
  };

  return (
    <View style={styles.page}>
      <StatusBar barStyle="light-content" />
      <StampedPhoto
        {...params}
        onError={fail}
        onLoad={() => {
          if (params.AutoSubmit) all.timeout(() => void confirm(), LOOK_MS);
        }}
        ref={area}
      />
      {!params.AutoSubmit && (
        <CameraBar>
          <BarButton onPress={() => navigation.goBack()} title={t('mobile.module.picclock.again')} />
          <BarButton isMain onPress={confirm} title={t('mobile.module.common.confirm')} />
        </CameraBar>
      )}
      <MessageConfirmModal
        buttonTitle={t('mobile.module.common.ok')}
        confirmPress={() => {
          tooOld.current?.close();
          params.returnToClockCallback();
          params.needRescanCallback();
        }}
        message={t('mobile.module.clock.matchOvertime')}
        ref={tooOld}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#000' } });
