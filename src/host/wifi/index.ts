import { configure, fetch, type NetInfoWifiState } from '@react-native-community/netinfo';
import { Linking, Platform } from 'react-native';
import { onDifference } from '@/host/shared/differences';
import type { WifiHost } from './types';

// Whether the back end can be reached shows by its answers; nobody else is to be asked.
configure({ shouldFetchWiFiSSID: true, reachabilityShouldRun: () => false });

/** What phones say in place of an address that they keep to themselves. */
const hidden = ['02:00:00:00:00:00', '00:00:00:00:00:00'];

/** iPhones leave out leading zeros. */
const completed = (address: string) =>
  address
    .split(':')
    .map((part) => part.padStart(2, '0'))
    .join(':');

const read = () => (fetch('wifi') as Promise<NetInfoWifiState>).catch(() => undefined);

export const canReadWifi: WifiHost['canReadWifi'] = true;

export const wifiEnabled: WifiHost['wifiEnabled'] = async () => (await read())?.isWifiEnabled ?? true;

export const getWifiConnectionInfo: WifiHost['getWifiConnectionInfo'] = async () => {
  const { ssid, bssid } = (await read())?.details ?? {};
  const BSSID = completed(bssid ?? '');
  return bssid && !hidden.includes(BSSID) ? { name: ssid ?? '', BSSID } : undefined;
};

export const onWifiChange: WifiHost['onWifiChange'] = (listener) =>
  onDifference(() => Promise.all([wifiEnabled(), getWifiConnectionInfo()]), listener);

export const openWifi: WifiHost['openWifi'] = () => {
  const settings =
    Platform.OS === 'android' ? Linking.sendIntent('android.settings.WIFI_SETTINGS') : Linking.openSettings();
  settings.catch(() => {});
};
