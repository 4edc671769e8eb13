/*
 * Binds the Alipay account that payouts will go to, in the person's own verified name or, where
 * the company allows it, in a relative's. One value, `relative`, switches the whole form between
 * the two: the name row, the labels, the check on the button and the name that is sent. A press on
 * the button first settles the verified name, then compares the account with the one handed over
 * in the route, and only then submits.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { heldValue } from '@/core/held';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import { accepted } from '@/core/outcome';
import type { ScreenProps } from '@/core/routes';
import { cleanName } from '@/core/validation';
import { knownVerifyStatus } from '@/esign';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { TextField } from '@/ui/forms/Field';
import { useSubmit } from '@/ui/forms/useSubmit';
import { FormButton, FormPage, KnownRow } from '@/ui/layout/FormPage';
import { showMessage } from '@/ui/overlays/message';
import { showError } from '@/ui/overlays/showError';
import { textSize, vars } from '@/ui/theme';
import { MultipleWalletService } from './MultipleWalletService';
import '../texts';

export default function MultipleBindAlipay({ navigation, route }: ScreenProps<'MultipleBindAlipay'>) {
  const status = useLatest({}, { load: (_, { tag }) => knownVerifyStatus(tag), onError: showError });
  // The button for relatives appears only once this has answered yes; while it loads or after a
  // failure the form stays with the person's own account.
  const allowsRelatives = useLatest({}, { load: (_, { tag }) => MultipleWalletService.friendSign(tag) });
  const [typed, setTyped] = useState('');
  /** Undefined while it is the person's own account. */
  const [relative, setRelative] = useState<string>();
  const { submit } = useSubmit();
  const account = cleanName(typed);
  // An empty string already means a relative, so this must not become a test for falsiness: the
  // button sets `''`, and clearing the name field would otherwise throw the form back to the own
  // account.
  const isOwn = relative === undefined;

  const bind = async () => {
    // Awaited rather than taken from `status.data`, since the button can be pressed before the
    // name has come. The own name is required even when a relative's account is bound.
    const ownName = (await status.settled())?.name;
    if (!ownName) return showMessage('error', t('mobile.module.mine.wallet.payee.noname'));
    // Only the account is compared, so the same account under another name is turned away as well.
    if (account === heldValue(route.params?.account))
      return showMessage('warning', t('mobile.module.mine.wallet.payee.same'));
    await submit(
      async () =>
        accepted(
          await MultipleWalletService.bindWalletAccount(account, isOwn ? ownName : cleanName(relative)),
        ),
      {
        unknown: t('mobile.module.mine.wallet.payee.unknown'),
        leave: () => navigation.goBack(),
      },
    );
  };

  // The label repeats the placeholder, because the placeholder disappears with the first letter
  // typed and a screen reader still needs a name for the field.
  const field = (key: string) => ({
    accessibilityLabel: t(key),
    placeholder: t(key),
    autoCorrect: false,
    autoFocus: true,
  });
  // The button opens from 6 characters of the cleaned account, and for a relative also needs 2 of
  // the cleaned name: `abcde` keeps it disabled, `abcdef` does not.
  return (
    <FormPage onBack={() => navigation.goBack()} title={t('mobile.module.mine.wallet.alipay.account1')}>
      {isOwn ? (
        <KnownRow label={t('mobile.module.mine.wallet.payee.name')} value={status.data?.name || '–'} />
      ) : (
        <TextField
          {...field('mobile.module.mine.wallet.payee.relative.name')}
          onChangeText={setRelative}
          value={relative}
        />
      )}
      <TextField
        {...field(
          isOwn
            ? 'mobile.module.mine.wallet.payee.account'
            : 'mobile.module.mine.wallet.payee.relative.account',
        )}
        autoCapitalize="none"
        keyboardType="email-address"
        onChangeText={setTyped}
        value={typed}
      />
      {allowsRelatives.data && isOwn && (
        <Button
          onPress={() => setRelative('')}
          title={t('mobile.module.mine.wallet.payee.relative')}
          variant="text"
        />
      )}
      <FormButton
        disabled={account.length <= 5 || (!isOwn && cleanName(relative).length <= 1)}
        onPress={bind}
        title={t('mobile.module.common.next')}
      />
      <View style={styles.help}>
        {['', '1', '2', '3'].map((step) => (
          <AppText key={step} style={styles.step}>
            {t(`mobile.module.mine.wallet.payee.help${step}`)}
          </AppText>
        ))}
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  help: { marginTop: 28, gap: 6 },
  step: { fontSize: textSize.small, lineHeight: 20, color: vars.$quiet_text_color },
});
