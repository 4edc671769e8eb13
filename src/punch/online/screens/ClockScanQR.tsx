import { useEffect, useRef, useState } from 'react';
import { t } from '@/core/i18n';
import { localActionLog } from '@/core/log';
import type { ScreenProps } from '@/core/routes';
import { readPunchCode } from '@/punch/core';
import { QRScanCameraView } from '@/ui/QRScanCameraView';

/** Whoever comes back has the last code still in front of the camera. */
const PAUSE_MS = 1200;

/** Reads the code that hangs at the workplace. */
export default function ClockScanQR({ navigation, route }: ScreenProps<'ClockScanQR'>) {
  const { codeCallback, cancelCallBack } = route.params;
  const [isOn, setOn] = useState(true);
  const isTaken = useRef(false);
  /** There are many ways out of a page; only those without a code leave the punch. */
  const hasCode = useRef(false);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(
    () => () => {
      clearTimeout(pause.current);
      if (!hasCode.current) cancelCallBack();
    },
    [cancelCallBack],
  );

  const scanAgain = () => {
    pause.current = setTimeout(() => {
      isTaken.current = false;
      setOn(true);
    }, PAUSE_MS);
  };
  const read = (text: string) => {
    // The camera reports the same code many times.
    if (isTaken.current || !text) return;
    isTaken.current = true;
    setOn(false);
    const code = readPunchCode(text);
    localActionLog(`二维码打卡-二维码内容:${code ? code.UnitID : '无效'}`);
    if (!code) return navigation.navigate('InvalidCode', { reScanCallback: scanAgain });
    hasCode.current = true;
    codeCallback(code);
    navigation.goBack();
  };
  return (
    <QRScanCameraView
      hint={t('mobile.module.temporaryauth.auth.code.desc')}
      isOn={isOn}
      onBack={() => navigation.goBack()}
      onCode={read}
      title={t('mobile.module.clock.new.title.qr')}
    />
  );
}
