/*
 * Binds a phone to the account named in the route. A code is sent to the typed number, and that
 * code then lets the user centre bind it. On success the screen goes back and tells whoever opened
 * it the number; on failure it stays open with everything still typed in.
 */
import { useState } from 'react';
import { getCurrentLanguage, signMix, t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { CompanyHelper } from '@/core/tenant';
import { judgeAreaCode } from '@/core/util/validation';
import { showMessage } from '@/ui/message';
import { showError } from '@/ui/showError';
import { withLoading } from '@/ui/waiting';
import { CodeField, FormButton, FormPage, Heading } from '../components/FormPage';
import { PhoneField } from '../components/PhoneField';
import { useSentCode } from '../components/useSentCode';
import { phoneProblem, smsTarget } from '../services/phoneTarget';
import { UserCenterService } from '../services/userCentre';
import '../texts';

/** The second proof for an account without a phone: one is bound to it first. */
export default function BindPhoneCheckView({ navigation, route }: ScreenProps<'BindPhoneCheckView'>) {
  const { LoginName, VerificationViewBack } = route.params;
  const [phoneCode, setPhoneCode] = useState(judgeAreaCode);
  const [typed, setTyped] = useState('');
  // Trimmed once for checking, sending and binding alike, so a stray space can't make them differ.
  const phone = typed.trim();

  const sent = useSentCode({
    problem: () => phoneProblem(phoneCode, phone),
    send: () => {
      // The SMS goes to the number and with the type that `smsTarget` gives, while `BindPhone`
      // gets the typed number and its area code separately.
      const { number, msgType } = smsTarget(phoneCode, phone);
      return UserCenterService.SendSMS(number, msgType, 1, phoneCode);
    },
  });

  const finish = () =>
    withLoading(async () => {
      try {
        const language = await getCurrentLanguage();
        // A falsy answer is told as a number that is already bound, and a thrown error is shown as
        // it is. Both return before `goBack`, so the person can correct the input.
        if (!(await UserCenterService.BindPhone(phoneCode, phone, sent.code, language, LoginName))) {
          const companyCode = new CompanyHelper().getCompanyCode();
          return showMessage('error', signMix(t('mobile.module.forgetpsd.bindexist'), phone, companyCode));
        }
      } catch (error) {
        return showError(error);
      }
      // Goes back before the callback runs, so that the callback starts from the page below and
      // can navigate from there.
      navigation.goBack();
      showMessage('success', t('mobile.module.forgetpsd.bindsuccess'));
      VerificationViewBack?.(phone, phoneCode);
    });

  return (
    <FormPage onBack={() => navigation.goBack()} title={t('mobile.module.login.safeCheck')}>
      <Heading>{t('mobile.module.forgetpsd.inputbindphone')}</Heading>
      <PhoneField
        area={phoneCode}
        autoFocus
        navigation={navigation}
        onChangeArea={setPhoneCode}
        onChangePhone={setTyped}
        phone={typed}
      />
      <CodeField {...sent.field} />
      <FormButton
        disabled={phone.length < 2 || sent.code.length < 4}
        onPressBtn={finish}
        title={t('mobile.module.common.finish')}
      />
    </FormPage>
  );
}
