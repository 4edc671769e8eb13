/*
 * Scans a code for the screen that opened it. Scanning starts after the camera is allowed; the
 * text then goes to the opener's callback, and the screen closes.
 */
import { useEffect } from 'react';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { checkCameraPermission } from '@/host/camera';
import { QRScanCameraView } from '@/ui/media/QRScanCameraView';
import { useCodeScan } from '@/ui/media/useCodeScan';
import { explainRefusal } from '../settings/permissions';
import '../texts';

/** Hands the text of one code to its opener. */
export default function QRTool({ navigation, route }: ScreenProps<'QRTool'>) {
  const { isOn, onCode, scan } = useCodeScan((code) => {
    route.params?.QRCallback?.(code);
    navigation.goBack();
  }, false);
  useEffect(() => {
    const refused = () =>
      explainRefusal(t('mobile.module.mine.qr.camera'), t('mobile.module.mine.qr.camera.hint'));
    // A check that fails is treated like a refusal. Without the second handler the person would
    // face a camera view with no explanation.
    checkCameraPermission().then((isAllowed) => (isAllowed ? scan() : refused()), refused);
  }, [scan]);
  return (
    <QRScanCameraView
      hint="对准二维码"
      isOn={isOn}
      onBack={() => navigation.goBack()}
      onCode={onCode}
      title="扫码"
    />
  );
}
