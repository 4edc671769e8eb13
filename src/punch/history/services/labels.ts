import { useEffect, useState } from 'react';
import { Photos } from '@/core/db';
import { t } from '@/core/i18n';
import '../../texts';

const types: Record<string, string> = {
  APP_BHT: 'mobile.module.clock.update.type.bluetooth',
  APP_GPS: 'mobile.module.clock.update.type.gps',
  APP_WIFI: 'mobile.module.clock.update.type.wifi',
  考勤机: 'mobile.module.clock.update.type.attendancemachine',
  二维码: 'mobile.module.clock.update.type.scan',
  SCAN: 'mobile.module.clock.update.type.scan',
  APP_QR: 'mobile.module.clock.update.type.scan',
};

/** How a punch was made. Kinds that only the back end knows come with their own name. */
export const typeLabel = (cardtype: string) => (types[cardtype] ? t(types[cardtype]) : cardtype);

/** Where an image view finds a punch's photo; empty until it is read, or when there is none. */
export function usePunchPhoto(clockpicture: string): string {
  const isAddress = clockpicture.startsWith('http');
  const [stored, setStored] = useState('');
  useEffect(() => {
    if (isAddress || !clockpicture) return;
    let isWanted = true;
    Photos.read(clockpicture).then(
      (picture) => {
        if (isWanted && picture) setStored(`data:image/jpeg;base64,${picture}`);
      },
      () => {},
    );
    return () => {
      isWanted = false;
    };
  }, [isAddress, clockpicture]);
  return isAddress ? clockpicture : stored;
}
