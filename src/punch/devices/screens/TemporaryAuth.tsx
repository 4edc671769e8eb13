/*
 * Shows the devices under a countdown bar until the authorization runs out. Two events drive it:
 * TOKEN_INVALID swaps the list for a notice, and ADD_DEVICE_SUCCESS reloads the list. Both
 * subscriptions are made once and call effect events, so they work with the values of the latest
 * render.
 */
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { on } from '@/core/events';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import { NavigationState } from '@/core/navigation';
import type { ScreenProps } from '@/core/routes';
import { EmptyState, LoadState } from '@/ui/layout/LoadState';
import { Screen } from '@/ui/layout/Screen';
import { DeviceList } from '../components/DeviceList';
import { TokenCountdownBar } from '../components/TokenCountdownBar';
import { getDevices } from '../services/devices';
import '../texts';

/** The devices of a machine group, for as long as the authorization holds. */
export default function TemporaryAuth({ navigation, route }: ScreenProps<'TemporaryAuth'>) {
  const { leftHour, leftMinute, leftSecond } = route.params;
  const [hasEnded, setEnded] = useState(false);
  // The list needs no input, hence the null key. Once the authorization has ended the key is
  // undefined, and pulling to refresh is switched off along with it.
  const devices = useLatest(hasEnded ? undefined : null, { load: (_, { tag }) => getDevices(tag) });

  // The flag is set as well as navigating, so this screen shows the notice instead of devices if
  // it is still the one in view.
  const end = useEffectEvent(() => {
    setEnded(true);
    NavigationState.returnToIndex({ navigation }, 'TemporaryAuth');
  });
  const reload = useEffectEvent(() => devices.reload());
  // Before the bar's own effect: a bar that starts at zero must be heard.
  useLayoutEffect(() => on('TOKEN_INVALID', () => end()), []);
  // A new device is saved on another screen, so this list learns of it by the event. The value
  // from on is the cleanup that unsubscribes.
  useEffect(() => on('ADD_DEVICE_SUCCESS', () => reload()), []);

  // Offered as the action of the empty list. It leads to the choice of type, where adding a device
  // begins.
  const add = { title: t('mobile.module.common.add'), onPress: () => navigation.navigate('DeviceTypes') };
  return (
    <Screen
      onBack={navigation.goBack}
      onRefresh={hasEnded ? undefined : devices.reload}
      title={t('mobile.module.temporaryauth.device.list')}
      top={<TokenCountdownBar hours={leftHour} minutes={leftMinute} seconds={leftSecond} />}
    >
      {hasEnded ? (
        <EmptyState
          text={t('mobile.module.temporaryauth.auth.invalid.desc')}
          title={t('mobile.module.temporaryauth.auth.invalid')}
        />
      ) : (
        <LoadState
          empty={{ title: t('mobile.module.temporaryauth.device.empty'), action: add }}
          state={devices}
        >
          {(list) => <DeviceList devices={list} navigation={navigation} />}
        </LoadState>
      )}
    </Screen>
  );
}
