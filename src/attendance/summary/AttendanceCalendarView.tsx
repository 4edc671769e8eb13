/*
 * Draws a pay period as a calendar with coloured dots, and the events of the selected day below
 * it. The marks come from the parent, while the selected day is kept here and passed on to
 * DayEvents. The dots, the spoken labels and the key under the grid are all built from legend, so
 * they stay in step.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getNowFormatDate } from '@/core/dates';
import { clampDay, type DayRange, dayOfMonth } from '@/core/dates/days';
import { t } from '@/core/i18n';
import { getMonthText, PeriodCalendar } from '@/schedule';
import { CalendarDay } from '@/ui/calendar/CalendarDay';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Card } from '@/ui/layout/Card';
import { textSize, vars } from '@/ui/theme';
import type { CalendarMark } from './AttendanceStatisticsService';
import { DayEvents } from './DayEvents';
import '../texts';

/**
 * The const assertion keeps each flag a literal name, which lets it index a CalendarMark.
 */
const legend = [
  { flag: 'hasException', color: '#FF9933', title: 'mobile.module.exception.abnormal' },
  { flag: 'hasLeave', color: '#0BADF7', title: 'mobile.module.home.chart.tag.leave' },
] as const;

interface Props {
  range: DayRange;
  marks: CalendarMark[];
  /** The selected day is loaded again whenever it goes up. */
  refreshes: number;
}

export function AttendanceCalendarView({ range, marks, refreshes }: Props) {
  const today = getNowFormatDate();
  // clampDay returns today unchanged only when it lies in the range. For a range of 1 to 31 March
  // seen on 4 April, the first of March is selected. This runs on mounting only, so another range
  // needs a new instance.
  const [selected, setSelected] = useState(clampDay(today, range) === today ? today : range.startDate);

  // Marks are found by comparing dates as text, and a day without one simply has no dots. The
  // month is named on the first day of the range and on each first of a month, so 26 March to 25
  // April shows both names. Other days keep an empty line of the same height, which holds the
  // cells level.
  function renderDay(date: string) {
    const mark = marks.find((one) => one.date === date);
    const events = legend.filter(({ flag }) => mark?.[flag]);
    return (
      <Touchable
        accessibilityLabel={[date, ...events.map(({ title }) => t(title))].join(', ')}
        aria-selected={date === selected}
        onPress={() => setSelected(date)}
        style={styles.day}
      >
        <AppText allowFontScaling={false} numberOfLines={1} style={styles.month}>
          {date === range.startDate || dayOfMonth(date) === 1 ? getMonthText(date) : ''}
        </AppText>
        <CalendarDay
          date={date}
          isSelected={date === selected}
          isToday={date === today}
          mark={{ dots: events.map(({ color }) => color) }}
        />
      </Touchable>
    );
  }

  return (
    <>
      <Card style={styles.calendar}>
        <PeriodCalendar range={range} renderDay={renderDay} />
        <View style={styles.legend}>
          {legend.map(({ color, title }) => (
            <View key={title} style={styles.entry}>
              <View style={[styles.dot, { backgroundColor: color }]} />
              <AppText style={styles.name}>{t(title)}</AppText>
            </View>
          ))}
        </View>
      </Card>
      <DayEvents date={selected} refreshes={refreshes} />
    </>
  );
}

const styles = StyleSheet.create({
  calendar: { padding: 8 },
  day: { alignItems: 'center' },
  month: { height: 12, fontSize: 10, lineHeight: 12, color: vars.$quiet_text_color },
  legend: { padding: 8, gap: 16, flexDirection: 'row', justifyContent: 'flex-end' },
  entry: { gap: 6, flexDirection: 'row', alignItems: 'center' },
  dot: { width: 8, height: 8, borderRadius: 4 },
  name: { fontSize: textSize.caption, color: vars.$quiet_text_color },
});
