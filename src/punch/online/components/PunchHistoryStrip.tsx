/*
 * Draws one line with the text for today's punch count and, once there is at least one punch, the
 * time of the last. The data comes from useTodayPunches, and the tenant's setting decides whether
 * the line has any content.
 */
import { StyleSheet, View } from 'react-native';
import { formatToLocalDateTime } from '@/core/dates';
import { PunchConfig } from '@/punch/core';
import { AppText } from '@/ui/controls/text';
import { textSize } from '@/ui/theme';
import { countText, useTodayPunches } from '../services/useTodayPunches';

/** Today's punches in one line, where the tenant wants them counted. */
export function PunchHistoryStrip() {
  // Read before the setting is checked, since React needs its hooks to run in the same order on
  // every render.
  const today = useTodayPunches();
  // With counting turned off an empty strip remains, so the 44 points stay taken and what
  // surrounds the strip doesn't move.
  if (!PunchConfig.showRecordNumConfigEnable()) return <View style={styles.strip} />;
  return (
    <View accessibilityLiveRegion="polite" style={styles.strip}>
      <AppText numberOfLines={1} style={styles.count}>
        {countText(today)}
      </AppText>
      {today.count > 0 && (
        <AppText numberOfLines={1} style={styles.time}>
          {formatToLocalDateTime(today.last, { showDate: false })}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    alignSelf: 'stretch',
    height: 44,
    paddingHorizontal: 18,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  count: { flexShrink: 1, fontSize: textSize.small, color: 'rgba(255, 255, 255, 0.82)' },
  time: {
    marginStart: 12,
    fontSize: textSize.small,
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
    color: 'rgba(255, 255, 255, 0.82)',
  },
});
