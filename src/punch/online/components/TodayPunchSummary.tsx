/*
 * Draws two centred lines from one reading of usePhonePunches: the count in words, and below it
 * the time of the last punch, or the weekday while the count is zero.
 */
import { StyleSheet, View } from 'react-native';
import { formatToLocalDateTime } from '@/core/dates';
import { t } from '@/core/i18n';
import { PunchTimerService } from '@/punch/core';
import { AppText } from '@/ui/controls/text';
import { textSize, vars } from '@/ui/theme';
import { countText, usePhonePunches } from '../services/useTodayPunches';
import '../../texts';

/** How many punches this phone has made for today's shift, and the time of the latest; the weekday before the first. */
export function TodayPunchSummary() {
  const today = usePhonePunches();
  return (
    <View style={styles.summary}>
      <AppText numberOfLines={1} style={styles.count}>
        {countText(today)}
      </AppText>
      <AppText numberOfLines={1} style={styles.time}>
        {today.count > 0
          ? formatToLocalDateTime(today.last, { showDate: false, showSecond: false })
          : t(PunchTimerService.getWeek())}
      </AppText>
    </View>
  );
}

/**
 * Time and weekday share one style with a fixed line height, so the block keeps its height when
 * the first punch replaces the one by the other.
 */
const styles = StyleSheet.create({
  summary: { marginTop: 18, alignItems: 'center' },
  count: { fontSize: textSize.large, lineHeight: 22, color: vars.$quiet_text_color },
  time: {
    fontSize: 36,
    lineHeight: 52,
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
    color: vars.$title_text_color,
  },
});
