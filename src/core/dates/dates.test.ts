/*
 * Pins down how the date helpers read, show, compare and count dates, including the payslip
 * months. The clock stands at one fixed local time, because much of what is tested depends on
 * today. Two inputs besides the arguments steer the results: that clock and the shared `session`,
 * which holds the account's formats, the tenant's patterns and the reading direction. Tests change
 * both freely, so the setup before each test has to put them back.
 */
import { resetTenant, session } from '@/core/session';
import {
  compareDateIsBefore,
  type DateTimeOptions,
  DateUtils,
  formatDatePickeTimeToSecond,
  formatToLocalDateTime,
  getDateByCompared,
  getDaysAccountForMonth,
  getHHmmFormat,
  getLastMonthBegin,
  getNowDateFromValueType,
  getThisMonthEnd,
  getYYYYMMDDFormat,
  getYYYYMMDDhhmmFormat,
  getYYYYMMFormat,
  parseDate,
} from '.';
import { createDateDataForSalary } from './months';

/**
 * The text carries no zone, so it is read as local time, the same way the helpers read "now".
 */
const setNow = (text: string) => jest.setSystemTime(new Date(text));
const setAccount = (date: string, time = '') => {
  session.localDateTimeFormat = { 'Account:Date:Date': date, 'Account:Date:Time': time };
};

beforeEach(() => {
  // Comes before `setNow`, since Jest sets the system time only on fake timers.
  jest.useFakeTimers();
  // A Wednesday.
  setNow('2024-03-06T15:30:00');
  // Expectations in the default formats hold only if no account format or tenant pattern is left
  // from an earlier test.
  resetTenant();
  session.isRTL = false;
});

// Separators are optional, but an hour needs its minutes. Hour 24 passes the range check and rolls
// over to the next midnight. February 30 is refused because that month has 29 days in 2024.
test.each([
  ['2024-03-05 09:05:07', '2024-03-05T09:05:07.000'],
  ['2024/3/5 9:05', '2024-03-05T09:05:00.000'],
  ['2024-03-05T09:05:07.25', '2024-03-05T09:05:07.250'],
  ['2024-03-05 24:00', '2024-03-06T00:00:00.000'],
  ['20240305', '2024-03-05T00:00:00.000'],
  ['2024-03', '2024-03-01T00:00:00.000'],
  ['2024-02-30', undefined],
  ['2024-13-01', undefined],
  ['2024-03-05 9', undefined],
  ['Room 5', undefined],
  ['', undefined],
])('parseDate(%j)', (text, local) => {
  expect(parseDate(text)?.format('YYYY-MM-DDTHH:mm:ss.SSS')).toBe(local);
});

test('an instant with its zone is shown in the time of the phone', () => {
  // Compares instants, so the machine's zone doesn't matter: 09:05 at +08:00 is 01:05 UTC, and
  // month 2 is March.
  expect(parseDate('2024-03-05T09:05:00+08:00')?.valueOf()).toBe(Date.UTC(2024, 2, 5, 1, 5));
});

// Seconds go in before the AM/PM mark: "hh:mm A" becomes "hh:mm:ss A". Dropping the year also
// drops the separators it leaves behind: "YYYY. MM. DD." shrinks to "MM.DD".
test.each<[string, DateTimeOptions, date: string, time: string, string]>([
  ['09:05', {}, '', '', '2024-03-06 09:05:00'],
  ['9:05 pm', { showDate: false, showSecond: false }, '', '', '21:05'],
  ['9:05PM', { showDate: false, showSecond: false }, '', '', '21:05'],
  ['after lunch', {}, '', '', 'after lunch'],
  ['2024-03-05 14:05:07', {}, 'DD/MM/YYYY', 'hh:mm A', '05/03/2024 02:05:07 PM'],
  [
    '2024-03-05 14:05:07',
    { showSecond: false, showAmPm: false },
    'DD/MM/YYYY',
    'hh:mm:ss a',
    '05/03/2024 02:05',
  ],
  ['2024-03-05 14:05:07', { showTime: false, customDateFormat: 'YYYY.MM.DD' }, '', '', '2024.03.05'],
  ['2024-03-05', { showTime: false, showYear: false }, 'YYYY. MM. DD.', '', '03.05'],
  ['2024-03-05', { showTime: false, showYear: false }, 'DD/MM/YYYY', '', '05/03'],
  ['2024-03-05', { showTime: false, showYear: false }, 'MMM D, YYYY', '', 'Mar 5'],
  ['2024-03-05', { showTime: false, showYear: false }, 'YYYY年MM月DD日', '', '03月05日'],
])('formatToLocalDateTime(%j, %j) with the formats %j and %j', (text, options, date, time, shown) => {
  setAccount(date, time);
  expect(formatToLocalDateTime(text, options)).toBe(shown);
});

// Weeks begin on Sunday, so March 3 still gets its weekday while Saturday, March 2 gets its date.
test.each([
  ['2024-03-06 15:00:00', 'ZH-CN', 'Afternoon 15:00'],
  ['2024-03-06 09:00:00', 'ZH-CN', 'Morning 09:00'],
  ['2024-03-06 15:00:00', 'EN-US', '15:00'],
  ['2024-03-05 15:00:00', 'EN-US', 'Yesterday 15:00'],
  ['2024-03-03 15:00:00', 'EN-US', 'Sun 15:00'],
  ['2024-03-02 15:00:00', 'EN-US', '03-02 15:00'],
  ['2024-03-20 15:00:00', 'EN-US', '03-20 15:00'],
  ['2023-03-06 15:00:00', 'EN-US', '2023-03-06 15:00'],
  ['', 'EN-US', ''],
])('on a Wednesday afternoon, %j in %s is %j', (text, language, shown) => {
  expect(getDateByCompared(text, language, false)).toBe(shown);
});

// Bites only in a zone that skips 02:30 that night, as Central Europe does. Read as local time it
// would become 03:30, and so fall after 03:10.
test('a time that summer time skips on this phone is shown and compared as it stands', () => {
  setNow('2026-03-29T12:00:00');
  expect(formatToLocalDateTime('2026-03-29 02:30:00')).toBe('2026-03-29 02:30:00');
  expect(formatToLocalDateTime('02:30')).toBe('2026-03-29 02:30:00');
  expect(DateUtils.hourMinute('02:30')).toBe('02:30');
  expect(DateUtils.compareDateTimeBefore('2026-03-29', '2026-03-29', '02:30', '03:10')).toBe(true);
});

test('from right to left, the time comes first', () => {
  session.isRTL = true;
  expect(formatToLocalDateTime('2024-03-05 09:05:00')).toBe('09:05:00 2024-03-05');
  // The order follows `session.isRTL`, not the language argument.
  expect(getDateByCompared('2024-03-05 09:05:00', 'Arabic')).toBe('09:05 Yesterday');
});

test('the tenant decides how dates of forms look', () => {
  expect(getYYYYMMDDFormat('2024-03-05')).toBe('2024-03-05');
  session.companyResponseData = {
    config: {
      dateConfig: { dateMode: 'DD/MM/YYYY', dateHourMinuteMode: 'DD/MM/YYYY hh:mm', hourMinuteMode: 'hh.mm' },
    },
  };
  expect(getYYYYMMDDFormat('2024-03-05')).toBe('05/03/2024');
  // "hh" in a tenant pattern is the 24-hour clock, hence 18 and not 06.
  expect(getYYYYMMDDhhmmFormat('2024-03-05 18:05')).toBe('05/03/2024 18:05');
  expect(getYYYYMMDDhhmmFormat('2024-03-05 null')).toBe('');
  expect(getHHmmFormat('18:05')).toBe('18.05');
  expect(getHHmmFormat('no time')).toBe('no time');
  // Without its day, "DD/MM/YYYY" is trimmed to "MM/YYYY".
  expect(getYYYYMMFormat('2024-3')).toBe('03/2024');
  session.companyResponseData = { config: { dateConfig: { hourMinuteMode: 'HH:mm' } } };
  expect(getHHmmFormat('18:05')).toBe('18:05');
});

test('ranges and neighbours hold at the ends of months and years', () => {
  setNow('2024-03-31T23:59:00');
  // One month before March 31 is cut to February 29, then moved to the first.
  expect([getLastMonthBegin(), getThisMonthEnd()]).toEqual(['2024-02-01', '2024-03-31']);
  setNow('2025-01-31T12:00:00');
  expect([getLastMonthBegin(), getThisMonthEnd()]).toEqual(['2024-12-01', '2025-01-31']);
  expect(getNowDateFromValueType('2024-12-31', '1')).toBe('2025-01-01');
  expect(getNowDateFromValueType('2024-03-01', '-1')).toBe('2024-02-29');
  // Months count from 0, so 1 is February; the first call takes 2025 from the clock.
  expect([getDaysAccountForMonth(1), getDaysAccountForMonth(1, 2024)]).toEqual([28, 29]);
});

test('comparing', () => {
  expect(compareDateIsBefore('2024-03-05 09:00', '2024-03-05 10:00')).toBe(true);
  // As plain text "2024-9-30" would sort after "2024-10-01".
  expect(formatDatePickeTimeToSecond('2024-10-01')).toBeGreaterThan(formatDatePickeTimeToSecond('2024-9-30'));
  expect(DateUtils.compareDateTimeBefore('2024-03-05', '2024-03-05')).toBe(true);
  expect(DateUtils.compareDateTimeBefore('2024-03-05', '2024-03-05', '10:00', '09:59')).toBe(false);
  // Unreadable text becomes NaN, and comparing with NaN gives false.
  expect(DateUtils.compareDateTimeBefore('not chosen', '2024-03-05')).toBe(false);
  expect(DateUtils.compareDateTimeIsBetween('2024-03-05 09:00', '2024-03-05 09:00', '2024-03-05 09:00')).toBe(
    true,
  );
});

// The current month comes on top of the count: 3 gives four months, across the turn of the year.
test.each([
  [0, { 2025: ['02'] }],
  [1, { 2025: ['01', '02'] }],
  ['3', { 2024: ['11', '12'], 2025: ['01', '02'] }],
])('the payslips of the last %j months', (count, months) => {
  setNow('2025-02-28T12:00:00');
  expect(createDateDataForSalary(count)).toEqual(months);
});

test('payslips go back three years at most', () => {
  const months = createDateDataForSalary(40);
  // 40 is cut to 36, plus the current month: March 2021 to March 2024.
  expect(Object.values(months).flat()).toHaveLength(37);
  expect(months['2022']).toHaveLength(12);
});
