import { t } from '@/core/i18n';
import { AppTextInput, type AppTextInputProps } from '@/ui/inputs';
import { DividerLine } from '@/ui/text';
import '../texts';

export function EmailField(props: Pick<AppTextInputProps, 'value' | 'onChangeText' | 'editable'>) {
  return (
    <>
      <AppTextInput
        accessibilityLabel={t('mobile.module.forgetpsd.email')}
        autoCapitalize="none"
        autoComplete="email"
        autoFocus
        keyboardType="email-address"
        placeholder={t('mobile.module.login.demonstrate.emailplaceholder')}
        style={{ height: 48, marginEnd: 0, fontSize: 17 }}
        textContentType="emailAddress"
        {...props}
      />
      <DividerLine />
    </>
  );
}
