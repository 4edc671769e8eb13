/*
 * Lists the punch times of a pay period, one row a day, under a header that changes the period.
 * Two loads run in order: usePayPeriod gets the statistics, and the dates in them are the input
 * for the punch times. Their states are merged into one, which the screen uses for its content,
 * its empty text and its refresh.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import { AppText } from '@/ui/controls/text';
import { Card } from '@/ui/layout/Card';
import { Screen } from '@/ui/layout/Screen';
import { textSize, tones, vars } from '@/ui/theme';
import { fetchPunchTimeInfo } from './AttendanceStatisticsService';
import { DATE_WIDTH, DayRow } from './DayRow';
import { PeriodHeader } from './PeriodHeader';
import { getPunchTimeText, hasPunches, isException, type Punch } from './punches';
import { usePayPeriod } from './usePayPeriod';
import '../texts';

/**
 * A day with neither a time nor a state in its punches gets one cell, which grows over the full
 * width, in place of several blank ones.
 */
function PunchCells({ punches }: { punches: Punch[] }) {
  if (!hasPunches(punches)) {
    return (
      <View style={styles.cell}>
        <AppText style={styles.quiet}>{t('mobile.module.clock.nopunch')}</AppText>
      </View>
    );
  }
  // The cells start at 40% of the width and grow. Two fit on a line and a third would need 120%,
  // so a day of four punches becomes two lines of two: in and start of break, then end of break
  // and out.
  return punches.map((punch) => (
    <View key={punch.role} style={[styles.cell, isException(punch) && styles.exceptionCell]}>
      <AppText style={[styles.time, isException(punch) && styles.exception]}>
        {getPunchTimeText(punch)}
      </AppText>
    </View>
  ));
}

/** The punch times of each day of a period. */
export function PunchCardView() {
  const payPeriod = usePayPeriod();
  // The range is undefined until the statistics have arrived. After the merge an error or a wait
  // in either load counts for both, and reload repeats both, so the header and the pull to refresh
  // share it.
  const state = payPeriod.stateOf(useLatest(payPeriod.range, { load: fetchPunchTimeInfo }));
  return (
    <Screen
      empty={{ title: t('mobile.module.clock.nopunch'), text: t('mobile.module.clock.punch') }}
      header={<PeriodHeader onPress={() => payPeriod.choose(state.reload)} payPeriod={payPeriod} />}
      onRefresh={state.reload}
      state={state}
    >
      {(days) => (
        <Card
          end={
            <AppText style={styles.workDays}>
              {`${payPeriod.statistics.data?.workDays} ${t('mobile.module.common.day')}`}
            </AppText>
          }
          title={t('mobile.module.exception.uncheckindurationdesc')}
        >
          <View style={styles.headings}>
            <AppText style={[styles.quiet, styles.dateHeading]}>{t('mobile.module.exception.date')}</AppText>
            <AppText style={[styles.quiet, styles.heading]}>{t('mobile.module.clock.punchin')}</AppText>
            <AppText style={[styles.quiet, styles.heading]}>{t('mobile.module.clock.punchout')}</AppText>
          </View>
          {days.map(({ key, date, punches }) => (
            <DayRow date={date} key={key}>
              <PunchCells punches={punches} />
            </DayRow>
          ))}
        </Card>
      )}
    </Screen>
  );
}

/**
 * The date heading takes DATE_WIDTH from DayRow, and the two other headings split what remains, as
 * the cells of a two-punch day do.
 */
const styles = StyleSheet.create({
  workDays: { fontSize: textSize.title, fontWeight: 'bold', color: vars.$link_text_color },
  headings: { paddingVertical: 6, flexDirection: 'row' },
  dateHeading: { width: DATE_WIDTH },
  heading: { flex: 1, textAlign: 'center' },
  quiet: { fontSize: textSize.note, color: vars.$quiet_text_color },
  cell: {
    flexGrow: 1,
    flexBasis: '40%',
    minHeight: 36,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: vars.$page_ground_color,
  },
  exceptionCell: { backgroundColor: tones.warning.backgroundColor },
  time: { fontSize: textSize.body, color: vars.$title_text_color },
  exception: { fontWeight: 'bold', color: tones.warning.color },
});
