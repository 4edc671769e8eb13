/*
 * Answers what a person works on a date, from a fixed cycle of seven shifts. shiftOn picks the
 * entry, and hoursOn, punchTimesOn and dayRecord go through it, so the hours, punches and record
 * of one day agree. Nothing is stored but the day on which the cycle started. daysFrom stands
 * apart and turns a range into single dates.
 */
import type { Person } from './people';
import type { Language, Text } from './text';
import { dateText, dayAfter, daysBetween } from './times';

interface Shift {
  name: Text;
  code: string;
  /** "HH:mm" to "HH:mm"; two for a shift in two parts, none on a day off. */
  spans: [string, string][];
  remark?: Text;
  tasks?: { name: Text; span: [string, string] }[];
  entries?: { type: string; name: Text; span: [string, string]; hours: number; unit: '0' | '1' }[];
  support?: { code: string; name: Text };
}

/** The first day is today, so that there is always something to punch for. */
const week: Shift[] = [
  {
    name: { en: 'Day shift', zh: '白班' },
    code: 'DAY',
    spans: [['09:00', '18:00']],
    remark: {
      en: 'A delivery comes at 10:00. Please check the cold chain labels before you sign for it.',
      zh: '10:00有货送达，签收前请检查冷链标签。',
    },
  },
  {
    name: { en: 'Split shift', zh: '两头班' },
    code: 'SPLIT',
    spans: [
      ['08:00', '12:00'],
      ['13:00', '17:00'],
    ],
    tasks: [
      { name: { en: 'Till 3', zh: '3号收银' }, span: ['08:00', '12:00'] },
      { name: { en: 'Fresh produce', zh: '生鲜补货' }, span: ['13:00', '15:00'] },
      { name: { en: 'Price tags', zh: '更换价签' }, span: ['15:00', '17:00'] },
    ],
  },
  { name: { en: 'Day off', zh: '休息' }, code: '', spans: [] },
  {
    name: { en: 'Late shift', zh: '晚班' },
    code: 'LATE',
    spans: [['13:00', '21:30']],
    support: { code: 'S07', name: { en: 'Lakeside store', zh: '湖畔店' } },
  },
  {
    name: { en: 'Day shift', zh: '白班' },
    code: 'DAY',
    spans: [['09:00', '18:00']],
    entries: [
      { type: 'A', name: { en: 'Annual leave', zh: '年假' }, span: ['14:00', '18:00'], hours: 4, unit: '1' },
    ],
  },
  { name: { en: 'Early shift', zh: '早班' }, code: 'EARLY', spans: [['06:30', '14:30']] },
  { name: { en: 'Day off', zh: '休息' }, code: '', spans: [] },
];

const minutesOf = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3));
/**
 * Formatting in UTC keeps the machine's time zone out of it. Minutes outside the day wrap round:
 * -5 gives 23:55 and 1445 gives 00:05.
 */
const clock = (minutes: number) => new Date(minutes * 60_000).toISOString().slice(11, 16);

/**
 * Adding a day before the remainder carries a span over midnight: 22:00 to 06:00 is 360 - 1320 +
 * 1440 = 480 minutes, 8 hours. Equal ends give 0, not 24.
 */
const length = ([from, to]: [string, string]) => ((minutesOf(to) - minutesOf(from) + 1440) % 1440) / 60;

/**
 * Taken once on loading, so the cycle does not shift when the process runs past midnight.
 */
const started = dateText(new Date());

function shiftOn(date: string, person: Person): Shift {
  // Managers go through the cycle backwards. Both start on the day shift, but a day later a
  // manager has entry 6, a day off, and others have entry 1, the split shift.
  const days = daysBetween(started, date) * (person.manager ? -1 : 1);
  // A remainder keeps its sign in JavaScript: -1 % 7 is -1, and adding 7 makes it the valid index
  // 6.
  return week[((days % 7) + 7) % 7]!;
}

/** Paid hours: a part of more than six hours holds an hour's break. */
export const hoursOn = (date: string, person: Person): number =>
  shiftOn(date, person).spans.reduce((sum, span) => sum + length(span) - (length(span) > 6 ? 1 : 0), 0);

/** Some minutes before and after each part of the day's shift, as people do. */
export function punchTimesOn(date: string, person: Person): string[] {
  // Runs from 2 to 8, a single digit, which keeps the seconds below at two digits. On the 17th it
  // is 5, so 09:00 to 18:00 gives 08:55:15 and 18:05:45.
  const some = (Number(date.slice(8)) % 7) + 2;
  return shiftOn(date, person).spans.flatMap(([from, to]) => [
    `${clock(minutesOf(from) - some)}:1${some}`,
    `${clock(minutesOf(to) + some)}:4${some}`,
  ]);
}

export function dayRecord(date: string, person: Person, language: Language) {
  const shift = shiftOn(date, person);
  // The split shift gives startTime 08:00, endTime 17:00, startTime1 12:00 and endTime1 13:00. On
  // a day off both are undefined and all four become empty texts.
  const [first, second] = shift.spans;
  const span = ([startTime, endTime]: [string, string]) => ({ startTime, endTime });
  return {
    shiftDate: date,
    shiftName: shift.name[language],
    classCode: shift.code,
    hours: hoursOn(date, person),
    startTime: first?.[0] ?? '',
    endTime: (second ?? first)?.[1] ?? '',
    // The end of the first part and the start of the second.
    startTime1: second ? first?.[1] : '',
    endTime1: second?.[0] ?? '',
    punchTimeList: shift.spans.map(([beginTime, endTime]) => ({ beginTime, endTime })),
    remark: shift.remark?.[language] ?? '',
    list: (shift.entries ?? []).map((entry) => ({
      type: entry.type,
      className: entry.name[language],
      ...span(entry.span),
      hours: entry.hours,
      unit: entry.unit,
    })),
    taskList: (shift.tasks ?? []).map((task) => ({
      taskName: task.name[language],
      ...span(task.span),
      hours: length(task.span),
    })),
    supports: shift.support
      ? [{ supportUnitCode: shift.support.code, supportUnitName: shift.support.name[language] }]
      : [],
  };
}

/** At most two months, whatever is asked for. */
export function daysFrom(begin: string, end: string): string[] {
  // With a time but no offset this is read as local midnight; a bare date would be read as UTC,
  // which is still the day before in zones west of it.
  const first = new Date(`${begin}T00:00:00`);
  // Both ends count: the 1st to the 3rd gives three days.
  const count = Math.min(62, daysBetween(begin, end) + 1);
  // An end before the beginning gives an empty list, and so does a count that is NaN, which
  // Math.max lets through.
  return Array.from({ length: Math.max(0, count) || 0 }, (_, day) => dateText(dayAfter(first, day)));
}
