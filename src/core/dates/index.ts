import dayjs, { type Dayjs } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import utc from 'dayjs/plugin/utc';
import { toLatinDigits } from '@/core/digits';
import { getLanguageTag, t } from '@/core/i18n';
import { session } from '@/core/session';

/** The IANA name, such as "Asia/Shanghai"; requests carry it as `timezone`. */
export { getTimeZone } from '@/host/locale';

dayjs.extend(customParseFormat);
dayjs.extend(utc);

export const DATE = 'YYYY-MM-DD';
export const DATE_TIME = 'YYYY-MM-DD HH:mm';

const LOCAL =
  /^(\d{4})[-/.]?(\d{1,2})(?:[-/.]?(\d{1,2})(?:[T ]+(\d{1,2}):(\d{2})(?::(\d{2}(?:\.\d+)?))?)?)?$/;
const WITH_ZONE = /^\d{4}-\d\d-\d\dT[\d:.]+(?:Z|[+-]\d\d:?\d\d)$/;
const BARE_TIME = /^([01]?\d|2[0-3]):[0-5]\d(:[0-5]\d)?(\s*[ap]m)?$/i;

/** From the year to the milliseconds. */
type Parts = [number, number, number, number, number, number, number];

function readDate(text: string, at: (...parts: Parts) => Dayjs): Dayjs | undefined {
  // Some back ends send numbers.
  const trimmed = String(text).trim();
  if (WITH_ZONE.test(trimmed)) {
    // Not every phone reads a zone without its colon.
    const instant = dayjs(new Date(trimmed.replace(/([+-]\d\d)(\d\d)$/, '$1:$2')));
    return instant.isValid() ? instant : undefined;
  }
  const parts = LOCAL.exec(trimmed)
    ?.slice(1)
    .map((part) => (part ? Number(part) : undefined));
  if (!parts) return undefined;
  const [year = 0, month = 1, day = 1, hour = 0, minute = 0, second = 0] = parts;
  // JavaScript would turn February 30 into March 1.
  if (month > 12 || day < 1 || day > new Date(year, month, 0).getDate()) return undefined;
  if (hour > 24 || minute > 59 || second >= 60) return undefined;
  const ms = Math.round((second % 1) * 1000);
  return at(year, month - 1, day, hour, minute, Math.floor(second), ms);
}

/** Reads a date, with or without a time, as the back ends write it; undefined for any other text. */
export const parseDate = (text: string) => readDate(text, (...parts) => dayjs(new Date(...parts)));

/** The same to be shown or put in order: when summer time begins the phone knows no 2:30, but a shift does. */
export const parseWallTime = (text: string) => readDate(text, (...parts) => dayjs.utc(Date.UTC(...parts)));

// The formats of the signed-in account

interface TimeParts {
  showSecond: boolean;
  showAmPm: boolean;
}

function timeFormat({ showSecond, showAmPm }: TimeParts): string {
  const format = session.localDateTimeFormat?.['Account:Date:Time'] || 'HH:mm:ss';
  if (showSecond) {
    if (format.includes('s')) return format;
    return / a/i.test(format) ? format.replace(/(?= a)/i, ':ss') : `${format}:ss`;
  }
  const short = format.replace(/[:.]?s+/g, '');
  return showAmPm ? short : short.replace(/\s*a\s*$/i, '');
}

function dateFormat(showYear: boolean, customDateFormat?: string): string {
  const format = session.localDateTimeFormat?.['Account:Date:Date'] || customDateFormat || DATE;
  if (showYear) return format;
  return format
    .replace(/y+年?|,/gi, '')
    .replace(/([-/ .,_])[-/ .,_]+/g, '$1')
    .replace(/^[-/ .,_]+|[-/ .,_]+$/g, '');
}

/** Languages written from right to left put the time first. */
function inReadingOrder(first: string, second: string): string {
  return (session.isRTL ? [second, first] : [first, second]).filter(Boolean).join(' ');
}

export interface DateTimeOptions extends Partial<TimeParts> {
  showDate?: boolean;
  showTime?: boolean;
  showYear?: boolean;
  /** Only counts when the account has no date format of its own. */
  customDateFormat?: string;
}

/** The text in the account's formats. A bare time counts as one of today; a text that is no date comes back as it is. */
export function formatToLocalDateTime(
  text: string | null | undefined,
  options: DateTimeOptions = {},
): string {
  const { showDate = true, showTime = true, showYear = true, showAmPm = true, customDateFormat } = options;
  const { showSecond = showTime } = options;
  if (!text) return '';
  const bare = BARE_TIME.exec(text.trim());
  const date = bare
    ? dayjs.utc(
        text
          .trim()
          .toUpperCase()
          .replace(/\s*(?=[AP]M)/, ' '),
        `${bare[3] ? 'h' : 'H'}:mm${bare[2] ? ':ss' : ''}${bare[3] ? ' A' : ''}`,
      )
    : parseWallTime(text);
  if (!date) return text;
  return inReadingOrder(
    showDate ? date.format(dateFormat(showYear, customDateFormat)) : '',
    showTime ? date.format(timeFormat({ showSecond, showAmPm })) : '',
  );
}

/**
 * A day with the names of the app's language: "Sat, Dec 26", "March 2026". It goes through UTC, for after a journey
 * `Date` and `Intl` are in different time zones.
 */
export const spellDate = (date: string, parts: Intl.DateTimeFormatOptions): string =>
  parseWallTime(date)
    ?.toDate()
    .toLocaleDateString(getLanguageTag(), { ...parts, timeZone: 'UTC' })
    // iPhones write Arabic digits whatever the tag says.
    .replace(/[٠-٩]/g, (digit) => toLatinDigits(digit)) ?? date;

const WEEKDAYS = ['sunday', 'monday', 'tuesday', 'wednesday', 'thurday', 'friday', 'saturday'];

/** The short time of a message: today's time, yesterday, a day of this week, else the date. */
export function getDateByCompared(
  text: string | null | undefined,
  language: string,
  withYear = true,
): string {
  if (!text) return '';
  const date = parseDate(text);
  if (!date) return text;
  const now = dayjs();
  const time = date.format(timeFormat({ showSecond: false, showAmPm: true }));
  if (date.isSame(now, 'day')) {
    if (language === 'EN-US') return time;
    const half = date.hour() < 12 ? 'notimorning' : 'notiafternoon';
    return `${t(`mobile.module.notification.${half}`)} ${date.format(timeFormat({ showSecond: false, showAmPm: false }))}`;
  }
  if (date.isSame(now.subtract(1, 'day'), 'day')) {
    return inReadingOrder(t('mobile.module.notification.notiyesterday'), time);
  }
  if (date.isSame(now, 'week')) return inReadingOrder(t(`mobile.consts.week.${WEEKDAYS[date.day()]}`), time);
  return formatToLocalDateTime(text, { showSecond: false, showYear: withYear || date.year() !== now.year() });
}

// The tenant's patterns

/** In these patterns "hh" is the hour from 00 to 23, and so is "HH". */
function byPattern(pattern: string | undefined, text: string, inputFormat: string): string {
  const date = dayjs.utc(text, inputFormat);
  if (!pattern || !date.isValid()) return text;
  return ['YYYY', 'MM', 'DD', 'hh', 'HH', 'mm'].reduce(
    (result, part) => result.replace(part, date.format(part === 'hh' ? 'HH' : part)),
    pattern,
  );
}

const patterns = () => session.companyResponseData?.config?.dateConfig;

export function getYYYYMMDDFormat(date: string | null | undefined, inputFormat = DATE): string {
  return date ? byPattern(patterns()?.dateMode, date, inputFormat) : '';
}

export function getYYYYMMDDhhmmFormat(dateTime: string | null | undefined, inputFormat = DATE_TIME): string {
  // Callers join a date and a time of which either may be missing.
  if (!dateTime || /null|undefined/.test(dateTime)) return '';
  return byPattern(patterns()?.dateHourMinuteMode, dateTime, inputFormat);
}

export function getHHmmFormat(time: string | null | undefined, inputFormat = 'HH:mm'): string {
  return time ? byPattern(patterns()?.hourMinuteMode, time, inputFormat) : '';
}

/** A month ("2024-3") in the tenant's date pattern without its day. */
export function getYYYYMMFormat(month: string | null | undefined): string {
  const pattern = patterns()
    ?.dateMode?.replace(/DD日?/, '')
    .replace(/([-/ .,])[-/ .,]+/g, '$1')
    .replace(/^[-/ .,]+|[-/ .,]+$/g, '');
  return month ? byPattern(pattern, month, 'YYYY-M') : '';
}

// Now, and days around it

export const getYear = () => dayjs().year();
export const getMonth = () => dayjs().month() + 1;
export const getDay = () => dayjs().date();
export const getCurrentYear = () => dayjs().format('YYYY');
export const getCurrentMonth = () => dayjs().format('MM');
export const getCurrentTime = (format: string) => dayjs().format(format);
export const getNowFormatDate = () => dayjs().format(DATE);
export const getLastMonthBegin = () => dayjs().subtract(1, 'month').startOf('month').format(DATE);
export const getThisMonthEnd = () => dayjs().endOf('month').format(DATE);

/** The time stamp of signed requests: "20240305070809", in UTC. */
export const getUTCTime = (at = Date.now()) => new Date(at).toISOString().replace(/\D/g, '').slice(0, 14);

/** The day before ("-1"), the same day ("0") or the day after ("1"). */
export function getNowDateFromValueType(date: string, type: string): string {
  return parseDate(date)?.add(Number(type), 'day').format(DATE) ?? date;
}

/** `month` counts from 0. */
export function getDaysAccountForMonth(month: number, year = getYear()): number {
  return new Date(year, month + 1, 0).getDate();
}

// Comparing

export const getDateFromYYYYMMDDHHMM = (text: string) => dayjs(text, DATE_TIME);

const toDate = (value: Dayjs | string) =>
  typeof value === 'string' ? (parseDate(value) ?? dayjs(Number.NaN)) : value;

export function compareDateIsBefore(a: Dayjs | string, b: Dayjs | string): boolean {
  return toDate(a).isBefore(toDate(b));
}

/** Orders the texts that the date picker gives. */
export function formatDatePickeTimeToSecond(text: string): number {
  return toDate(text).unix();
}

const wallTime = (text: string) => parseWallTime(text)?.valueOf() ?? Number.NaN;

export const DateUtils = {
  date: (value?: string | number | Date) =>
    (typeof value === 'string' ? toDate(value) : dayjs(value)).format(DATE),
  hourMinute: (time: string) =>
    (BARE_TIME.test(time) ? dayjs.utc(time, 'H:mm') : parseWallTime(time))?.format('HH:mm') ?? time,
  /** An equal start and end are in order; a text that is no date never is. */
  compareDateTimeBefore: (startDate: string, endDate: string, startTime = '', endTime = '') =>
    wallTime(`${startDate} ${startTime}`) <= wallTime(`${endDate} ${endTime}`),
  /** Both ends count as between. */
  compareDateTimeIsBetween: (value: string, start: string, end: string) =>
    wallTime(start) <= wallTime(value) && wallTime(value) <= wallTime(end),
  punchSummaryDate: (date: string) => getYYYYMMDDFormat(date),
  /** What the date picker starts with. */
  formatDate: (value: string) => parseDate(value)?.format(value.includes(':') ? DATE_TIME : DATE) ?? value,
  getYYYYMMDDFormatByConfig: (date: string) => getYYYYMMDDFormat(date),
  getYYYYMMDDhhmmFormatByConfig: (dateTime: string) => getYYYYMMDDhhmmFormat(dateTime),
  getHHmmFormatByConfig: (time: string) => getHHmmFormat(time),
};
