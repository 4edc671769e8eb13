import dayjs from 'dayjs';
import { AppConfig } from '@/core/config';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { readList, readRecord } from '@/core/read';
import { asDate, asFigure, asList, asRecord, texts } from '@/core/read/shapes';
import { session, whenUserLeaves } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';

type Schedule = Record<string, unknown>[];

const asShift = asRecord({
  shiftDate: asDate,
  ...texts('shiftName', 'startTime', 'endTime', 'startTime1', 'endTime1'),
  hours: asFigure,
  punchTimeList: asList(asRecord(texts('beginTime', 'endTime'))),
});

let kept: { day: string; schedule: Schedule } | undefined;
let ahead: { at: number; schedule: Promise<Schedule> } | undefined;
whenUserLeaves(() => {
  ahead = undefined;
  kept = undefined;
});

const today = () => dayjs().format('YYYY-MM-DD');

/** Today's shifts as far as they have been fetched; asks nobody. */
export const readTodaySchedule = (): Schedule => (kept?.day === today() ? kept.schedule : []);

/** The signed-in person's shifts of that day, "YYYY-MM-DD". Rejects when the back end can't tell. */
export async function fetchSchedule(day: string): Promise<Schedule> {
  const reply = await get(
    UrlCatalog.GetTodaySchedule({
      companyCode: new CompanyHelper().getCompanyCode(),
      appVersion: AppConfig.appVersion,
      beginDate: day,
      endDate: day,
      startDate: day,
      personId: session.loginResponseData?.PersonID ?? '',
    }),
  );
  return readList(reply, (row) => {
    const shift = asShift(row);
    return shift && { ...shift, wireDate: readRecord(row).shiftDate };
  });
}

async function fetchTodaySchedule(): Promise<Schedule> {
  const day = today();
  const login = session.loginResponseData;
  try {
    const schedule = await fetchSchedule(day);
    // The next person must not find them.
    if (login === session.loginResponseData) kept = { day, schedule };
    return schedule;
  } catch (error) {
    if (kept?.day === day) return kept.schedule;
    throw error;
  }
}

const FRESH_MS = 60_000;

/** A login asks at once; a punch page that opens right after it takes this answer. */
export function askForTodayScheduleAhead(): void {
  ahead = { at: Date.now(), schedule: fetchTodaySchedule() };
  ahead.schedule.catch(() => {});
}

/** Today's shifts of the signed-in person; those fetched earlier today when the back end can't tell. */
export function todayScheduleWithCache(): Promise<Schedule> {
  const asked = ahead;
  ahead = undefined;
  const isFresh = asked && Math.abs(Date.now() - asked.at) < FRESH_MS && dayjs().isSame(asked.at, 'day');
  return isFresh ? asked.schedule.catch(fetchTodaySchedule) : fetchTodaySchedule();
}
