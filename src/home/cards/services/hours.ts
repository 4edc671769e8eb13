import { listOf } from '@/core/common';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { asFigure, asList, asRecord, texts } from '@/core/read/shapes';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import type { Series } from '../charts/series';
import { AvailableTimeTypes } from './availableTimes';

/** A series as the back end's own charts draw it. */
interface WeekSeries {
  name?: string;
  type?: string;
  stack?: string;
  data?: (number | string | { value?: number | string } | null)[] | '' | null;
}

export interface HoursReply {
  /** The day that a week starts with: 1 is Monday. */
  startDay?: number | string;
  thisweek?: WeekSeries[] | '' | null;
  lastweek?: WeekSeries[] | '' | null;
}

// `data` has one amount per day, by position: leaving out a bad one would shift the others to another day.
const asWeek = asList(
  asRecord({ ...texts('name', 'type', 'stack'), data: (days) => (Array.isArray(days) ? days : undefined) }),
);
const asHours = asRecord({ startDay: asFigure, thisweek: asWeek, lastweek: asWeek });

export async function getHours(redisFlag: 0 | 1, tag?: string): Promise<HoursReply> {
  const query = {
    companyCode: new CompanyHelper().getCompanyCode(),
    token: '',
    flag: 0,
    personId: session.loginResponseData?.PersonID,
    redisFlag,
  };
  return asHours(await get(UrlCatalog.getNewEmployeeAttendanceData(query), tag)) ?? {};
}

/** The names of a week's days, from the given one on. */
export function weekOrderArray(startDay: number | string | undefined): string[] {
  const first = Number(startDay ?? 1) || 0;
  return Array.from({ length: 7 }, (_, day) => AvailableTimeTypes.getWeeText((first + day) % 7));
}

/** The column of a weekday (0 is Sunday) among them. */
export const placeInWeek = (weekday: number, startDay: number | string | undefined): number =>
  (weekday - (Number(startDay ?? 1) || 0) + 14) % 7;

const amount = (value: unknown): number =>
  typeof value === 'object' && value !== null
    ? amount((value as { value?: unknown }).value)
    : Math.max(0, Number(value) || 0);

export const toSeries = (week: HoursReply['thisweek']): Series[] =>
  listOf(week).map(({ name = '', type, stack, data }) => ({
    name,
    type: type === 'line' ? 'line' : 'bar',
    stack,
    values: (data || []).map(amount),
  }));
