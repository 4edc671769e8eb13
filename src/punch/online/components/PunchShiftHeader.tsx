/*
 * Puts the title and times of today's shift above the strip with today's punches. Both parts fetch
 * their own data through hooks, so the header takes no props.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { textSize, vars } from '@/ui/theme';
import { useTodayShift } from '../services/useTodayShift';
import { PunchHistoryStrip } from './PunchHistoryStrip';

/** Today's shift and punches, at the top of the punch page. */
export function PunchShiftHeader() {
  // May be missing, in which case the title is empty. The times are left out when there are none,
  // and the title alone is centred.
  const shift = useTodayShift();
  return (
    <View style={styles.header}>
      <View style={styles.shift}>
        <AppText numberOfLines={1} style={styles.title}>
          {shift?.title ?? ''}
        </AppText>
        {shift?.times ? (
          <AppText adjustsFontSizeToFit numberOfLines={1} style={styles.times}>
            {shift.times}
          </AppText>
        ) : null}
      </View>
      <PunchHistoryStrip />
    </View>
  );
}

/**
 * Of the minimum height of 128 the strip takes 44, which leaves 84 for the shift. Title and times
 * need 24 + 2 + 32 = 58, so they fit without stretching the header.
 */
const styles = StyleSheet.create({
  header: { minHeight: 128, backgroundColor: vars.$G_navigationBar_homeColor333 },
  shift: { flexGrow: 1, paddingHorizontal: 18, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: textSize.title, lineHeight: 24, color: vars.$G_color_white, textAlign: 'center' },
  times: {
    marginTop: 2,
    fontSize: 24,
    lineHeight: 32,
    fontWeight: 'bold',
    fontVariant: ['tabular-nums'],
    color: vars.$G_color_mainColorLight,
    textAlign: 'center',
  },
});
