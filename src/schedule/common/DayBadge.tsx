/*
 * Draws a round badge with a day number over a caption, and works out which tone a type of day
 * calls for. The badge takes its tone as a prop and knows nothing of shift types itself.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { type Tone, textSize, tones } from '@/ui/theme';

export const ShiftConstants = {
  ShiftType_PEACETIME: '1',
  ShiftType_HOLIDAY: '2',
  ShiftType_FESTIVAL: '3',
};

/**
 * Any type other than '2' or '3', an empty string included, gives 'success'.
 */
export const toneOfDay = (shiftType: string): Tone =>
  [ShiftConstants.ShiftType_HOLIDAY, ShiftConstants.ShiftType_FESTIVAL].includes(shiftType)
    ? 'warning'
    : 'success';

/** A date's day above its month or weekday. */
export function DayBadge({ date, caption, tone }: { date: string; caption: string; tone: Tone }) {
  const { color, backgroundColor } = tones[tone];
  // `date` has to be YYYY-MM-DD: `slice(8)` drops the year and month, so '2024-05-06' shows '06'.
  return (
    <View style={[styles.badge, { backgroundColor }]}>
      <AppText allowFontScaling={false} style={[styles.day, { color }]}>
        {date.slice(8)}
      </AppText>
      <AppText allowFontScaling={false} numberOfLines={1} style={[styles.caption, { color }]}>
        {caption}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { width: 46, height: 46, borderRadius: 23, alignItems: 'center', justifyContent: 'center' },
  day: { fontSize: textSize.large, lineHeight: 19, fontWeight: 'bold' },
  caption: { fontSize: 11, lineHeight: 13 },
});
