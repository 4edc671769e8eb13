/*
 * Collects a phone number and its code for a login that cannot go on without them, then hands over
 * to the NewPWD screen. The user name comes from the route and is only displayed, while
 * AccountCodeInput delivers the number, area code and code. The from mark matters if the code is
 * refused later: NewPassword then replaces itself with VerifyPhone instead of going back.
 */
import { hold } from '@/core/held';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { FormPage, Heading, KnownRow } from '@/ui/layout/FormPage';
import { AccountCodeInput } from '@/verify';
import '../texts';

/** A login waits for a phone number and for a new password: the number comes first, and proves who chooses it. */
export default function BindPhoneWithName({ navigation, route }: ScreenProps<'BindPhoneWithName'>) {
  const { userName } = route.params;
  return (
    <FormPage onBack={() => navigation.goBack()} title={t('mobile.module.forgetpsd.bindphone')}>
      <Heading>{t('mobile.module.forgetpsd.inputbindphone')}</Heading>
      <KnownRow label={t('mobile.module.login.username')} value={userName} />
      <AccountCodeInput
        loginName={userName}
        navigation={navigation}
        onAdded={({ value: phoneNumber, areaCode, code }) =>
          navigation.navigate('NewPWD', {
            userName,
            phoneNumber,
            areaCode,
            code: hold(code),
            from: 'BindPhoneWithName',
          })
        }
        title={t('mobile.module.common.next')}
        type="phone"
      />
    </FormPage>
  );
}
