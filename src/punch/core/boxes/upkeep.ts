/*
 * Looks after the beacon boxes near the phone once a punch is made. The back end is told which
 * boxes were heard and answers with at most one to read out and one whose clock is late. The
 * reading goes first and its failure is swallowed, so the clock still gets its turn; what was read
 * or set is then reported back. Both steps scan for a third-generation box by its MAC address
 * before relying on it.
 */
import { localActionLog } from '@/core/log';
import { post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { getiBeaconDeviceInfo, scanFor3GBTDevice, stopScanFor3GBTDevice } from '@/host/boxes';
import { phoneClock, SECOND } from '../time/clock';
import { setBoxClock } from './calibrator';

/** A box that the phone has heard. */
export interface SeenBox {
  uuid: string;
  major: string;
  minor: string;
  /** The punch was made at it. */
  punchDevice: boolean;
  /** Only on boxes of the third generation. */
  manufacturer?: '3';
}

interface Box extends Record<string, unknown> {
  macAddress?: string;
  manufacturer?: string;
}

interface Needs {
  needCollect?: boolean;
  collectDevice?: Box;
  needClockCalibration?: boolean;
  calibrationDevice?: Box;
  /** Seconds since 1970. */
  systemTime?: number;
}

const PATIENCE = 10 * SECOND;

/**
 * Resolves to the box just when the scan found the very address asked for, whatever its letter
 * case. The timer stops a scan that has gone on for ten seconds.
 */
async function find(macAddress: string) {
  const patience = setTimeout(stopScanFor3GBTDevice, PATIENCE);
  const [box] = await scanFor3GBTDevice(macAddress);
  clearTimeout(patience);
  stopScanFor3GBTDevice();
  return box?.macAddress.toLowerCase() === macAddress.toLowerCase() ? box : undefined;
}

/**
 * The generation may come as the number 3 or the text "3". Without a MAC address a box can't be
 * scanned for, so it doesn't count.
 */
const isThird = (box: Box | undefined): box is Box & { macAddress: string } =>
  String(box?.manufacturer) === '3' && Boolean(box?.macAddress);

async function readBox(box: Box): Promise<object | undefined> {
  if (!isThird(box)) return getiBeaconDeviceInfo(box);
  const found = await find(box.macAddress);
  return found && { ...found, battery: found.batteryLevel, manufacturer: '3' };
}

export const checkIfNeedInfo = (boxes: readonly SeenBox[]) =>
  post<Needs | null>(UrlCatalog.checkIfNeedInfo(), boxes, 'checkIfNeedInfo');

export const saveUpdateBeaconInfo = (box: object) => post(UrlCatalog.saveUpdateBeaconInfo(), box);

/** After a punch the phone looks after the company's boxes near it. Nobody waits for that or hears of it. */
export async function careForBoxes(boxes: readonly SeenBox[]): Promise<void> {
  if (boxes.length === 0) return;
  const needs = (await checkIfNeedInfo(boxes)) ?? {};
  // Taken as soon as the answer is there, because `systemTime` ages while the first box is read.
  // If that takes 7 seconds, a time of 1000 is written as 1007.
  const at = phoneClock.ticks();
  if (needs.needCollect && needs.collectDevice) {
    const info = await readBox(needs.collectDevice).catch(() => undefined);
    if (info) await saveUpdateBeaconInfo(info).catch(() => {});
  }
  const { needClockCalibration, calibrationDevice: late, systemTime } = needs;
  if (!needClockCalibration || !systemTime || !isThird(late) || !(await find(late.macAddress))) return;
  const time = await setBoxClock(late.macAddress, { systemTime, at });
  localActionLog(`时间校准-写入${time ? '成功' : '失败'}=${late.macAddress}`);
  // The box takes seconds, the report milliseconds.
  if (time) await saveUpdateBeaconInfo({ ...late, manufacturer: '3', deviceClock: time * 1000 });
}
