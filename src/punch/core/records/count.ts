import { session } from '@/core/session';
import { HOUR, phoneClock, phoneOffset, readWallTime } from '../time/clock';
import type { Schedule } from './shift';

interface Timed {
  carddate: string;
  cardtime: string;
  servertime?: string;
}

const at = ({ carddate, cardtime, servertime }: Timed) => servertime || `${carddate} ${cardtime}`;

/**
 * Those of today's punches that count for the shift at hand: from some hours before it begins, or after it has ended,
 * the earlier ones belong to the shift before.
 */
export function countedPunches<T extends Timed>(punches: readonly T[], schedule?: Schedule): T[] {
  const rule = session.companyResponseData?.appPunchRecord;
  if (!rule) return [...punches];
  const { refreshType, refreshPeriod } = rule;
  const { shiftDate, startTime, endTime } = schedule ?? {};
  const period = (Number(refreshPeriod) || 0) * HOUR;
  const limit =
    refreshType === '1'
      ? readWallTime(`${shiftDate} ${startTime}:00`) - period
      : readWallTime(`${shiftDate} ${endTime}:00`) + period;
  const now = phoneClock.now() + phoneOffset() * HOUR;
  return now > limit ? punches.filter((punch) => readWallTime(at(punch)) > limit) : [...punches];
}

/** How many punches there are, and "HH:mm:ss" of the latest. */
export function summarize(punches: readonly Timed[]): { count: number; last: string } {
  const latest = punches.map(at).sort().at(-1);
  return { count: punches.length, last: latest?.slice(11) ?? '' };
}
