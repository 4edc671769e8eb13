/*
 * Lays out one day as a row: a date column of fixed width, and the rest for the content, which
 * wraps when it is too wide.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateUtils } from '@/core/dates';
import { getWeekText } from '@/schedule';
import { AppText } from '@/ui/controls/text';
import { textSize, vars } from '@/ui/theme';

/**
 * Exported so that a table heading can take the same width and stay in line with the dates.
 */
export const DATE_WIDTH = 96;

/** A date with its weekday, and beside it what the day holds. */
export function DayRow({ date, children }: { date: string; children: ReactNode }) {
  // Being accessible as a whole, the row is one element to a screen reader, so the date is read
  // together with its content.
  return (
    <View accessible style={styles.row}>
      <View style={styles.day}>
        <AppText style={styles.date}>{DateUtils.punchSummaryDate(date)}</AppText>
        <AppText style={styles.weekday}>{getWeekText(date)}</AppText>
      </View>
      <View style={styles.content}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 5, flexDirection: 'row', alignItems: 'center' },
  day: { width: DATE_WIDTH, alignItems: 'flex-start' },
  date: { fontSize: textSize.small, lineHeight: 19, color: vars.$title_text_color },
  weekday: { fontSize: textSize.caption, lineHeight: 16, color: vars.$quiet_text_color },
  content: { flex: 1, gap: 4, flexDirection: 'row', flexWrap: 'wrap' },
});
