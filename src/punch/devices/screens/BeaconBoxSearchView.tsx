/*
 * Searches for nearby boxes that are due for other numbers and lists them for updating. Each
 * search is one mounted `Search`, keyed by an attempt count: raising the count unmounts the old
 * one, which aborts its scan, and mounts another that starts afresh. The count rises on refresh,
 * when the update screen calls back, and when location or Bluetooth changes.
 */
import { useEffect, useState } from 'react';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { useLocationService } from '@/core/useLocationService';
import { onBluetoothChange } from '@/host/beacons';
import { onGPSChange } from '@/host/location';
import { EmptyState } from '@/ui/layout/LoadState';
import { Notice } from '@/ui/layout/Notice';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { BoxSearching } from '../components/BoxSearching';
import { DeviceIcon } from '../components/DeviceIcon';
import { DeviceTypeConsts } from '../services/DeviceTypeConsts';
import { findBoxes } from '../services/renumbering';
import '../texts';

/** One scan window, which ends with the component. */
function Search({
  navigation,
  again,
}: Pick<ScreenProps<'UpdateBlueTooth'>, 'navigation'> & { again(): void }) {
  // Held in state so that the scan and the clean-up share one controller across renders. An
  // aborted controller can't be used again, so another search needs another mount.
  const [scan] = useState(() => new AbortController());
  useEffect(() => () => scan.abort(), [scan]);
  const {
    data: boxes = [],
    error,
    isLoading,
  } = useLatest(null, { load: (_, { tag }) => findBoxes(tag, scan.signal) });
  const refresh = { title: t('mobile.module.common.rerfresh'), onPress: again };

  if (isLoading) return <BoxSearching />;
  // A missing result defaults to an empty list, so a failed search and a fruitless one both end
  // here; `error` alone tells them apart.
  if (boxes.length === 0) {
    // The error's own text comes first, and a missing or empty one gives way to the general
    // network message.
    const trouble = error && ((error as { text?: string }).text || t('mobile.module.network.common.error'));
    return (
      <EmptyState
        action={refresh}
        title={trouble ? String(trouble) : t('mobile.module.clock.new.scan.nodevice')}
      />
    );
  }
  return (
    <>
      <Notice action={refresh} text={t('mobile.module.updateBeacon.tip')} tone="neutral" />
      <Section>
        {boxes.map((box) => (
          <ListRow
            key={`${box.major}-${box.minor}`}
            onPress={() => navigation.navigate('changeBlueTooth', { data: box, callBack: again })}
            start={<DeviceIcon type={DeviceTypeConsts.APP_DEVICE_TYPE_BHT} />}
            subtitle={`${t('mobile.module.changebht.major')}: ${box.major}\n${t('mobile.module.temporaryauth.minor')}: ${box.minor}`}
            title={box.deviceName}
          />
        ))}
      </Section>
    </>
  );
}

/** The beacon boxes nearby for which the back end has other numbers. */
export default function BeaconBoxSearchView({ navigation }: ScreenProps<'UpdateBlueTooth'>) {
  const [attempt, setAttempt] = useState(0);
  useLocationService();
  useEffect(() => {
    // A change counts only while this screen is in front, so no new search starts beneath the
    // update screen. The refresh button and the update screen's callback raise the count without
    // this check.
    const again = () => navigation.isFocused() && setAttempt((count) => count + 1);
    const removers = [onGPSChange(again), onBluetoothChange(again)];
    return () => {
      for (const remove of removers) remove();
    };
  }, [navigation]);
  return (
    <Screen onBack={navigation.goBack} title={t('mobile.module.home.functions.s010525')}>
      <Search again={() => setAttempt((count) => count + 1)} key={attempt} navigation={navigation} />
    </Screen>
  );
}
