/*
 * Works out which items the date strip offers and which days the preview should ask for. The month
 * and day views share the chosen month, so choosing April in one makes the other list April's
 * days. The week view keeps its own choice and takes its weeks from the back end. Choices survive
 * a change of view because all of them are held here.
 */
import { useState } from 'react';
import { getNowFormatDate } from '@/core/dates';
import { type DayRange, datesOf, dayOfMonth, monthOf, rangeOfMonth, sameDayIn } from '@/core/dates/days';
import { useLatest } from '@/core/latest';
import { addMonths, monthTitle } from '@/ui/calendar/weeks';
import { dayItem, type StripItem } from '../common/DateStrip';
import { getMonthText } from '../common/dayTexts';
import { getWeeks, type PreviewView } from './previews';

/**
 * Counted to each side of the present month, which gives 2 * 6 + 1 = 13 items, from six months
 * back to six ahead.
 */
const MONTHS_AROUND = 6;

const monthItems = (present: string) =>
  Array.from({ length: 2 * MONTHS_AROUND + 1 }, (_, at): StripItem => {
    const key = addMonths(present, at - MONTHS_AROUND);
    return {
      key,
      above: key.slice(0, 4),
      title: getMonthText(key),
      label: monthTitle(key),
      isPresent: key === present,
    };
  });

/**
 * The set merges equal month texts, so a week within one month names it once, and a week across
 * two months names both.
 */
const weekItem = ({ startDate, endDate, isCurrent }: DayRange & { isCurrent: boolean }): StripItem => ({
  key: startDate,
  above: [...new Set([startDate, endDate].map(getMonthText))].join('-'),
  title: `${dayOfMonth(startDate)}-${dayOfMonth(endDate)}`,
  isPresent: isCurrent,
});

/** The strip of a view, and the days that are picked in it; none while no week is known. */
export function usePreviewRange(view: PreviewView) {
  const today = getNowFormatDate();
  const [month, setMonth] = useState(monthOf(today));
  const [weekStart, setWeekStart] = useState<string>();
  const [pickedDay, setDay] = useState('');
  // Called in every view, because hooks must run in the same order on each render; only the key
  // changes with the view.
  const weeks = useLatest(view === 'week' ? null : undefined, { load: (_, { tag }) => getWeeks(tag) });

  if (view === 'month') {
    const strip = { items: monthItems(monthOf(today)), selected: month, onSelect: setMonth, perScreen: 5 };
    return { strip, range: rangeOfMonth(month), weeks };
  }
  if (view === 'day') {
    // A picked day counts only within the chosen month. After a change of month, the day matching
    // today's takes over, such as 15 April when today is 15 March.
    const day = monthOf(pickedDay) === month ? pickedDay : sameDayIn(month, today);
    const items = datesOf(rangeOfMonth(month)).map((date) => dayItem(date, today));
    const strip = { items, selected: day, onSelect: setDay, perScreen: 7 };
    return { strip, range: { startDate: day, endDate: day }, weeks };
  }
  // Until a week is picked, the one marked current is used. If none matches, the range is
  // undefined and callers must cope with that.
  const week = weeks.data?.find((one) => (weekStart ? one.startDate === weekStart : one.isCurrent));
  const items = (weeks.data ?? []).map(weekItem);
  const strip = { items, selected: week?.startDate, onSelect: setWeekStart, perScreen: 5 };
  return { strip, range: week && { startDate: week.startDate, endDate: week.endDate }, weeks };
}
