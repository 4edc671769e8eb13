/*
 * A text field preset for e-mail addresses, whose value and changes belong to the parent.
 */
import { t } from '@/core/i18n';
import { TextField } from '@/ui/forms/Field';
import type { AppTextInputProps } from '@/ui/forms/inputs';
import '../texts';

export function EmailField(props: Pick<AppTextInputProps, 'value' | 'onChangeText' | 'editable'>) {
  // The props are spread last, but their type admits just three, so the presets stay as set.
  return (
    <TextField
      accessibilityLabel={t('mobile.module.forgetpsd.email')}
      autoCapitalize="none"
      autoComplete="email"
      autoFocus
      keyboardType="email-address"
      placeholder={t('mobile.module.login.demonstrate.emailplaceholder')}
      textContentType="emailAddress"
      {...props}
    />
  );
}
