import type { Text } from '../data/text';
import type { CustomValue } from './customFields';
import type { Mode } from './types';

/** A stretch of leave and what it costs. Moments are "YYYY-MM-DD HH:mm". */
export interface Period {
  from: string;
  to: string;
  hours: number;
  /** A whole shift is one day, however long it is. */
  days: number;
}

export interface Leave {
  type: { id: string; name: Text };
  /** As applied for, without repetitions: "YYYY-MM-DD HH:mm". */
  from: string;
  to: string;
  /** Of all periods. */
  hours: number;
  reason: Text;
  remark: Text;
  /** A whole day, unless given. */
  mode?: Mode;
  /** In which it is shown; hours, unless given. */
  unit?: 'D' | 'H';
  /** Read them with `periodsOf`. */
  periods?: Period[];
  repeat?: { count?: number; until?: string };
  byDefaultShift?: boolean;
  teaching?: { classHours: number; officeHours: number };
  custom?: CustomValue[];
}

export const HOURS_A_DAY = 8;

export const rounded = (amount: number) => Math.round(amount * 100) / 100;

export const periodsOf = ({ periods, from, to, hours }: Leave): Period[] =>
  periods ?? [{ from, to, hours, days: hours / HOURS_A_DAY }];

export const amountOf = (periods: Period[], unit: 'D' | 'H'): number =>
  rounded(periods.reduce((sum, { hours, days }) => sum + (unit === 'D' ? days : hours), 0));

type Stretch = Pick<Period, 'from' | 'to'>;

export const overlaps = (one: Stretch, other: Stretch) => one.from < other.to && other.from < one.to;
