/*
 * Shows an input for an e-mail address that takes the focus at once, while its parent keeps the
 * text. The parent can set three props; keyboard, autofill and capitals are settled here.
 */
import { t } from '@/core/i18n';
import { Field } from '@/ui/Field';
import { AppTextInput, type AppTextInputProps } from '@/ui/inputs';
import '../texts';

export function EmailField(props: Pick<AppTextInputProps, 'value' | 'onChangeText' | 'editable'>) {
  return (
    <Field>
      <AppTextInput
        accessibilityLabel={t('mobile.module.forgetpsd.email')}
        autoCapitalize="none"
        autoComplete="email"
        autoFocus
        keyboardType="email-address"
        placeholder={t('mobile.module.login.demonstrate.emailplaceholder')}
        style={{ flex: 1, minWidth: 0, marginEnd: 0, fontSize: 17 }}
        textContentType="emailAddress"
        {...props}
      />
    </Field>
  );
}
