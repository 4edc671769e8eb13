/*
 * Draws one month of a schedule period as a calendar whose cells carry the day's totals. The
 * parent renders it once per month and passes the whole period each time, so the month is cut to
 * the period here. PeriodCalendar calls back for each date it draws, and the matching day, if
 * there is one, supplies the labels and the tap.
 */
import { StyleSheet, View } from 'react-native';
import { clampDay, dayOfMonth, rangeOfMonth } from '@/core/dates/days';
import { t } from '@/core/i18n';
import { monthTitle } from '@/ui/calendar/weeks';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { textSize, tones, vars } from '@/ui/theme';
import { dateWithWeekday } from '../common/dayTexts';
import type { ScheduleDay, SchedulePeriod } from './approvals';
import { PeriodCalendar } from './PeriodCalendar';
import { totalsTexts } from './totalsTexts';
import '../texts';

/**
 * Matched to labels by position: totalsTexts gives people, hours and shifts in that order, and the
 * mark for a changed day comes fourth. Reordering the texts moves the colours.
 */
const labelTones = [tones.success, tones.info, tones.neutral, tones.warning];

interface Props {
  month: string;
  period: SchedulePeriod;
  onSelect(day: ScheduleDay): void;
}

export function ShopScheduleMonthGrid({ month, period, onSelect }: Props) {
  const { startDate, endDate } = rangeOfMonth(month);

  function renderDay(date: string) {
    // The list holds only days with somebody scheduled, so a date without an entry is normal: it
    // shows its bare number and cannot be pressed.
    const day = period.list.find((one) => one.date === date);
    const labels = day ? totalsTexts(day) : [];
    // The push alters only this cell's labels, since totalsTexts builds a new array on each call.
    if (day?.isChanged) labels.push(t('mobile.module.approveschedule.item.classchanged'));
    return (
      <Touchable
        accessibilityLabel={[dateWithWeekday(date), ...labels].join(', ')}
        disabled={!day}
        onPress={() => day && onSelect(day)}
        style={styles.day}
      >
        <AppText style={[styles.number, !day && styles.idle]}>{dayOfMonth(date)}</AppText>
        {labels.map((label, at) => (
          <AppText
            allowFontScaling={false}
            key={label}
            numberOfLines={1}
            style={[styles.label, labelTones[at]]}
          >
            {label}
          </AppText>
        ))}
      </Touchable>
    );
  }

  // Clamping keeps out dates beyond the period: for 28 March to 3 April, the March grid covers 28
  // to 31 and the April grid 1 to 3.
  return (
    <View style={styles.month}>
      <AppText accessibilityRole="header" style={styles.title}>
        {monthTitle(month)}
      </AppText>
      <PeriodCalendar
        range={{ startDate: clampDay(startDate, period), endDate: clampDay(endDate, period) }}
        renderDay={renderDay}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  month: { paddingHorizontal: 8 },
  title: {
    paddingTop: 16,
    paddingBottom: 6,
    fontSize: textSize.title,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  day: { minHeight: 88, padding: 2, paddingBottom: 8, gap: 2 },
  number: { fontSize: textSize.large, lineHeight: 24, fontWeight: '600', textAlign: 'center' },
  idle: { fontWeight: 'normal', color: vars.$G_color_mainAlertTextColor },
  label: { borderRadius: 4, overflow: 'hidden', fontSize: 10, lineHeight: 16, textAlign: 'center' },
});
