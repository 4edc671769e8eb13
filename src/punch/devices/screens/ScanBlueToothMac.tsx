/*
 * Runs the camera scanner and opens AddBlueToothDevice with the text it reads. Scanning starts
 * only after the camera permission has been checked, and starts again each time the screen regains
 * focus.
 */
import { useEffect, useEffectEvent } from 'react';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { checkCameraPermission } from '@/host/camera';
import { QRScanCameraView } from '@/ui/media/QRScanCameraView';
import { useCodeScan } from '@/ui/media/useCodeScan';
import { confirm } from '@/ui/overlays/confirm';
import '../texts';

/** Reads the code that is printed on a beacon. */
export default function ScanBlueToothMac({ navigation }: ScreenProps<'ScanBlueToothMac'>) {
  const { isOn, onCode, scan, scanAgain } = useCodeScan(
    (macAddress) => navigation.navigate('AddBlueToothDevice', { macAddress }),
    false,
  );
  // A permission check that throws counts as a refusal. The dialog then offers to go back;
  // declining keeps the screen open without calling scan.
  const begin = useEffectEvent(async (signal: AbortSignal) => {
    if (await checkCameraPermission().catch(() => false)) return scan();
    const leaves = await confirm({
      title: t('mobile.module.clock.opencamera'),
      message: t('mobile.module.clock.opencamerasubtitle'),
      confirmText: t('mobile.module.clock.homeback'),
      cancelText: t('mobile.module.clock.getit'),
      signal,
    });
    if (leaves) navigation.goBack();
  });
  // The first focus asks for permission, and later ones, such as a return from AddBlueToothDevice,
  // only resume. isFirst belongs to this effect, so a changed scanAgain would start over with the
  // permission.
  useEffect(() => {
    const open = new AbortController();
    let isFirst = true;
    const stop = navigation.addListener('focus', () => {
      if (isFirst) void begin(open.signal);
      else scanAgain();
      isFirst = false;
    });
    // Leaving also aborts the signal that the permission dialog was given.
    return () => {
      stop();
      open.abort();
    };
  }, [navigation, scanAgain]);

  return (
    <QRScanCameraView
      hint={t('mobile.module.temporaryauth.scan.hint')}
      isOn={isOn}
      onBack={() => navigation.goBack()}
      onCode={onCode}
      title={t('mobile.module.temporaryauth.device.bht')}
    />
  );
}
