import { useState } from 'react';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { judgeAreaCode } from '@/core/util/validation';
import { EmailField, newEmailProof, newPhoneProof, PhoneField } from '@/login/verify';
import { FormButton, FormPage, Heading } from '@/ui/FormPage';
import { hideMessage, showMessage } from '@/ui/message';
import '../texts';

/** The phone or address of an account that has none. The next screen sends the code there. */
export default function FirstChange({
  navigation,
  route,
}: ScreenProps<'FirstChange' | 'FirstChangeByEmail'>) {
  const { isComing, staffId } = route.params;
  const isUsedPhonenum = route.name === 'FirstChange';
  const [phoneCode, setPhoneCode] = useState(judgeAreaCode);
  const [typed, setTyped] = useState('');
  const value = typed.trim();

  const next = () => {
    hideMessage();
    const proof = isUsedPhonenum ? newPhoneProof(phoneCode, value, staffId) : newEmailProof(value, staffId);
    const problem = proof.problem();
    if (problem) return showMessage('error', t(problem));
    const target = isUsedPhonenum ? { phoneCode, phoneNumber: value } : { email: value };
    navigation.navigate('ChangeNewPWD', { isComing, staffId, isUsedPhonenum, ...target });
  };
  return (
    <FormPage
      onBack={() => navigation.goBack()}
      title={t(
        isComing === 'tabBind' ? 'mobile.module.tab.homepage.bindphone' : 'mobile.module.login.updatepwd',
      )}
    >
      <Heading>
        {t(isUsedPhonenum ? 'mobile.module.forgetpsd.inputbindphone' : 'mobile.module.account.addemail')}
      </Heading>
      {isUsedPhonenum ? (
        <PhoneField
          area={phoneCode}
          autoFocus
          navigation={navigation}
          onChangeArea={setPhoneCode}
          onChangePhone={setTyped}
          phone={typed}
        />
      ) : (
        <EmailField onChangeText={setTyped} value={typed} />
      )}
      <FormButton disabled={value.length < 2} onPressBtn={next} title={t('mobile.module.common.next')} />
    </FormPage>
  );
}
