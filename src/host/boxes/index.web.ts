/*
 * Simulates beacon boxes in the browser: they are read from the sandbox's surroundings and changed
 * through `writeBox`. Two module variables carry state between calls: `scan` numbers the scans so
 * that newer ones outdate older ones, and `connectedWith` keeps the key from connecting until the
 * configuration is written. Connecting must therefore come before configuring.
 */
import { canSimulate, getSurroundings, writeBox } from '@/host/shared/surroundings';
import type { BoxHost, ScannedBox } from './types';

const SCAN_MS = 1000;

/**
 * Compares as text whatever the type or case: 7 equals '7', and 'AB:01' equals 'ab:01'.
 */
const sameText = (a: unknown, b: unknown) => String(a).toLowerCase() === String(b).toLowerCase();

/** The boxes that the sandbox simulates. */
async function read(macAddress: string): Promise<ScannedBox[]> {
  const beacons = (await getSurroundings())?.beacons ?? [];
  // Beacons without an address are left out, and an empty `macAddress` selects the rest. Values
  // the sandbox doesn't give are filled with defaults.
  return beacons.flatMap((beacon) =>
    beacon.macAddress && (!macAddress || sameText(beacon.macAddress, macAddress))
      ? [
          {
            uuid: beacon.uuid,
            major: beacon.major,
            minor: beacon.minor,
            macAddress: beacon.macAddress,
            deviceName: beacon.name ?? 'Simulated box',
            measurePower: beacon.signal ?? -59,
            batteryLevel: beacon.battery ?? 84,
            modifyCount: beacon.modifyCount ?? 1,
            deviceMode: 0,
            firmwareVersion: '1.0',
            temperature: 21,
            lightIntensity: 0,
          },
        ]
      : [],
  );
}

export const canReachBoxes: BoxHost['canReachBoxes'] = canSimulate;

export const getBeaconInfo: BoxHost['getBeaconInfo'] = async (printed) => {
  const beacons = (await getSurroundings())?.beacons ?? [];
  // The empty object stands in when no code matches; `printedMac` is then undefined, and so is the
  // answer.
  const {
    major = '',
    minor = '',
    printedMac,
  } = beacons.find((one) => sameText(one.printedMac, printed)) ?? {};
  return printedMac ? { major, minor, macAddress: printedMac } : undefined;
};
export const setBeaconInfo: BoxHost['setBeaconInfo'] = ({ major, minor }, next) =>
  writeBox({ major, minor, newMajor: next.major, newMinor: next.minor }, 'renumber');

/**
 * The number of the current scan. With 0 here, a first scan owns 1; a second makes it 2, and the
 * first then sees 1 !== 2 and ends with an empty list.
 */
let scan = 0;

export const scanFor3GBTDevice: BoxHost['scanFor3GBTDevice'] = async (macAddress) => {
  const own = ++scan;
  while (own === scan) {
    const boxes = await read(macAddress);
    // Checked again because the scan may have been stopped or replaced during the read; boxes
    // found too late are not returned.
    if (boxes.length > 0 && own === scan) return boxes;
    await new Promise((next) => setTimeout(next, SCAN_MS));
  }
  return [];
};
/**
 * Raising the number outdates the running scan, which notices after its present read or wait, so
 * its promise may settle up to about a second later.
 */
export const stopScanFor3GBTDevice: BoxHost['stopScanFor3GBTDevice'] = () => {
  scan++;
};

let connectedWith = '';

export const connect3GBTDeviceWithMacAddress: BoxHost['connect3GBTDeviceWithMacAddress'] = async (
  macAddress,
  key,
) => {
  const isNear = (await read(macAddress)).length > 0;
  // A failed attempt also drops the key of an earlier connection.
  connectedWith = isNear ? key : '';
  return isNear;
};
/**
 * Answers false without writing when nothing is connected; otherwise the remembered key goes along
 * with the values.
 */
export const set3GBTDeviceConfig: BoxHost['set3GBTDeviceConfig'] = async (macAddress, config) =>
  connectedWith !== '' && writeBox({ macAddress, key: connectedWith, ...config });
export const disconnect3GBTDevice: BoxHost['disconnect3GBTDevice'] = () => {
  connectedWith = '';
};

export const getiBeaconDeviceInfo: BoxHost['getiBeaconDeviceInfo'] = async ({ major, minor }) => {
  const beacons = (await getSurroundings())?.beacons ?? [];
  const box = beacons.find((one) => sameText(one.major, major) && sameText(one.minor, minor));
  // The fixed battery value comes last and so replaces one the sandbox gave. Without a match the
  // answer is undefined.
  return box && { ...box, battery: 84 };
};
