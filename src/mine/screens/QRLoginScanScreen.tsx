/*
 * Turns a scanned code into a visit to `CheckQRLogin`. `useCodeScan` hands each code to the
 * callback, which takes the id out of it and asks the back end whether that sign-in still waits.
 * Focus drives the camera: the first one checks the permission, later ones resume scanning.
 */
import { useEffect, useRef } from 'react';
import { Disposer } from '@/core/disposer';
import { t } from '@/core/i18n';
import { ABORT } from '@/core/net';
import type { ScreenProps } from '@/core/routes';
import { checkCameraPermission } from '@/host/camera';
import { useSubmit } from '@/ui/forms/useSubmit';
import { QRScanCameraView } from '@/ui/media/QRScanCameraView';
import { useCodeScan } from '@/ui/media/useCodeScan';
import { Dialog } from '@/ui/overlays/Dialog';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import { CHECK, isWaiting, webLoginId } from '../services/qrLogin';
import '../texts';

/** Reads the code that a sign-in page on a computer shows. */
export default function QRLoginScanScreen({ navigation }: ScreenProps<'QRLogin'>) {
  const { run } = useSubmit();
  const invalid = useRef<ModalHandle>(null);
  const noCamera = useRef<ModalHandle>(null);

  const { isOn, onCode, scan, scanAgain } = useCodeScan(async (code) => {
    const UID = webLoginId(code);
    // A code without an id costs no request. Scanning resumes from the dialog's retry button.
    if (!UID) return invalid.current?.open();
    const isAnswered = await run(async () => {
      // An expired code isn't an error here: the next screen opens all the same and is told so.
      const showExpired = !(await isWaiting(UID));
      // The answer may arrive after the person has left, and must not open a screen over another
      // one.
      if (navigation.isFocused()) navigation.navigate('CheckQRLogin', { UID, showExpired });
    });
    // After a success nothing resumes here, as the next focus does that.
    if (!isAnswered) scanAgain();
  }, false);
  useEffect(() => {
    const all = new Disposer();
    let isFirst = true;
    const start = async () => {
      // Cleared before the wait, so a second focus in the meantime doesn't check the permission
      // twice.
      isFirst = false;
      if (await checkCameraPermission().catch(() => false)) scan();
      else noCamera.current?.open();
    };
    all.add(
      navigation.addListener('focus', () => {
        if (isFirst) void start();
        else scanAgain();
      }),
      () => ABORT(CHECK),
    );
    return () => all.dispose();
  }, [navigation, scan, scanAgain]);

  const leave = () => navigation.goBack();
  return (
    <>
      <QRScanCameraView
        hint={t('mobile.module.mine.qr.accurate')}
        isOn={isOn}
        onBack={leave}
        onCode={onCode}
        title={t('mobile.module.mine.qr.title')}
      />
      <Dialog
        cancel={{ title: t('mobile.module.clock.homeback'), onPress: leave }}
        confirm={{
          title: t('mobile.module.temporaryauth.scan.retry'),
          onPress: () => {
            invalid.current?.close();
            scanAgain();
          },
        }}
        message={t('mobile.module.clock.invalidqrcode')}
        picture="qrcode_failure"
        ref={invalid}
        stacked
      />
      <Dialog
        cancel={{ title: t('mobile.module.clock.homeback'), onPress: leave }}
        confirm={{ title: t('mobile.module.clock.getit'), onPress: () => noCamera.current?.close() }}
        message={t('mobile.module.mine.qr.camera.hint')}
        ref={noCamera}
        stacked
        title={t('mobile.module.mine.qr.camera')}
      />
    </>
  );
}
