/*
 * Lists the days counted into one attendance total, with the shift and hours of each. Nothing is
 * loaded here: the days and the title come as route params, so the figures are those the totals
 * held when the row was pressed.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { AppText } from '@/ui/controls/text';
import { Card } from '@/ui/layout/Card';
import { Screen } from '@/ui/layout/Screen';
import { textSize, vars } from '@/ui/theme';
import { DayRow } from './DayRow';
import '../texts';

/** The days behind one total. */
export default function AttendanceDetail({ navigation, route }: ScreenProps<'AttendanceDetail'>) {
  // An empty name falls back to the general title just as a missing one does, and without days the
  // card is left out.
  const { attendanceDetailData: days, name } = route.params;
  return (
    <Screen onBack={navigation.goBack} title={name || t('mobile.module.mine.wallet.detail')}>
      {days.length > 0 && (
        <Card>
          {days.map(({ date, shiftName, hours }, at) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a day may count twice, and the list never changes
            <DayRow date={date} key={at}>
              <View style={styles.box}>
                <AppText style={styles.shift}>{shiftName}</AppText>
                <AppText style={styles.hours}>{hours}</AppText>
              </View>
            </DayRow>
          ))}
        </Card>
      )}
    </Screen>
  );
}

/**
 * Only the shift name may shrink, so a long one gives way and the hours keep their full width.
 */
const styles = StyleSheet.create({
  box: {
    flex: 1,
    minHeight: 40,
    paddingHorizontal: 12,
    gap: 12,
    borderRadius: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: vars.$page_ground_color,
  },
  shift: { flexShrink: 1, fontSize: textSize.body, color: vars.$title_text_color },
  hours: { fontSize: textSize.body, fontWeight: 'bold', color: vars.$title_text_color },
});
