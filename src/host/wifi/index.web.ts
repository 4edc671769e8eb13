/*
 * Takes network and switch from the simulated surroundings, fetched anew for each question.
 */
import { onDifference } from '@/host/shared/differences';
import { canSimulate, getSurroundings } from '@/host/shared/surroundings';
import type { WifiHost } from './types';

/** Browsers know nothing of it; the sandbox simulates one. */
export const canReadWifi: WifiHost['canReadWifi'] = canSimulate;

const read = async () => (await getSurroundings())?.wifi;

/**
 * Null and undefined both give false; an object without a `bssid` still counts as on.
 */
export const wifiEnabled: WifiHost['wifiEnabled'] = async () => Boolean(await read());

export const getWifiConnectionInfo: WifiHost['getWifiConnectionInfo'] = async () => {
  const wifi = await read();
  // An empty `bssid` means on but not connected, so there is no network to tell.
  return wifi?.bssid ? { name: wifi.ssid, BSSID: wifi.bssid } : undefined;
};

export const onWifiChange: WifiHost['onWifiChange'] = (listener) => onDifference(read, listener);

export const openWifi: WifiHost['openWifi'] = () => {};
