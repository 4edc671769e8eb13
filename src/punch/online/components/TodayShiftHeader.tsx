/*
 * Draws a bar with the day and month in a disc, and the shift's name and hours beside it. The date
 * is worked out during the draw and the shift is read from mobileCheckInReducer; the component
 * keeps no state and requests nothing itself.
 */
import { StyleSheet, View } from 'react-native';
import { getDay, getMonth } from '@/core/dates';
import { t } from '@/core/i18n';
import { useRootState } from '@/core/store';
import { AppText } from '@/ui/controls/text';
import { textSize, vars } from '@/ui/theme';
import '@/punch/texts';

/** Today's date beside the shift that the older punch pages have put into the store. */
export function TodayShiftHeader() {
  const { userShift, userWorkingTime } = useRootState((all) => all.rootReducer.mobileCheckInReducer);
  return (
    <View style={styles.bar}>
      <View style={styles.disc}>
        <AppText allowFontScaling={false} style={styles.day}>
          {getDay()}
        </AppText>
        <AppText allowFontScaling={false} numberOfLines={1} style={styles.month}>
          {t(`mobile.module.common.month${getMonth()}`)}
        </AppText>
      </View>
      <View style={styles.texts}>
        <AppText allowFontScaling={false} numberOfLines={1} style={styles.shift}>
          {userShift}
        </AppText>
        <AppText allowFontScaling={false} numberOfLines={1} style={styles.time}>
          {`${t('mobile.module.clock.shifttime')} ${userWorkingTime}`}
        </AppText>
      </View>
    </View>
  );
}

/**
 * Bar and disc have fixed sizes, and the texts in them don't scale with the phone's font setting.
 * The disc's lines take 21 + 13 = 34 of 48, the shift's 23 + 2 + 19 = 44 of 70. A bigger line
 * height has to fit into these sums.
 */
const styles = StyleSheet.create({
  bar: {
    height: 70,
    paddingHorizontal: 18,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: vars.$G_color_mainColorLight,
  },
  disc: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: vars.$G_color_white,
  },
  day: {
    fontSize: textSize.heading,
    lineHeight: 21,
    fontWeight: 'bold',
    color: vars.$G_button_background_active,
  },
  month: { fontSize: 11, lineHeight: 13, color: vars.$G_button_background_active },
  texts: { flex: 1, marginStart: 14 },
  shift: { fontSize: textSize.title, lineHeight: 23, fontWeight: '600', color: vars.$G_color_white },
  time: { marginTop: 2, fontSize: textSize.small, lineHeight: 19, color: vars.$G_color_white },
});
