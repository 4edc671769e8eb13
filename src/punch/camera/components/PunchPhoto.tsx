import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { Disposer } from '@/core/disposer';
import { t } from '@/core/i18n';
import { localActionLog } from '@/core/log';
import type { Navigation } from '@/core/routes';
import { captureView } from '@/host/camera';
import { isPreviousStepExpired } from '@/punch/core';
import { useLightBar } from '@/ui/layout/insets';
import { AppImage } from '@/ui/media/image';
import { Dialog } from '@/ui/overlays/Dialog';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import { showMessage } from '@/ui/overlays/message';
import type { PunchPhotoParams } from '../../params';
import { beautyFilter } from '../beauty';
import { filterLevel } from '../services/stamp';
import { PunchStamp } from './PunchStamp';
import '../../texts';

const LOOK_MS = 1000;

/** What travels to the back end: sharp enough for a face and the stamp, about a hundred kilobytes. */
const size = { width: 720, quality: 0.5 };

export interface FaceCheck {
  passed: boolean;
  /** The back end could not look at it. */
  verifiedOffline: boolean;
}

interface Props {
  navigation: Navigation;
  params: PunchPhotoParams;
  /** Goes on without the person, who has a moment to see the photo. */
  isAutomatic: boolean;
  /** Looks at the picture without its stamp. Undefined when the punch can't go on. */
  check?: (picture: string) => Promise<FaceCheck | undefined>;
  /** What lies over the photo. */
  children: (confirm: () => Promise<void>) => ReactNode;
}

/** Shows what the camera has taken with its stamp, and hands on a picture of both. */
export function PunchPhoto({ navigation, params, isAutomatic, check, children }: Props) {
  const stamped = useRef<View>(null);
  const photo = useRef<View>(null);
  const tooOld = useRef<ModalHandle>(null);
  const [all] = useState(() => new Disposer());
  useEffect(() => () => all.dispose(), [all]);

  const fail = () => {
    showMessage('error', t('mobile.module.clock.camera.failed'));
    navigation.goBack();
  };
  /** Empty when the person has left, or has to take another one. */
  const pictureOf = async (view: View) => {
    const picture = await captureView(view, size).catch(() => '');
    if (!navigation.isFocused()) return '';
    if (!picture) fail();
    return picture;
  };

  const confirm = async () => {
    localActionLog('打卡辅助验证-拍照成功,点击确认');
    const { ClockType, MatchSuccessTime = 0 } = params;
    // A punch by code is found after its photo.
    if (ClockType && ClockType !== 'APP_QR' && isPreviousStepExpired(MatchSuccessTime)) {
      localActionLog('打卡辅助验证-拍照成功,匹配失效');
      tooOld.current?.open();
      return;
    }
    let face: FaceCheck | undefined;
    if (check) {
      const bare = await pictureOf(photo.current!);
      face = bare ? await check(bare) : undefined;
      if (!face || !navigation.isFocused()) return;
    }
    const picture = await pictureOf(stamped.current!);
    if (!picture) return;
    localActionLog('打卡辅助验证-拍照成功,返回打卡');
    params.pictureCallback(picture, face?.passed, face?.verifiedOffline);
    params.returnToClockCallback();
  };

  return (
    <View style={styles.page}>
      <StatusBar barStyle={useLightBar()} />
      <View collapsable={false} ref={stamped} style={styles.stamped}>
        <View collapsable={false} ref={photo} style={[StyleSheet.absoluteFill, beautyFilter(filterLevel())]}>
          <AppImage
            onError={fail}
            onLoad={() => {
              if (isAutomatic) all.timeout(() => void confirm(), LOOK_MS);
            }}
            source={{ uri: `data:image/jpeg;base64,${params.imageData}` }}
            style={styles.photo}
          />
        </View>
        <PunchStamp {...params} />
      </View>
      {children(confirm)}
      <Dialog
        confirm={{
          title: t('mobile.module.common.ok'),
          onPress: () => {
            tooOld.current?.close();
            params.returnToClockCallback();
            params.needRescanCallback();
          },
        }}
        message={t('mobile.module.clock.matchOvertime')}
        ref={tooOld}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000' },
  stamped: { flex: 1, backgroundColor: '#000', overflow: 'hidden' },
  photo: { flex: 1 },
});
