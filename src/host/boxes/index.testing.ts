import type { BoxConfig, BoxHost, ScannedBox } from './types';

let endScan = () => {};

/** The beacon boxes around the running test. */
export const boxes = {
  near: [] as Partial<ScannedBox>[],
  connects: true,
  /** Whether the box takes what is written. */
  take: async (_values: BoxConfig & { macAddress: string; key: string }) => true,
  connected: '',
  key: '',
};

export const scanFor3GBTDevice: BoxHost['scanFor3GBTDevice'] = (macAddress) =>
  new Promise((found) => {
    endScan();
    const look = () => {
      const near = boxes.near.filter((box) => !macAddress || box.macAddress === macAddress);
      if (near.length > 0) end(near as ScannedBox[]);
    };
    const timer = setInterval(look, 1000);
    const end = (near: ScannedBox[]) => {
      clearInterval(timer);
      found(near);
    };
    endScan = () => end([]);
  });
export const stopScanFor3GBTDevice: BoxHost['stopScanFor3GBTDevice'] = () => endScan();
export const connect3GBTDeviceWithMacAddress: BoxHost['connect3GBTDeviceWithMacAddress'] = async (
  mac,
  key,
) => {
  if (boxes.connects) Object.assign(boxes, { connected: mac, key });
  return boxes.connects;
};
export const set3GBTDeviceConfig: BoxHost['set3GBTDeviceConfig'] = async (macAddress, config) =>
  boxes.connected === macAddress && boxes.take({ ...config, macAddress, key: boxes.key });
export const disconnect3GBTDevice: BoxHost['disconnect3GBTDevice'] = () => {
  boxes.connected = '';
};
export const getiBeaconDeviceInfo: BoxHost['getiBeaconDeviceInfo'] = async (box) => ({ ...box, battery: 84 });
