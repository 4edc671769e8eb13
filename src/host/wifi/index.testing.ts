/*
 * Stands in for the phone's Wi-Fi: a test sets it through `phone.connect`, and the host functions
 * read the same object.
 */
import type { WifiHost, WifiNetwork } from './types';

const listeners = new Set<() => void>();

/** The Wi-Fi around the running test. */
export const phone = {
  enabled: true,
  network: undefined as WifiNetwork | undefined,
  connect(network: WifiNetwork | undefined, enabled = true): void {
    phone.network = network;
    phone.enabled = enabled;
    // Goes through a copy, so that a listener may add or remove some while it is being called.
    for (const listener of [...listeners]) listener();
  },
};

export const canReadWifi: WifiHost['canReadWifi'] = true;
export const wifiEnabled: WifiHost['wifiEnabled'] = async () => phone.enabled;
export const getWifiConnectionInfo: WifiHost['getWifiConnectionInfo'] = async () => phone.network;
export const onWifiChange: WifiHost['onWifiChange'] = (listener) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};
export const openWifi: WifiHost['openWifi'] = () => {};
