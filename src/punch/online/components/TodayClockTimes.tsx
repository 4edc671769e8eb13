/*
 * Lays out today's clock times from the store as a row of labelled cells: two, or four when the
 * schedule has both startTime1 and endTime1. The order of the array carries the meaning, since
 * even places are labelled in and odd ones out. What useClockInfo returns only decides how an
 * empty cell looks.
 */
import { StyleSheet, View } from 'react-native';
import { formatToLocalDateTime } from '@/core/dates';
import { t } from '@/core/i18n';
import { useRootState } from '@/core/store';
import { PunchTimerService } from '@/punch/core';
import { AppText } from '@/ui/controls/text';
import { textSize, vars } from '@/ui/theme';
import { useClockInfo } from '../services/checkIn';
import '../../texts';

/** When the person has clocked in and out today, as far as the back end knows; the latest time stands out. */
export function TodayClockTimes() {
  const isKnown = useClockInfo();
  const { userClockInfo: info } = useRootState((all) => all.rootReducer.mobileCheckInReducer);
  const { startTime1, endTime1 } = PunchTimerService.getScheduleData() ?? {};
  // Adds a whole pair or nothing, which keeps the in and out labels right.
  const aroundBreak = startTime1 && endTime1 ? [info.ClockInTime1, info.ClockOutTime1] : [];
  const times = [info.ClockInTime, ...aroundBreak, info.ClockOutTime];
  // Goes by place and doesn't compare times: with the first three of four filled it is 2, and with
  // none it is -1, which matches no cell.
  const latest = times.map(Boolean).lastIndexOf(true);
  return (
    <View style={styles.row}>
      {times.map((time, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: each has its place in the day
        <View accessible key={index} style={styles.time}>
          <AppText numberOfLines={1} style={styles.label}>
            {t(`mobile.module.clock.today.${index % 2 === 0 ? 'in' : 'out'}`)}
          </AppText>
          <AppText
            numberOfLines={1}
            style={[styles.text, Boolean(time) && styles.done, index === latest && styles.latest]}
          >
            {time ? formatToLocalDateTime(time, { showDate: false, showSecond: false }) : isKnown ? '–' : '…'}
          </AppText>
        </View>
      ))}
    </View>
  );
}

/**
 * text, done and latest each set a colour and are applied in that order, so the last one wins.
 */
const styles = StyleSheet.create({
  row: { marginTop: 4, flexDirection: 'row', alignSelf: 'center', gap: 8 },
  time: {
    minWidth: 76,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
    alignItems: 'center',
    backgroundColor: vars.$quiet_color,
  },
  label: { fontSize: textSize.caption, lineHeight: 16, color: vars.$quiet_text_color },
  text: { fontSize: textSize.small, lineHeight: 20, color: vars.$quiet_text_color },
  done: { fontWeight: '600', fontVariant: ['tabular-nums'], color: vars.$title_text_color },
  latest: { color: vars.$link_text_color },
});
