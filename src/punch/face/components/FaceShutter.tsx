/*
 * Asks for the camera permission, then shows the live camera with the face oval, a hint and a
 * shutter. Pressing the shutter takes one picture through the camera's handle and passes it to
 * onPhoto as Base64 data. If none could be taken, a message says so and the camera stays open for
 * another try.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { checkCameraPermission } from '@/host/camera';
import { BarButton, BarSpace, CameraBar, Shutter } from '@/punch/camera/components/CameraBar';
import { LiveCamera } from '@/punch/camera/components/LiveCamera';
import type { FaceDetectHandle } from '@/punch/camera/FaceDetectView.types';
import { AppText } from '@/ui/controls/text';
import { showMessage } from '@/ui/overlays/message';
import { textSize } from '@/ui/theme';
import { FaceFrame } from './FaceFrame';
import '../../texts';

interface Props {
  onCancel: () => void;
  onPhoto: (imageData: string) => void;
}

/** Takes a picture of the person's face when he presses. */
export function FaceShutter({ onCancel, onPhoto }: Props) {
  const camera = useRef<FaceDetectHandle>(null);
  // Holds the camera back until the permission question is settled, whether granted or refused;
  // before that the page is plain black.
  const [isAsked, setAsked] = useState(false);
  useEffect(() => {
    // A refusal is told by the camera.
    checkCameraPermission()
      .catch(() => {})
      .finally(() => setAsked(true));
  }, []);

  // A failed picture becomes an empty string, and a camera that isn't mounted gives undefined.
  // Both count as no picture, so onPhoto never gets an empty one.
  const take = async () => {
    const imageData = await camera.current?.takeFaceDetectCamera().catch(() => '');
    if (imageData) onPhoto(imageData);
    else showMessage('error', t('mobile.module.clock.camera.failed'));
  };
  return (
    <View style={styles.page}>
      {isAsked && (
        <LiveCamera onCancel={onCancel} ref={camera}>
          <FaceFrame />
          <AppText style={styles.hint}>{t('mobile.module.face.shutter.hint')}</AppText>
          <CameraBar>
            <BarButton onPress={onCancel} title={t('mobile.module.common.cancel')} />
            <Shutter label={t('mobile.module.clock.facedetect.photo')} onPress={take} />
            <BarSpace />
          </CameraBar>
        </LiveCamera>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000' },
  hint: {
    position: 'absolute',
    top: '12%',
    start: 24,
    end: 24,
    fontSize: textSize.title,
    lineHeight: 24,
    color: '#fff',
    textAlign: 'center',
  },
});
