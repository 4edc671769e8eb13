import { BeaconConfigService } from '@/core/net/beaconConfig';
import { fieldsOf, readNumber } from '@/core/read';
import { session } from '@/core/session';
import { connect3GBTDeviceWithMacAddress, disconnect3GBTDevice, set3GBTDeviceConfig } from '@/host/boxes';
import type { ScannedBox } from '@/host/boxes/types';
import { askBox } from './askBox';

/** A box that the company has ordered; the back end knows it by its major. */
export interface ServerBox {
  uuid: string;
  major: string;
}

export async function getServerBoxes(): Promise<ServerBox[]> {
  const reply = fieldsOf(await BeaconConfigService.getBeaconInfos());
  return reply.rows('list', (row) => ({ uuid: row.text('uuid'), major: row.text('major') }));
}

/** The company's boxes among those nearby, each once: those still to configure, and those that are. */
export function splitBoxes(scanned: readonly ScannedBox[], serverBoxes: readonly ServerBox[]) {
  const uuid = serverBoxes[0]?.uuid.toUpperCase();
  const majors = new Set(serverBoxes.map(({ major }) => Number(major)));
  const boxes = [...new Map(scanned.map((box) => [box.macAddress, box])).values()];
  const isFresh = ({ modifyCount }: ScannedBox) => modifyCount === 0 || modifyCount === 255;
  return {
    undo: boxes.filter((box) => isFresh(box) && majors.has(Number(box.major))),
    did: boxes.filter((box) => !isFresh(box) && (!uuid || box.uuid.toUpperCase() === uuid)),
  };
}

export interface BoxKeys {
  tamperKey: string;
  TOTPKey: string;
}

/** Undefined unless both are known: a box without its TOTP key would count as configured and be of no use. */
export function boxKeys(): BoxKeys | undefined {
  const tamperKey = session.configCenter?.['Disable.Tamper.Secret.Key'];
  const TOTPKey = session.configCenter?.['TOTP.Secret.Key'];
  return tamperKey && TOTPKey ? { tamperKey, TOTPKey } : undefined;
}

/** Tells the time in seconds: the back end's once that has arrived, the phone's until then. */
export function boxClock(): () => number {
  const phoneTime = () => Math.floor(Date.now() / 1000);
  let ahead = 0;
  BeaconConfigService.getSystemTime().then(
    (reply) => {
      ahead = Math.floor(readNumber(reply) || phoneTime()) - phoneTime();
    },
    () => {},
  );
  return () => phoneTime() + ahead;
}

/** True when the box has taken clock and key, and the back end knows of it. */
export async function configureBox(
  { macAddress, major }: ScannedBox,
  keys: BoxKeys,
  now: () => number,
): Promise<boolean> {
  try {
    const written = await askBox(async (isWaiting) => {
      const isConnected = await connect3GBTDeviceWithMacAddress(macAddress, keys.tamperKey);
      if (!isConnected || !isWaiting()) return undefined;
      const time = now();
      const isTaken = await set3GBTDeviceConfig(macAddress, {
        deviceTime: String(time),
        TOTPKey: keys.TOTPKey,
      });
      return isTaken ? time * 1000 : undefined;
    });
    if (written === undefined) return false;
    await BeaconConfigService.updateBeaconInfo([
      { major, activationTime: written, deviceClock: written, state: 0, macAddress },
    ]);
    return true;
  } catch {
    return false;
  } finally {
    disconnect3GBTDevice();
  }
}
