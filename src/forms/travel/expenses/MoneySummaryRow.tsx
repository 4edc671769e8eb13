/*
 * Lays out a title beside amounts in several currencies. Each amount becomes one text through
 * moneyText, and the same texts feed both the visible column and the label that a screen reader
 * speaks.
 */
import { StyleSheet, View } from 'react-native';
import { formatAmount } from '@/core/amounts';
import { AppText } from '@/ui/controls/text';
import { ROW_INSET } from '@/ui/forms/rowStyles';
import { textSize, vars } from '@/ui/theme';
import { textEnd } from '@/ui/theme/platform';

export interface MoneyAmount {
  amount: string;
  currency: string;
}

/**
 * An empty amount is shown as zero, and trim drops the blank that an empty currency would leave.
 */
export const moneyText = ({ amount, currency }: MoneyAmount) =>
  `${formatAmount(amount || 0)} ${currency}`.trim();

/** Amounts one below the other, joined by plus signs. */
export function MoneySummaryRow({ title, amounts }: { title: string; amounts: readonly MoneyAmount[] }) {
  // With no amounts, a zero without a currency keeps the row from being blank.
  const lines = amounts.length > 0 ? amounts.map(moneyText) : [formatAmount(0)];
  return (
    <View accessibilityLabel={`${title}, ${lines.join(' + ')}`} accessible style={styles.row}>
      <AppText style={styles.title}>{title}</AppText>
      <AppText style={styles.amounts}>{lines.join('\n+ ')}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 13, paddingHorizontal: ROW_INSET, flexDirection: 'row', gap: 16 },
  title: { maxWidth: '50%', fontSize: textSize.large, lineHeight: 24, color: vars.$title_text_color },
  amounts: {
    flex: 1,
    fontSize: textSize.large,
    lineHeight: 24,
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
    textAlign: textEnd,
    color: vars.$title_text_color,
  },
});
