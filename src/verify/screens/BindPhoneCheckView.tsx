/*
 * Leaves the work of adding and proving the phone to `AccountCodeInput` and waits for its
 * `onAdded`. The number and area code then go to the callback from the route, if there is one.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { FormPage, Heading } from '@/ui/layout/FormPage';
import { showMessage } from '@/ui/overlays/message';
import { AccountCodeInput, type Added } from '../components/AccountCodeInput';
import '../texts';

/** The second proof for an account without a phone: one is bound to it first. */
export default function BindPhoneCheckView({ navigation, route }: ScreenProps<'BindPhoneCheckView'>) {
  const { LoginName, VerificationViewBack } = route.params;
  // The screen closes before the callback runs, so whatever the callback opens starts from the
  // screen beneath and isn't closed by this `goBack`.
  const goOn = ({ value, areaCode }: Added) => {
    navigation.goBack();
    showMessage('success', t('mobile.module.forgetpsd.bindsuccess'));
    VerificationViewBack?.(value, areaCode);
  };
  return (
    <FormPage onBack={() => navigation.goBack()} title={t('mobile.module.login.safeCheck')}>
      <Heading>{t('mobile.module.forgetpsd.inputbindphone')}</Heading>
      <AccountCodeInput
        loginName={LoginName}
        navigation={navigation}
        onAdded={goOn}
        title={t('mobile.module.common.finish')}
        type="phone"
      />
    </FormPage>
  );
}
