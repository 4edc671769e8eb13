/*
 * Shows how much of the overtime limit is used, as two figures and a stacked bar, or a notice in
 * their place once the limit is passed. Approved and pending hours are added as decimals, and that
 * total decides between notice and card and sets one of the two bar widths.
 */
import { StyleSheet, View } from 'react-native';
import { sum, toPlain } from '@/core/decimal';
import { t } from '@/core/i18n';
import { vornelKey } from '@/forms/common/kinds/formFields';
import { StackedProgressBarSlim } from '@/ui/controls/progress';
import { AppText } from '@/ui/controls/text';
import { joinWords } from '@/ui/forms/joinWords';
import { Card } from '@/ui/layout/Card';
import { Notice } from '@/ui/layout/Notice';
import { textSize, tones, vars } from '@/ui/theme';
import type { Amount } from '../services/replies';
import '../texts';

/**
 * The order matters: `amount.period` is an index into this list, so 1 gives the quarter. An index
 * outside it falls back to the first entry.
 */
const periods = [
  'mobile.module.overtime.overtimeamountattendance',
  'mobile.module.overtime.overtimeamountquarter',
  'mobile.module.overtime.overtimeamountyear',
  'mobile.module.overtime.overtimeamountspecified',
  'mobile.module.overtime.overtimeamountweek',
] as const;

const word = (key: string) => t(vornelKey(key));

/**
 * Hours that are not known appear as a dash, which keeps them apart from a real 0.
 */
function Figure({ hours, caption, isLast }: { hours?: string; caption: string; isLast?: boolean }) {
  return (
    <View style={isLast && styles.last}>
      <AppText style={styles.figure}>{hours === undefined ? '–' : toPlain(hours)}</AppText>
      <AppText style={styles.caption}>{caption}</AppText>
    </View>
  );
}

/** Approved and pending hours against the safe limit. Without an amount it only keeps its place. */
export function OvertimeAmountPanel({ amount }: { amount?: Amount }) {
  // Without an amount, `approved` and `limit` stay undefined and appear as dashes, while the
  // pending "0" hides the line below the bar.
  const { period = 0, approved, applying = '0', limit } = amount ?? {};
  const total = sum([approved, applying]);
  // Only a total above the limit counts: with a limit of 46, 40 approved and 6 pending still give
  // the card, 40 and 6.5 give the notice.
  if (limit !== undefined && total.gt(limit)) {
    const text = joinWords(
      word('mobile.module.overtime.overtimeapplyinfof'),
      word('mobile.module.overtime.overtimeapplyinfos'),
    );
    return <Notice text={text} />;
  }
  // With a limit of 40, 20 approved and 10 pending, the widths are 0.75 for the total and 0.5 for
  // the approved part. A missing limit makes the division NaN, which becomes 0.
  const share = (hours: unknown) => Number(hours) / Number(limit) || 0;
  const pending = joinWords(
    t('mobile.module.overtime.overtimehasapply'),
    `${toPlain(applying)}${t('mobile.module.overtime.overtimeapplyunit')}`,
  );
  return (
    <Card title={word(periods[period] ?? periods[0])}>
      <View style={styles.figures}>
        <Figure caption={word('mobile.module.overtime.overtimehasdo')} hours={approved} />
        <Figure caption={word('mobile.module.overtime.overtimesafelimit')} hours={limit} isLast />
      </View>
      <StackedProgressBarSlim
        colorSecond={vars.$G_color_warnColor}
        colorThird={vars.$G_color_mainColorLight}
        height={8}
        spacing={0}
        widthSecond={share(total)}
        widthThird={share(approved)}
      />
      {Number(applying) > 0 && <AppText style={styles.pending}>{pending}</AppText>}
    </Card>
  );
}

const styles = StyleSheet.create({
  figures: { marginBottom: 10, flexDirection: 'row', justifyContent: 'space-between' },
  last: { alignItems: 'flex-end' },
  figure: { fontSize: 22, lineHeight: 28, fontWeight: 'bold', color: vars.$title_text_color },
  caption: { fontSize: textSize.note, lineHeight: 18, color: vars.$quiet_text_color },
  pending: { marginTop: 8, fontSize: textSize.note, lineHeight: 18, color: tones.warning.color },
});
