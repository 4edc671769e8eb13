// biome-ignore-all lint/suspicious/noArrayIndexKey: these lists have no ids, and never change their order
import { StyleSheet, View } from 'react-native';
import { getYYYYMMDDFormat } from '@/core/dates';
import { t } from '@/core/i18n';
import { StackedProgressBarSlim } from '@/ui/controls/progress';
import { AppText, DividerLine } from '@/ui/controls/text';
import { ListRow } from '@/ui/lists/ListRow';
import { textSize, vars } from '@/ui/theme';
import type { Credit, CreditPeriod } from '../services/credits';
import '../texts';

/**
 * Joins label, amount and unit through one translated pattern, so each language can put them in
 * its own order. The amount is already text and goes in as it stands; nothing is rounded or
 * converted here.
 */
const figure = (label: string, amount: string, isInDays: boolean) =>
  t('mobile.leave.figure', {
    label: t(label),
    amount,
    unit: t(isInDays ? 'mobile.module.common.day' : 'mobile.module.common.hour'),
  });

const BALANCE = 'mobile.module.leavelimit.balance';

interface RowProps {
  credit: Credit;
  /**
   * The line is drawn above the row, so the caller passes false for the first one.
   */
  hasLine: boolean;
  onPress(): void;
}

/**
 * One credit as a row of the list, with its balance and the amount still being approved. It can be
 * pressed only if it has periods, because the detail list would otherwise open blank.
 */
export function LeaveCreditsRow({ credit, hasLine, onPress }: RowProps) {
  const { name, remain, approving, isInDays, periods } = credit;
  // Both figures take their unit from the same credit, so they can be read against each other.
  const figures = [
    figure(BALANCE, remain, isInDays),
    figure('mobile.module.common.approving', approving, isInDays),
  ];
  return (
    <>
      {hasLine && <DividerLine style={styles.line} />}
      <ListRow
        onPress={periods.length > 0 ? onPress : undefined}
        subtitle={figures.join(' · ')}
        title={name}
      />
    </>
  );
}

/**
 * The periods of one credit, each with its figures, a bar and its first and last day. The unit is
 * read from each period and not from the credit, so it may change from one entry to the next. The
 * share goes to the bar as it is and isn't worked out from the two amounts, which are texts. An
 * empty list draws nothing.
 */
export const LeaveCreditsDetailList = ({ periods }: { periods: CreditPeriod[] }) =>
  periods.map(({ title, remain, total, isInDays, share, from, until }, at) => (
    <View key={at}>
      {at > 0 && <DividerLine style={styles.line} />}
      <View style={styles.period}>
        <AppText style={styles.title}>{title}</AppText>
        <AppText style={styles.figures}>
          {`${figure(BALANCE, remain, isInDays)} / ${figure('mobile.module.leavelimit.total', total, isInDays)}`}
        </AppText>
        <StackedProgressBarSlim spacing={0} widthSecond={share} />
        <View style={styles.dates}>
          <AppText style={styles.date}>{getYYYYMMDDFormat(from)}</AppText>
          <AppText style={styles.date}>{getYYYYMMDDFormat(until)}</AppText>
        </View>
      </View>
    </View>
  ));

/**
 * The line starts 16 in, the same as the padding of a period, so it begins level with the text.
 * Change the two together.
 */
const styles = StyleSheet.create({
  line: { marginStart: 16 },
  period: { padding: 16, gap: 8 },
  title: { fontSize: textSize.large, fontWeight: 'bold', color: vars.$title_text_color },
  figures: { fontSize: textSize.small, color: vars.$main_text_color },
  dates: { flexDirection: 'row', justifyContent: 'space-between' },
  date: { fontSize: textSize.note, color: vars.$quiet_text_color },
});
