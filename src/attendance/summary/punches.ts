import { getHHmmFormat } from '@/core/dates';
import { t } from '@/core/i18n';
import type { Fields } from '@/core/read';
import '../texts';

export type PunchRole = 'in' | 'breakOut' | 'breakIn' | 'out';

/** A punch that the shift asks for, as it was counted. */
export interface Punch {
  role: PunchRole;
  time: string;
  /** "M" is a missed punch; "F", "G" and "H" are the other exceptions. */
  state: string;
}

/** Two or four, in the order of the day. */
export function readPunches(day: Fields): Punch[] {
  const punch = (role: PunchRole, time: string, state: string) => ({
    role,
    time: day.text(time),
    state: day.text(state),
  });
  const aroundBreak = day.flag('FourCardType')
    ? [
        punch('breakOut', 'TimeSecondFrom', 'FromSecondType'),
        punch('breakIn', 'TimeSecondTo', 'ToSecondType'),
      ]
    : [];
  return [punch('in', 'TimeFrom', 'FromType'), ...aroundBreak, punch('out', 'TimeTo', 'ToType')];
}

export const hasPunches = (punches: Punch[]) => punches.some(({ time, state }) => time || state);

export const isException = ({ state }: Punch) => ['F', 'G', 'M', 'H'].includes(state);

/** In the list of days a missed punch says so even where a time was filled in. */
export const getPunchTimeText = ({ time, state }: Punch) =>
  state === 'M' ? t('mobile.module.clock.missed') : getHHmmFormat(time);

export const getPunchRecordStatus = (punch: Punch) => punch.time || getPunchTimeText(punch);
