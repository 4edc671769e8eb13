/*
 * Lays out a range of days as rows of seven under a row of weekday names, and leaves the content
 * of each day to the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { clampDay, type DayRange, datesOf, weekdayOf } from '@/core/dates/days';
import { WeekdayRow } from '@/ui/calendar/WeekdayRow';
import { weekOf } from '@/ui/calendar/weeks';
import { weekdayName } from '../common/dayTexts';

interface Props {
  range: DayRange;
  renderDay(date: string): ReactNode;
}

/** The weeks that a range of days touches, each day under its weekday. */
export function PeriodCalendar({ range, renderDay }: Props) {
  // Picks one day for each week: the first of the range, then each day with weekday 0. Ten days
  // from weekday 3 give the first and the fifth day, hence two weeks. A range that begins on
  // weekday 0 doesn't get its first week twice.
  const weeks = datesOf(range)
    .filter((date, at) => at === 0 || weekdayOf(date) === 0)
    .map((date) => weekOf(date));
  // Days outside the range keep an empty cell, so the others stay under their weekday.
  return (
    <View>
      <WeekdayRow names={[0, 1, 2, 3, 4, 5, 6].map(weekdayName)} />
      {weeks.map((week) => (
        <View key={week[0]} style={styles.week}>
          {week.map((date) => (
            <View key={date} style={styles.cell}>
              {clampDay(date, range) === date && renderDay(date)}
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  week: { flexDirection: 'row' },
  cell: { flex: 1 },
});
