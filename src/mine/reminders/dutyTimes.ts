import dayjs from 'dayjs';
import { DATE, parseDate } from '@/core/dates';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { readRows } from '@/core/read';
import type { DutyTimes } from './planReminders';

const instants = (texts: string[]) => texts.map((text) => parseDate(text)?.valueOf() ?? null);

/** Of a split shift, `startTime1` is the end of the first part and `endTime1` the start of the second. */
export function readDutyTimes(reply: unknown): DutyTimes {
  const days = readRows(reply, (day) => ({
    on: [day.text('startTime'), ...[day.text('endTime1')].filter(Boolean)],
    off: [...[day.text('startTime1')].filter(Boolean), day.text('endTime')],
  }));
  return { on: instants(days.flatMap(({ on }) => on)), off: instants(days.flatMap(({ off }) => off)) };
}

export async function getDutyReminder(personId: string): Promise<DutyTimes> {
  // A night shift is listed under the day on which it began.
  const begin = dayjs().subtract(12, 'hour');
  const query = {
    days: 6,
    beginDate: begin.format(DATE),
    endDate: begin.add(1, 'month').format(DATE),
    personId,
  };
  return readDutyTimes(await get(UrlCatalog.getDutyReminder(query)));
}
