/*
 * Provides the password entry that the other pages build on. `PasswordPage` collects six digits,
 * passes them to `onNext`, shows a rejection and clears the grid. `NewPasswordPage` wraps it and
 * uses `onNext` twice, keeping the first entry in its own state until the second one arrives.
 */
import { useRef, useState } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { AppText } from '@/ui/controls/text';
import { FormButton, FormPage } from '@/ui/layout/FormPage';
import { hideMessage, showMessage } from '@/ui/overlays/message';
import { showError } from '@/ui/overlays/showError';
import { withLoading } from '@/ui/overlays/waiting';
import { textSize, vars } from '@/ui/theme';
import { DIGITS, PayPasswordGrid } from './PayPasswordGrid';
import '../texts';

interface Props {
  navigation: Navigation;
  title: string;
  prompt: string;
  /** A rejection is shown. Either way the grid is empty afterwards. */
  onNext(password: string): Promise<unknown>;
}

/** Asks for a pay password once. */
export function PasswordPage({ navigation, title, prompt, onNext }: Props) {
  const [value, setValue] = useState('');
  const grid = useRef<TextInput>(null);
  // A ref changes at once, whereas state would let a second tap through before the next drawing.
  const isBusy = useRef(false);
  const next = async () => {
    // The keyboard's submit key gets here too, and the disabled button can't hold that back.
    if (value.length < DIGITS || isBusy.current) return;
    isBusy.current = true;
    hideMessage();
    // Catching here means that the lines below run after a failure as well; otherwise the page
    // would stay busy.
    await onNext(value).catch(showError);
    isBusy.current = false;
    setValue('');
    // `onNext` may have opened another page, and focusing a covered grid would bring up the
    // keyboard over it.
    if (navigation.isFocused()) grid.current?.focus();
  };
  return (
    <FormPage onBack={() => navigation.goBack()} title={title}>
      <AppText accessibilityLiveRegion="polite" style={styles.prompt}>
        {prompt}
      </AppText>
      <PayPasswordGrid autoFocus onChange={setValue} onSubmit={next} ref={grid} value={value} />
      <FormButton disabled={value.length < DIGITS} onPress={next} title={t('mobile.module.common.next')} />
    </FormPage>
  );
}

export const tellMismatch = () =>
  showMessage('error', t('mobile.module.mine.wallet.manage.firstSetWidthdrawalPwd.confirmpwderror'));

interface NewProps extends Pick<Props, 'navigation' | 'title'> {
  /** The second entry is taken by another page. */
  isFirstOnly?: boolean;
  save(password: string): Promise<unknown>;
}

/** Asks for a new one twice. After a mismatch or a failure it starts over. */
export function NewPasswordPage({ isFirstOnly, save, ...page }: NewProps) {
  const [first, setFirst] = useState('');
  const take = async (password: string) => {
    if (isFirstOnly) return save(password);
    // Storing the first entry switches the prompt, while `PasswordPage` empties the grid for the
    // second.
    if (!first) return setFirst(password);
    try {
      // The `await` keeps `finally` from clearing `first` while the save is still running. With
      // 123456 and then 123465 the mismatch is told, `first` becomes empty and the prompt asks for
      // a new password again.
      return password === first ? await withLoading(() => save(password)) : tellMismatch();
    } finally {
      setFirst('');
    }
  };
  const prompt = t(
    `mobile.module.mine.wallet.manage.firstSetWidthdrawalPwd.${first ? 'subAgainTitle' : 'subTitle'}`,
  );
  return <PasswordPage {...page} onNext={take} prompt={prompt} />;
}

const styles = StyleSheet.create({
  prompt: {
    marginTop: 12,
    marginBottom: 24,
    fontSize: textSize.large,
    lineHeight: 24,
    textAlign: 'center',
    color: vars.$quiet_text_color,
  },
});
