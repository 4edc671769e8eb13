/*
 * Takes a first phone number or e-mail address and passes it on before any code has proved it.
 * useNewContact keeps the typed value and supplies both the field's props and the proof that
 * checks the entry. Only an entry without a problem reaches ChangeNewPWD, together with the params
 * that describe the road.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { FormButton, FormPage, Heading } from '@/ui/layout/FormPage';
import { hideMessage, showMessage } from '@/ui/overlays/message';
import { ContactField, useNewContact } from '@/verify';
import '../texts';

/** The phone or address of an account that has none. The next screen sends the code there. */
export default function FirstChange({
  navigation,
  route,
}: ScreenProps<'FirstChange' | 'FirstChangeByEmail'>) {
  const { isComing, staffId } = route.params;
  // Goes along to ChangeNewPWD as well, which picks its proof by this flag and not by which
  // contact is filled.
  const isUsedPhonenum = route.name === 'FirstChange';
  const {
    value,
    areaCode: phoneCode,
    isTyped,
    proof,
    field,
  } = useNewContact(isUsedPhonenum ? 'phone' : 'email', staffId);

  const next = () => {
    hideMessage();
    const problem = proof.problem();
    if (problem) return showMessage('error', t(problem));
    // Sends the keys of the chosen channel only; ChangeNewPWD fills the absent ones with empty
    // strings.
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
      <ContactField {...field} navigation={navigation} />
      <FormButton disabled={!isTyped} onPress={next} title={t('mobile.module.common.next')} />
    </FormPage>
  );
}
