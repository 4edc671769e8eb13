/*
 * Shows the picture just taken, waits a moment after it has loaded, then captures the view and has
 * that capture looked at. Only a capture that got through detectLiveFace is kept in state, and its
 * presence turns the waiting hint into the submit button. Any failure on the way, in loading,
 * capturing, looking or submitting, ends in the same dialog, which offers another picture or
 * leaves. Leaving the page aborts the look.
 */
import { useEffect, useRef, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { Disposer } from '@/core/disposer';
import { t } from '@/core/i18n';
import { ABORT, RequestError } from '@/core/net';
import { captureView } from '@/host/camera';
import { BarButton, BarHint, CameraBar } from '@/punch/camera/components/CameraBar';
import { useLightBar } from '@/ui/layout/insets';
import { AppImage } from '@/ui/media/image';
import { Dialog } from '@/ui/overlays/Dialog';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import { withLoading } from '@/ui/overlays/waiting';
import { detectLiveFace } from '../services/faces';
import '../../texts';

/**
 * Counted from the picture's load event, so that the view has drawn it before it is captured.
 */
const LOOK_MS = 1000;
const size = { width: 720, quality: 0.2 };

/**
 * What submit receives is the checked capture of the view, not imageData.
 */
interface Props {
  imageData: string;
  /** Registers the picture. Rejects with a `RequestError`. */
  submit: (image: string) => Promise<void>;
  onAgain: () => void;
  onCancel: () => void;
}

/** Shows the picture, has it looked at, and lets the person register it. */
export function FacePhoto({ imageData, submit, onAgain, onCancel }: Props) {
  const area = useRef<View>(null);
  const trouble = useRef<ModalHandle>(null);
  const [text, setText] = useState<string>();
  // Empty until a capture has passed; the submit button depends on it.
  const [checked, setChecked] = useState('');
  // Made once per mounted page and disposed of with it, so a look isn't left running for a page
  // that is gone.
  const [all] = useState(() => new Disposer());
  useEffect(() => {
    all.add(() => ABORT('detectLiveFace'));
    return () => all.dispose();
  }, [all]);

  const tell = (error: unknown) => {
    // An aborted request means the page is being left, so there is nobody to tell.
    if (error instanceof RequestError && error.aborted) return;
    // Only a RequestError carries a text for the person; a failed capture or a picture that
    // doesn't load gets the general camera message.
    setText(error instanceof RequestError ? error.text : t('mobile.module.clock.camera.failed'));
    trouble.current?.open();
  };
  const check = async () => {
    try {
      const image = await captureView(area.current!, size);
      await detectLiveFace(image);
      // Set only after the look has succeeded: a refusal skips this line, so a refused picture
      // can't be submitted.
      setChecked(image);
    } catch (error) {
      tell(error);
    }
  };
  return (
    <View style={styles.page}>
      <StatusBar barStyle={useLightBar()} />
      <View collapsable={false} ref={area} style={styles.area}>
        <AppImage
          onError={tell}
          onLoad={() => all.timeout(() => void check(), LOOK_MS)}
          source={{ uri: `data:image/jpeg;base64,${imageData}` }}
          style={styles.picture}
        />
      </View>
      <CameraBar>
        <BarButton onPress={onAgain} title={t('mobile.module.clock.facedetect.createagain')} />
        {checked ? (
          <BarButton
            isMain
            onPress={() => withLoading(() => submit(checked)).catch(tell)}
            title={t('mobile.module.common.submit')}
          />
        ) : (
          <BarHint text={t('mobile.module.face.photo.checking')} />
        )}
      </CameraBar>
      <Dialog
        cancel={{ onPress: onCancel }}
        confirm={{ title: t('mobile.module.clock.facedetect.tryagain'), onPress: onAgain }}
        message={text || t('mobile.module.clock.facedetect.entry.liveerror')}
        ref={trouble}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', backgroundColor: '#000' },
  area: { width: '100%', aspectRatio: 3 / 4, backgroundColor: '#000', overflow: 'hidden' },
  picture: { flex: 1 },
});
