import { randomUUID } from 'node:crypto';
import { beaconBoxes, thirdBeaconUuid } from './places';
import type { Surroundings } from './surroundings';

/** Opens the boxes of the third generation; apps get it from the config centre. */
export const boxKey = randomUUID();

/** From which a box of the third generation makes its changing codes. */
export const totpKey = randomUUID();

const known = beaconBoxes.flatMap(({ macAddress }) => macAddress ?? []);

/** What changes in beacon boxes. */
export class Boxes {
  /** Nobody can punch at those whose clock is wrong. */
  private readonly late: Set<string>;
  /** What phones have told about boxes. */
  readonly info: Record<string, unknown>[] = [];

  /** Every try to write into a box, by its address or its former numbers. */
  readonly writes: string[] = [];

  constructor(
    areLate: boolean,
    private readonly surroundings: Surroundings,
  ) {
    this.late = new Set(areLate ? known : []);
  }

  isLate = (macAddress: string | undefined) => macAddress !== undefined && this.late.has(macAddress);

  /** A simulated phone writes the time into a box: to correct its clock, or with the key that activates it. */
  setClock({ macAddress, key, securityKey, TOTPKey, deviceTime }: Record<string, unknown>): void {
    this.writes.push(String(macAddress));
    const box = this.surroundings.beacons?.find((one) => one.macAddress === macAddress);
    if (box?.refuses) throw new Error('The box refuses');
    if (key !== boxKey || (securityKey !== boxKey && TOTPKey !== totpKey))
      throw new Error('The box does not know this key');
    if (Math.abs(Number(deviceTime) - Date.now() / 1000) > 5) throw new Error('That is not the time');
    this.late.delete(String(macAddress));
    if (box && TOTPKey) Object.assign(box, { uuid: thirdBeaconUuid, modifyCount: 1 });
  }

  /** A simulated phone gives an older box other numbers. */
  renumber({ major, minor, newMajor, newMinor }: Record<string, unknown>): void {
    this.writes.push(`${major}/${minor}`);
    const box = this.surroundings.beacons?.find((one) => one.major === major && one.minor === minor);
    if (!box || box.refuses) throw new Error('The box does not answer');
    Object.assign(box, { major: String(newMajor), minor: String(newMinor) });
  }
}
