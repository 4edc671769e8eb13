/*
 * Asks for the pay password in a dialog and answers the caller with the six digits.
 * `askPayPassword` presents the dialog, and the digits pass from the grid through `PasswordEntry`
 * to `pwdFinish`, which is the answer itself. No confirm button is needed, since the last digit
 * completes the entry.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatAmount } from '@/core/amounts';
import { t } from '@/core/i18n';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { ModalBox } from '@/ui/overlays/ModalBox';
import { present } from '@/ui/overlays/present';
import { panelStyle, textSize, vars } from '@/ui/theme';
import { DIGITS, PayPasswordGrid } from './PayPasswordGrid';
import '../texts';

/**
 * What the dialog shows above the grid, so that the person sees the sum and its destination before
 * typing. Without it only the title and the grid appear.
 */
interface Payout {
  amount: string;
  account: string;
}

interface Props {
  payout?: Payout;
  /**
   * Gets a text of exactly `DIGITS` characters, never a shorter one.
   */
  pwdFinish(password: string): void;
  onCancel(): void;
}

/** Keeps its digits within the dialog, which gets what lies outside of it one drawing late. */
function PasswordEntry({ pwdFinish }: Pick<Props, 'pwdFinish'>) {
  const [value, setValue] = useState('');
  // Up to five digits are kept in state to be drawn. The sixth goes straight to `pwdFinish`: after
  // 12345, typing 6 hands over 123456 and leaves the state at 12345.
  return (
    <PayPasswordGrid
      autoFocus
      onChange={(text) => (text.length === DIGITS ? pwdFinish(text) : setValue(text))}
      value={value}
    />
  );
}

function WithdrawPwdModal({ payout, pwdFinish, onCancel }: Props) {
  const title = t('mobile.module.mine.wallet.widget.widthdraw.title');
  // Dismissing the box and pressing the cancel button both end in `onCancel`, so neither hands
  // over a partly typed password.
  return (
    <ModalBox animationDuration={0} label={title} onDismiss={onCancel} visible>
      <View style={styles.panel}>
        <AppText accessibilityRole="header" style={styles.title}>
          {title}
        </AppText>
        {payout && (
          <View>
            <AppText style={styles.amount}>{`¥${formatAmount(payout.amount)}`}</AppText>
            <AppText style={styles.account}>{payout.account}</AppText>
          </View>
        )}
        <PasswordEntry pwdFinish={pwdFinish} />
        <Button onPress={onCancel} title={t('mobile.module.common.cancel')} variant="secondary" />
      </View>
    </ModalBox>
  );
}

/** Closes with the sixth digit, so that it answers only once. */
export const askPayPassword = (payout?: Payout) =>
  present<string>((answer, cancel) => (
    <WithdrawPwdModal onCancel={cancel} payout={payout} pwdFinish={answer} />
  ));

const styles = StyleSheet.create({
  panel: { ...panelStyle, padding: 20, gap: 18 },
  title: {
    fontSize: textSize.heading,
    lineHeight: 25,
    fontWeight: 'bold',
    textAlign: 'center',
    color: vars.$title_text_color,
  },
  amount: {
    fontSize: 34,
    lineHeight: 42,
    fontWeight: 'bold',
    textAlign: 'center',
    color: vars.$title_text_color,
  },
  account: { fontSize: textSize.body, lineHeight: 22, textAlign: 'center', color: vars.$quiet_text_color },
});
