/*
 * Finds beacon boxes nearby that are due for new numbers and gives them those numbers. findBoxes
 * checks the phone, listens for the company's UUID and lets the back end match what was heard.
 * Each match then goes to renumbering, which returns a function that writes the box first and
 * reports it second. That function remembers a successful write, so the caller has to keep it and
 * call the same one again to retry.
 */
import { getCompanyCode } from '@/core/common';
import { getCompanyBeaconUUID } from '@/core/db/localCaches';
import { t } from '@/core/i18n';
import { appRecordLog } from '@/core/log';
import { get, post, postAnswer, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { type Outcome, outcomeOf, refused } from '@/core/outcome';
import { fieldsOf, readRows, readText } from '@/core/read';
import { startBrightBeaconsRanging, stopBrightBeaconsRanging } from '@/host/beacons';
import type { Beacon } from '@/host/beacons/types';
import { canReachBoxes, setBeaconInfo } from '@/host/boxes';
import { GPSEnabled } from '@/host/location';
import { beaconScan } from '../../core/matching/beaconScan';
import { askBox } from './askBox';
import { bluetoothProblem } from './bluetoothProblem';
import '../texts';

/** A box nearby for which the back end has other numbers. */
export interface MatchedBox extends Required<Beacon> {
  deviceName: string;
  newMajor: string;
  newMinor: string;
}

const SCAN_WINDOW_MS = 8000;

const log = (text: string) => appRecordLog('UpdateBHT', text);
const trouble = (key: string) => new RequestError({ text: t(key) });
/**
 * Compares majors and minors by value, since the same number may be written in two ways: "0012"
 * and "7" give "12-7", just as "12" and "7" do.
 */
const numbersOf = (major: string, minor: string) => `${Number(major)}-${Number(minor)}`;

async function companyUUID(tag: string): Promise<string> {
  const fetched = async () => {
    // A failed request counts as an empty reply, so the caller gets the beacon ID text below
    // instead of a network error.
    const reply = await get(UrlCatalog.getSysParamUUID(), tag).catch(() => '');
    // The reply may be the bare UUID or an object that holds it.
    return readText(reply) || fieldsOf(reply).text('sysParamUUID');
  };
  const uuid = getCompanyBeaconUUID()?.uuid || (await fetched());
  if (!uuid) throw trouble('mobile.module.updateBeacon.error.getbeaconfail');
  // Upper case is what listen expects: it raises only the heard UUID before comparing the two.
  return uuid.toUpperCase();
}

/** Each box of that UUID that is heard within the window, as it was first heard. */
function listen(uuid: string, signal: AbortSignal): Promise<Beacon[]> {
  const heard = new Map<string, Beacon>();
  return new Promise((resolve) => {
    // Runs on the timeout or on abort, whichever is first, and takes away the other trigger. Both
    // ways have to stop the ranging, or the phone would go on searching. After an abort the list
    // is empty, so findBoxes sends no request for a page that has gone.
    const end = () => {
      clearTimeout(timer);
      signal.removeEventListener('abort', end);
      stopBrightBeaconsRanging();
      resolve(signal.aborted ? [] : [...heard.values()]);
    };
    const timer = setTimeout(end, SCAN_WINDOW_MS);
    signal.addEventListener('abort', end);
    // The phone ranges for one caller only, and the punch page's timer would end this search.
    beaconScan.stopBeaconScan();
    startBrightBeaconsRanging([uuid], (beacons) => {
      for (const beacon of beacons) {
        const numbers = numbersOf(beacon.major, beacon.minor);
        // The phone reports a box again and again; the first report under its numbers is kept.
        if (beacon.uuid.toUpperCase() === uuid && !heard.has(numbers)) heard.set(numbers, beacon);
      }
    });
  });
}

/** Throws, with a text to show, when the phone can't search. */
export async function findBoxes(tag: string, signal: AbortSignal): Promise<MatchedBox[]> {
  if (!canReachBoxes) throw trouble('mobile.module.devices.nokit');
  const uuid = await companyUUID(tag);
  if (!(await GPSEnabled())) throw trouble('mobile.module.clock.new.gps.disable');
  const off = await bluetoothProblem();
  if (off) throw trouble(off);
  // A signal that was aborted during the checks above fires no further event, so listen would
  // search for its full eight seconds.
  const heard = signal.aborted ? [] : await listen(uuid, signal);
  if (heard.length === 0) return [];

  log(`APP扫描到的盒子信息：${JSON.stringify(heard)}`);
  const appBhinfos = heard.map(({ major, minor }) => ({ Major: major, Minor: minor }));
  const reply = await post(UrlCatalog.matchValidBHTDevice(getCompanyCode()), { appBhinfos }, tag);
  const boxes = readRows(reply, (row): MatchedBox | undefined => {
    const named = numbersOf(row.text('Major'), row.text('Minor'));
    // Ties the row to the box that was heard, because the write below needs the major, minor and
    // address as the phone reported them.
    const box = heard.find(({ major, minor }) => numbersOf(major, minor) === named);
    const [newMajor, newMinor] = [row.text('newMajor'), row.text('newMinor')];
    // A row without a heard box or without both new numbers can't be written, so it isn't offered.
    if (!box || !newMajor || !newMinor) return undefined;
    const { major, minor, macAddress } = box;
    return {
      uuid,
      major,
      minor,
      macAddress: macAddress || 'unKnown',
      deviceName: row.text('MachineName'),
      newMajor,
      newMinor,
    };
  });
  log(`APP展示的盒子信息：${JSON.stringify(boxes)}`);
  return boxes;
}

/** Writes the new numbers into the box and reports them. Tried again, it doesn't write a box that has taken them. */
export function renumbering({ uuid, major, minor, macAddress, newMajor, newMinor }: MatchedBox) {
  const values = `{oldMajor: ${major}, oldMinor: ${minor}, uuid: ${uuid}, newMajor: ${newMajor}, newMinor: ${newMinor}}`;
  // Lives outside the returned function so that it outlasts one attempt. If the write succeeds but
  // the report fails, the next call skips the box, which no longer answers to its old numbers, and
  // only reports.
  let isWritten = false;
  // A box that answers after our patience has ended has the new numbers all the same.
  const write = async () => {
    const isTaken = await setBeaconInfo(
      { uuid, major, minor, macAddress },
      { uuid, major: newMajor, minor: newMinor },
    );
    // Once true it stays true, even if another write that overlaps with this one ends later and
    // fails.
    isWritten ||= isTaken;
    log(`${isTaken ? 'APP修改盒子成功' : 'APP修改盒子失败'}：${values}`);
  };
  return async (): Promise<Outcome> => {
    // The result of askBox is not needed: after 20 seconds it gives up, but write goes on and may
    // still set isWritten before the next attempt.
    if (!isWritten) await askBox(write);
    if (!isWritten) return refused(t('mobile.module.updateBeacon.writefailed'));
    const report = { sysParamUUID: uuid, major, minor, newMajor, newMinor };
    // The outcome from here on is that of the report alone, as the box has been written by now.
    return outcomeOf(await postAnswer(UrlCatalog.updateBlueTooth(getCompanyCode()), report));
  };
}
