/*
 * Turns dates and weekday numbers into translated texts. A part of the date picks a key from a
 * table, the key completes a translation path, and the longer texts are put together from the
 * shorter ones.
 */
import { getYYYYMMDDFormat } from '@/core/dates';
import { dayOfMonth, weekdayOf } from '@/core/dates/days';
import { t } from '@/core/i18n';
import '../texts';

const WEEKDAYS = ['sunday', 'monday', 'tuesday', 'wednesday', 'thurday', 'friday', 'saturday'];
const MONTHS = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec'];

/**
 * Months count from 1 and the table from 0: '2024-12-26' gives 12 - 1 = 11, 'dec'. An empty date
 * gives -1 and so undefined, which the callers turn into an empty text.
 */
const monthKey = (date: string) => MONTHS[Number(date.slice(5, 7)) - 1];

/** 0 is Sunday. */
export const weekdayName = (weekday: number) =>
  WEEKDAYS[weekday] ? t(`mobile.consts.week.${WEEKDAYS[weekday]}`) : '';

export const getWeekText = (date: string) => weekdayName(weekdayOf(date));

export const getMonthText = (date: string) =>
  monthKey(date) ? t(`mobile.consts.schedule.${monthKey(date)}`) : '';

export const getMonthName = (date: string) =>
  monthKey(date) ? t(`mobile.consts.month.${monthKey(date)}`) : '';

/** "26 Dec, Sat" */
export const dayTitle = (date: string) =>
  t('mobile.module.schedule.daytitle', {
    day: dayOfMonth(date),
    month: getMonthText(date),
    weekday: getWeekText(date),
  });

/** The date in the tenant's format, and its weekday. */
export const dateWithWeekday = (date: string) => `${getYYYYMMDDFormat(date)} ${getWeekText(date)}`;
