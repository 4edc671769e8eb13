import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { clampDay, type DayRange, datesOf, weekdayOf } from '@/core/dates/days';
import { weekOf } from '@/ui/calendar/weeks';
import { AppText } from '@/ui/controls/text';
import { textSize, vars } from '@/ui/theme';
import { weekdayName } from '../common/dayTexts';

interface Props {
  range: DayRange;
  renderDay(date: string): ReactNode;
}

/** The weeks that a range of days touches, each day under its weekday. */
export function PeriodCalendar({ range, renderDay }: Props) {
  const weeks = datesOf(range)
    .filter((date, at) => at === 0 || weekdayOf(date) === 0)
    .map((date) => weekOf(date));
  return (
    <View>
      <View style={styles.week}>
        {[0, 1, 2, 3, 4, 5, 6].map((weekday) => (
          <AppText key={weekday} numberOfLines={1} style={styles.weekday}>
            {weekdayName(weekday)}
          </AppText>
        ))}
      </View>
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
  weekday: {
    flex: 1,
    paddingVertical: 6,
    fontSize: textSize.note,
    color: vars.$quiet_text_color,
    textAlign: 'center',
  },
  cell: { flex: 1 },
});
