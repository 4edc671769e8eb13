import { HOUR, phoneClock } from './clock';

/** When a punch device's place is ahead of UTC, and by how much. */
export interface DeviceZone {
  /** Hours, in winter. */
  utcOffset?: number | string | null;
  openDst?: boolean;
  /** Begin and end of summer time, each as month, number of the Sunday and hour: "3_2_2;11_1_2". */
  dstConfig?: string;
}

/** Undefined for a rule that names no hour of that year. */
function transition(rule: string, year: number): number | undefined {
  const parts = rule.split('_').map((part) => (/^\s*\d+\s*$/.test(part) ? Number(part) : Number.NaN));
  const [month = 0, sunday = 0, hour = 24] = parts;
  if (parts.length !== 3 || !(month >= 1 && month <= 12 && sunday >= 1 && sunday <= 5 && hour < 24))
    return undefined;
  const first = new Date(Date.UTC(year, month - 1, 1)).getUTCDay();
  const at = new Date(Date.UTC(year, month - 1, 1 + ((7 - first) % 7) + 7 * (sunday - 1), hour));
  return at.getUTCMonth() === month - 1 ? at.getTime() : undefined;
}

/** `at` is the place's winter time. */
function isSummerTime(dstConfig: string, at: number): boolean {
  const rules = dstConfig.split(';');
  const year = new Date(at).getUTCFullYear();
  const [start, end] = rules.map((rule) => transition(rule, year));
  if (rules.length !== 2 || start === undefined || end === undefined) return false;
  // In the south summer lasts over the new year.
  return start < end ? at >= start && at < end : at >= start || at < end;
}

/** Hours ahead of UTC at that instant; undefined when the device doesn't tell. */
export function getEffectiveUtcOffset(
  device: DeviceZone | null | undefined,
  at = phoneClock.now(),
): number | undefined {
  const { utcOffset, openDst, dstConfig } = device ?? {};
  const winter = Number(utcOffset ?? Number.NaN);
  if (utcOffset === '' || Number.isNaN(winter)) return undefined;
  return openDst && dstConfig && isSummerTime(dstConfig, at + winter * HOUR) ? winter + 1 : winter;
}
