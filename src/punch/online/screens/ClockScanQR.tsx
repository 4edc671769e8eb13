/*
 * Scans until a punch code is read, passes it to `codeCallback` and closes. Any other text opens
 * `InvalidCode` on top, with this scanner still in the stack, so nothing is cancelled yet. If the
 * page is closed without a code, the cleanup calls `cancelCallBack`.
 */
import { useEffect, useRef } from 'react';
import { t } from '@/core/i18n';
import { localActionLog } from '@/core/log';
import { appLog, ClockConsts } from '@/core/punch';
import type { ScreenProps } from '@/core/routes';
import { readPunchCode } from '@/punch/core';
import { QRScanCameraView } from '@/ui/media/QRScanCameraView';
import { useCodeScan } from '@/ui/media/useCodeScan';
import '../../texts';

/** Reads the code that hangs at the workplace. */
export default function ClockScanQR({ navigation, route }: ScreenProps<'ClockScanQR'>) {
  const { codeCallback, cancelCallBack } = route.params;
  /** However the page is closed, the punch is cancelled unless a code was read. */
  const hasCode = useRef(false);
  useEffect(
    () => () => {
      if (!hasCode.current) cancelCallBack();
    },
    [cancelCallBack],
  );

  const { isOn, onCode, scanAgain } = useCodeScan((text) => {
    const code = readPunchCode(text);
    localActionLog(`二维码打卡-二维码内容:${code ? code.UnitID : '无效'}`);
    if (!code) {
      appLog(ClockConsts.CLOCK_LOG_QR_INVALID);
      // `InvalidCode` calls `scanAgain` when it goes away.
      return navigation.navigate('InvalidCode', { reScanCallback: scanAgain });
    }
    // Must be set before `goBack`, or the cleanup would cancel the punch just handed over.
    hasCode.current = true;
    codeCallback(code);
    navigation.goBack();
  });
  return (
    <QRScanCameraView
      hint={t('mobile.module.temporaryauth.auth.code.desc')}
      isOn={isOn}
      onBack={() => navigation.goBack()}
      onCode={onCode}
      title={t('mobile.module.clock.new.title.qr')}
    />
  );
}
