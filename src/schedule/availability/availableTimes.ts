/*
 * Requests and data shapes for availability entries: reading the dates of the strip, a day's
 * entries and the offered kinds, and deleting or submitting an entry. Reads turn server rows into
 * plain typed values, while the two writes return an outcome for the submit hook to act on. Reads
 * take a tag from the loader and pass it on to the request.
 */
import { monthOf, rangeOfMonth } from '@/core/dates/days';
import { handIn } from '@/core/handIn';
import { get, getAnswer } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { outcomeOf } from '@/core/outcome';
import { readList, readNumber, readRows } from '@/core/read';
import { sessionId } from '@/core/session/requestFields';
import { AvailableTimeTypes } from '@/home/cards';
import { addMonths } from '@/ui/calendar/weeks';

export interface AvailableTime {
  id: string;
  /** 0 unavailable, 1 available, 2 preferred. */
  kind?: number;
  startTime: string;
  endTime: string;
  remark: string;
}

export interface Repetition {
  /** 0 is Sunday. */
  weekdays: number[];
  dates: string[];
}

/**
 * Gives an empty string for a missing or unnamed kind, never undefined, so callers can use the
 * text itself as a test.
 */
export const kindText = (kind: number | undefined) =>
  kind === undefined ? '' : (AvailableTimeTypes.getDefaultTypeText([kind])[0] ?? '');

/** The last month, this one and the next. */
export async function getStripDates(today: string, tag: string): Promise<string[]> {
  // The month is shifted before its range is taken: for a day in March the span runs from
  // February's start to April's end.
  const { startDate } = rangeOfMonth(addMonths(monthOf(today), -1));
  const { endDate } = rangeOfMonth(addMonths(monthOf(today), 1));
  const reply = await get(UrlCatalog.GetDateTypeList({ startDate, endDate }), tag);
  // An empty date becomes undefined, so it does not pass as a valid day.
  return readRows(reply, (row) => row.day('date') || undefined);
}

/**
 * Entries are sorted by start time as text, which matches clock order as long as hours have two
 * digits: "09:00" comes before "13:00".
 */
export async function getAvailableTimes(date: string, tag: string): Promise<AvailableTime[]> {
  return readRows(await get(UrlCatalog.GetAvailavbleTimeDetail({ date }), tag), (row) => ({
    id: row.text('Gid'),
    kind: row.number('Type'),
    startTime: row.time('StartTime'),
    endTime: row.time('EndTime'),
    remark: row.text('Remark'),
  })).sort((a, b) => a.startTime.localeCompare(b.startTime));
}

export const deleteAvailableTime = async (Gid: string) =>
  outcomeOf(await getAnswer(UrlCatalog.GetDeleteEmpAvailableTime({ Gid })));

/** The kinds that the tenant offers and the app has a name for. */
export async function getKinds(tag: string): Promise<number[]> {
  const reply = await get(UrlCatalog.appAvaliableTime({ sessionId: sessionId() }), tag);
  // Filters on the name and not on the number, so kind 0 stays although it is falsy, and a code
  // without a name drops out.
  return readList(reply, (code) => readNumber(code)).filter(kindText);
}

export async function submitAvailableTime(
  date: string,
  { kind, startTime, endTime, remark }: Omit<Required<AvailableTime>, 'id'>,
  { weekdays, dates }: Repetition,
) {
  // Lists travel as text joined by bars: weekdays [1, 3, 0] become "1|3|0", and an empty list
  // becomes "". The flag counts items, so Sunday alone, [0], still marks a repetition. The
  // misspelled field names are part of the request and must stay as they are.
  const body = {
    sessionId: sessionId(),
    date,
    startTime,
    endTime,
    type: kind,
    isRepetition: weekdays.length + dates.length > 0 ? 1 : 0,
    weekRepetiton: weekdays.join('|'),
    dateRepetion: dates.join('|'),
    remark: remark.trim(),
  };
  return outcomeOf(await handIn(UrlCatalog.submitAvailableTime(), body));
}
