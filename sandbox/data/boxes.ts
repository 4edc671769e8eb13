import { randomUUID } from 'node:crypto';
import { beaconBoxes } from './places';

/** Opens the boxes of the third generation; apps get it from the config centre. */
export const boxKey = randomUUID();

const known = beaconBoxes.flatMap(({ macAddress }) => macAddress ?? []);

/** What changes in beacon boxes. */
export class Boxes {
  /** Nobody can punch at those whose clock is wrong. */
  private readonly late: Set<string>;
  /** What phones have told about boxes. */
  readonly info: Record<string, unknown>[] = [];

  constructor(areLate: boolean) {
    this.late = new Set(areLate ? known : []);
  }

  isLate = (macAddress: string | undefined) => macAddress !== undefined && this.late.has(macAddress);

  /** A simulated phone writes the time into a box. */
  setClock({ macAddress, key, securityKey, deviceTime }: Record<string, unknown>): void {
    if (key !== boxKey || securityKey !== boxKey) throw new Error('The box does not know this key');
    if (Math.abs(Number(deviceTime) - Date.now() / 1000) > 5) throw new Error('That is not the time');
    this.late.delete(String(macAddress));
  }
}
