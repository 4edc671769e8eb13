import { session } from '@/core/session';
import {
  connect3GBTDeviceWithMacAddress,
  disconnect3GBTDevice,
  scanFor3GBTDevice,
  set3GBTDeviceConfig,
  stopScanFor3GBTDevice,
} from '@/host/boxes';
import { phoneClock, SECOND } from '../time/clock';

const KEY = 'Disable.Tamper.Secret.Key';

/** The back end's time, in seconds since 1970, and when it came, by the clock that nobody sets. */
export interface KnownTime {
  systemTime: number;
  at: number;
}

/** Returns the time that the box has taken, in seconds since 1970. */
export async function setBoxClock(
  macAddress: string,
  { systemTime, at }: KnownTime,
  isWanted = () => true,
): Promise<number | undefined> {
  const securityKey = session.configCenter?.[KEY];
  if (!securityKey) return undefined;
  try {
    const isConnected = await connect3GBTDeviceWithMacAddress(macAddress, securityKey);
    if (!isConnected || !isWanted()) return undefined;
    const time = systemTime + Math.floor((phoneClock.ticks() - at) / SECOND);
    const isTaken = await set3GBTDeviceConfig(macAddress, { securityKey, deviceTime: String(time) });
    return isTaken ? time : undefined;
  } finally {
    disconnect3GBTDevice();
  }
}

/** A box that isn't near any more, or doesn't answer, would keep the person waiting for ever. */
const PATIENCE = 12 * SECOND;

let running: object | undefined;

/** Sets the clock of a third-generation box that can't be punched at because it is wrong. */
export const G3BeaconCalibrator = {
  getIsSettingProgress: () => running !== undefined,

  /** True when the box now has the right time. */
  async startScanG3Beacon(macAddress: string, systemTime: number): Promise<boolean> {
    const own = {};
    running = own;
    const isWanted = () => running === own;
    const time = { systemTime, at: phoneClock.ticks() };
    const set = async () => {
      const [box] = await scanFor3GBTDevice(macAddress);
      stopScanFor3GBTDevice();
      if (!box || !isWanted()) return false;
      return (await setBoxClock(macAddress, time, isWanted)) !== undefined;
    };
    let patience: ReturnType<typeof setTimeout> | undefined;
    const end = new Promise<false>((giveUp) => {
      patience = setTimeout(() => {
        if (isWanted()) G3BeaconCalibrator.stopG3Beacon();
        giveUp(false);
      }, PATIENCE);
    });
    try {
      return await Promise.race([set(), end]);
    } catch {
      return false;
    } finally {
      clearTimeout(patience);
      if (isWanted()) running = undefined;
    }
  },

  stopG3Beacon(): void {
    if (!running) return;
    running = undefined;
    stopScanFor3GBTDevice();
    disconnect3GBTDevice();
  },
};
