/*
 * Lets a person type an amount and pay it out, for whichever wallet the given way belongs to. Each
 * change of the text goes through that wallet's typing rules, and the accepted text is read anew
 * at each render as either an amount or a problem. The button starts the payout with the amount,
 * or tells the problem. While an earlier payout is in doubt, a notice offers to check on it and
 * the button is blocked.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatAmount } from '@/core/amounts';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { amountProblemText } from '@/ui/forms/amountProblemText';
import { AppTextInput } from '@/ui/forms/inputs';
import { Card } from '@/ui/layout/Card';
import { Notice } from '@/ui/layout/Notice';
import { Section } from '@/ui/layout/Section';
import { showMessage } from '@/ui/overlays/message';
import { textSize, vars } from '@/ui/theme';
import { leftToRight } from '@/ui/theme/direction';
import { allOf, readPayout, rules, typedAmount } from './amounts';
import { type PayoutWay, usePayout } from './usePayout';
import '../texts';

interface Props {
  navigation: Navigation;
  way: PayoutWay;
  labels: { account: string; amount: string; button: string };
  /**
   * Decimal text that Big can parse, since the button for the full amount computes with it.
   */
  balance: string;
  accountRow: ReactNode;
  /**
   * Blocks the payout button only; typing and the check of a doubtful payout go on working.
   */
  disabled?: boolean;
}

/** The payout form of both wallets. */
export function PayoutForm({ navigation, way, labels, balance, accountRow, disabled }: Props) {
  // The text as typed, not yet an amount. A refused change stores the old text again, so a third
  // decimal never appears in the field.
  const [typed, setTyped] = useState('');
  const { doubt, check, start } = usePayout(navigation, way);
  const wallet = way.purse.name;
  const { amount, problem } = readPayout(wallet, typed);
  // An empty or too small amount may only be unfinished, so it just keeps the button disabled.
  // Other problems leave it enabled, and a press explains them. In the payment wallet '0.05' is
  // too small and can't be pressed, '1,200' is ambiguous and brings up a message, and '0.10'
  // starts a payout of '0.1'.
  const hasReason = problem !== undefined && problem !== 'empty' && problem !== 'tooSmall';
  return (
    <>
      {doubt !== undefined && (
        <Notice
          action={{ title: t('mobile.module.mine.wallet.payout.check'), onPress: check }}
          text={t('mobile.module.mine.wallet.payout.unknown', { amount: formatAmount(doubt) })}
        />
      )}
      <Section title={labels.account}>{accountRow}</Section>
      <Card>
        <AppText style={styles.quiet}>{labels.amount}</AppText>
        <View {...leftToRight(styles.entry)}>
          <AppText style={styles.large}>¥</AppText>
          <AppTextInput
            accessibilityLabel={labels.amount}
            keyboardType="decimal-pad"
            onChangeText={(text) => setTyped(typedAmount(wallet, typed, text))}
            placeholder="0.00"
            style={[styles.large, styles.input]}
            value={typed}
          />
        </View>
        <View style={styles.available}>
          <AppText style={[styles.quiet, styles.balance]}>
            {`${t('mobile.module.mine.wallet.subTitle')} ¥${formatAmount(balance)}`}
          </AppText>
          <Button
            onPress={() => setTyped(allOf(balance))}
            title={t('mobile.module.mine.wallet.manage.balance.widthdrawBalance.fullwithdrawal')}
            variant="text"
          />
        </View>
        <Button
          disabled={disabled || doubt !== undefined || !(amount || hasReason)}
          onPress={() =>
            problem ? showMessage('error', amountProblemText(problem, rules[wallet])) : start(amount)
          }
          title={labels.button}
        />
      </Card>
      <View style={styles.notes}>
        <AppText style={styles.note}>{t('mobile.module.mine.wallet.manage.balance.note.one')}</AppText>
        <AppText style={styles.note}>{t('mobile.module.mine.wallet.manage.balance.note.two')}</AppText>
      </View>
    </>
  );
}

/**
 * The input takes the rest of the row, and its minimum width of 0 lets it shrink beside the
 * currency sign instead of pushing past the edge.
 */
const styles = StyleSheet.create({
  quiet: { fontSize: textSize.small, lineHeight: 20, color: vars.$quiet_text_color },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    borderBottomWidth: 1,
    borderColor: vars.$hairline_color,
  },
  large: { fontSize: 34, fontWeight: 'bold', color: vars.$title_text_color },
  input: { flex: 1, minWidth: 0, height: 64, textAlign: 'left' },
  available: { marginTop: 4, marginBottom: 12, flexDirection: 'row', alignItems: 'center' },
  balance: { flex: 1 },
  notes: { marginHorizontal: 32, marginTop: 14, gap: 6 },
  note: { fontSize: textSize.note, lineHeight: 19, color: vars.$quiet_text_color },
});
