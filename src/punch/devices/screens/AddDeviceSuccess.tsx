/*
 * Tells the person that a device was added; its button emits `ADD_DEVICE_SUCCESS` and then returns
 * to `TemporaryAuth`.
 */
import { useEffect } from 'react';
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import { NavigationState } from '@/core/navigation';
import type { ScreenProps } from '@/core/routes';
import { onBackKey } from '@/host/app';
import { Screen } from '@/ui/layout/Screen';
import { Success } from '@/ui/layout/Success';
import '../texts';

/** Its button is the only way out: the form below it has been sent. */
export default function AddDeviceSuccess({ navigation, route }: ScreenProps<'AddDeviceSuccess'>) {
  useEffect(() => {
    // The swipe back is switched off, and the back key has its own handler, which answers true
    // just while this screen is in front. Both would otherwise lead back to the form.
    navigation.setOptions({ gestureEnabled: false });
    return onBackKey(() => navigation.isFocused());
  }, [navigation]);
  const toList = () => {
    emit('ADD_DEVICE_SUCCESS');
    NavigationState.returnToIndex({ navigation }, 'TemporaryAuth');
  };
  return (
    <Screen ground="white" title={route.params?.title}>
      <Success
        button={t('mobile.module.common.back')}
        onPress={toList}
        text={t('mobile.module.temporaryauth.add.success')}
      />
    </Screen>
  );
}
