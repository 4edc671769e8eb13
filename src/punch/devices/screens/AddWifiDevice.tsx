/*
 * Reads the phone's current Wi-Fi connection, shows it above the access point recorded for the
 * device, and binds the new one on request. `currentNetwork` does the reading, and each reported
 * Wi-Fi change triggers another, so the person can switch networks while the form is open. The
 * button stays disabled as long as no usable network is known.
 */
import { useEffect, useEffectEvent } from 'react';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { GPSEnabled } from '@/host/location';
import { getWifiConnectionInfo, onWifiChange } from '@/host/wifi';
import type { WifiNetwork } from '@/host/wifi/types';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { Card } from '@/ui/layout/Card';
import { Notice } from '@/ui/layout/Notice';
import { Screen } from '@/ui/layout/Screen';
import { DetailRow } from '@/ui/lists/DetailRow';
import { useDeviceSubmit } from '../hooks/useDeviceSubmit';
import { bindWifi } from '../services/devices';
import '../texts';

/** Phones tell their network only to an app that may know the location. */
async function currentNetwork(): Promise<WifiNetwork | null> {
  // The first reading asks for nothing. Only if it gives no connection is `GPSEnabled` awaited,
  // and a yes leads to one more reading.
  const network =
    (await getWifiConnectionInfo()) ?? ((await GPSEnabled()) ? await getWifiConnectionInfo() : undefined);
  // A connection whose BSSID is missing or empty counts as none, even if it has a name.
  return network?.BSSID ? network : null;
}

/**
 * Serves both the current network and the recorded one. Without a network the device's name still
 * shows, and the other two rows have no value.
 */
function AccessPoint({
  title,
  device,
  network,
}: {
  title?: string;
  device: string;
  network?: WifiNetwork | null;
}) {
  return (
    <Card title={title}>
      <DetailRow label={t('mobile.module.changebht.name')} value={device} />
      <DetailRow label={t('mobile.module.temporaryauth.connetcwifi')} value={network?.name} />
      <DetailRow label={t('mobile.module.changebht.mac')} value={network?.BSSID} />
    </Card>
  );
}

/** Binds a punch device to the access point that the phone is connected to. */
export default function AddWifiDevice({ navigation, route }: ScreenProps<'AddWifiDevice'>) {
  // An empty `macAddress` on it leaves out the second card, the one for the original access point.
  const device = route.params.data;
  const title = t('mobile.module.temporaryauth.device.wifi');
  const { data: network, isLoading, reload } = useLatest(null, { load: currentNetwork });
  // An effect event, so that the listener, which is added once on mount, still calls the latest
  // `reload`.
  const lookAgain = useEffectEvent(() => reload());
  // What `onWifiChange` returns is handed on as the effect's clean-up, so the arrow must keep
  // returning it.
  useEffect(() => onWifiChange(() => lookAgain()), []);
  const { save, isSubmitting } = useDeviceSubmit(navigation, title);
  return (
    <Screen
      footer={
        <ActionBar>
          <Button
            busy={isSubmitting}
            disabled={!network}
            onPress={() => network && save(() => bindWifi(device, network))}
            title={t('mobile.module.temporaryauth.auth.wifi.setwifipoint')}
          />
        </ActionBar>
      }
      onBack={navigation.goBack}
      title={title}
    >
      {network && (
        <Notice
          text={`${t('mobile.module.temporaryauth.auth.wifi.currentwifi')}${network.name}`}
          tone="success"
        />
      )}
      {!network && !isLoading && <Notice text={t('mobile.module.temporaryauth.auth.wifi.nowifi')} />}
      <AccessPoint device={device.shop} network={network} />
      {device.macAddress !== '' && (
        <AccessPoint
          device={device.shop}
          network={{ name: device.wifiName, BSSID: device.macAddress }}
          title={t('mobile.module.temporaryauth.auth.wifi.originalwifi')}
        />
      )}
    </Screen>
  );
}
