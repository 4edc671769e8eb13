/*
 * Stands in for the beacon boxes in tests, which steer it by changing the fields of `boxes`. A
 * scan polls `boxes.near`, connecting notes address and key there, and writing a configuration
 * needs that connection. `endScan` holds the end of the latest scan, shared by the next scan and
 * by stopping.
 */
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
  /** Boxes of the second generation, by the text of their printed code. */
  printed: {} as Record<string, Awaited<ReturnType<BoxHost['getBeaconInfo']>>>,
  renumber: (async () => true) as BoxHost['setBeaconInfo'],
};

export const canReachBoxes: BoxHost['canReachBoxes'] = true;
export const getBeaconInfo: BoxHost['getBeaconInfo'] = async (code) => boxes.printed[code];
export const setBeaconInfo: BoxHost['setBeaconInfo'] = (...box) => boxes.renumber(...box);

/**
 * Looks once a second, so a test has to let 1000 ms pass even when a box is already near.
 */
export const scanFor3GBTDevice: BoxHost['scanFor3GBTDevice'] = (macAddress) =>
  new Promise((found) => {
    // A new scan ends the one before with an empty list. If that one had already found something
    // this changes nothing, as a promise settles once.
    endScan();
    const look = () => {
      // An empty address lets every box through; otherwise the text must match exactly, case
      // included.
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
  // A failed attempt leaves an earlier connection and its key as they were.
  if (boxes.connects) Object.assign(boxes, { connected: mac, key });
  return boxes.connects;
};
/**
 * False without asking `take` unless this very address is connected. `take` also gets the key from
 * connecting, so a test can check it.
 */
export const set3GBTDeviceConfig: BoxHost['set3GBTDeviceConfig'] = async (macAddress, config) =>
  boxes.connected === macAddress && boxes.take({ ...config, macAddress, key: boxes.key });
export const disconnect3GBTDevice: BoxHost['disconnect3GBTDevice'] = () => {
  boxes.connected = '';
};
export const getiBeaconDeviceInfo: BoxHost['getiBeaconDeviceInfo'] = async (box) => ({ ...box, battery: 84 });
