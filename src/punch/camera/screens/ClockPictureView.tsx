/*
 * Shows the photo that the camera has just taken, with buttons to take another or to confirm it.
 * With `AutoSubmit` there are no buttons, and `PunchPhoto` gets the flag as `isAutomatic`.
 */
import { useEffect } from 'react';
import { t } from '@/core/i18n';
import { localActionLog } from '@/core/log';
import type { ScreenProps } from '@/core/routes';
import { BarButton, CameraBar } from '../components/CameraBar';
import { PunchPhoto } from '../components/PunchPhoto';
import '../../texts';

/** The photo of a punch, for the person to look at unless it was taken by itself. */
export default function ClockPictureView({ navigation, route }: ScreenProps<'ClockPictureView'>) {
  // `AutoSubmit` is taken out here because `PunchPhoto` gets the rest as its `params`.
  const { AutoSubmit, ...params } = route.params;
  useEffect(() => localActionLog('打卡辅助验证-拍照成功'), []);
  return (
    <PunchPhoto isAutomatic={AutoSubmit} navigation={navigation} params={params}>
      {(confirm) =>
        !AutoSubmit && (
          <CameraBar>
            <BarButton onPress={() => navigation.goBack()} title={t('mobile.module.picclock.again')} />
            <BarButton isMain onPress={confirm} title={t('mobile.module.common.confirm')} />
          </CameraBar>
        )
      }
    </PunchPhoto>
  );
}
