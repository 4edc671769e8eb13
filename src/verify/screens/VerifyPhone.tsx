/*
 * Proves the phone of an account by a code while nobody is signed in, then hands the code on to
 * the screen for the new password. The proof is built from the route parameters, `useSentCode`
 * keeps what is typed, and both ways back end at the login screen.
 */
import { hold } from '@/core/held';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { CompanyHelper } from '@/core/tenant';
import { useSubmit } from '@/ui/forms/useSubmit';
import { CodeField, FormButton, FormPage, Heading, KnownRow } from '@/ui/layout/FormPage';
import { useOwnWayBack } from '@/ui/layout/useOwnWayBack';
import { useSentCode } from '../components/useSentCode';
import { forgottenPhoneProof } from '../services/proofs';
import '../texts';

/** Whoever forgot the password proves the phone of the account, and then chooses a new one. */
export default function VerifyPhone({ navigation, route }: ScreenProps<'VerifyPhone'>) {
  const { run } = useSubmit();
  const { userName, phoneNumber, areaCode = '' } = route.params;
  const proof = forgottenPhoneProof(areaCode, phoneNumber);
  const sent = useSentCode(proof);

  const next = async () => {
    // A wrong code makes `check` reject. Without a success from `run`, nothing is handed on and
    // the person stays here.
    if (!(await run(() => proof.check(sent.code)))) return;
    const callback = () => sent.setCode('');
    // The next screen gets the code as `hold` returns it, and `callback` to empty the field here.
    navigation.navigate('NewPWD', { userName, phoneNumber, areaCode, code: hold(sent.code), callback });
  };
  // `reset` replaces the whole history, so going back from the login does not reopen this form.
  const toLogin = () =>
    navigation.reset({ index: 0, routes: [{ name: new CompanyHelper().getLoginRouteName() }] });
  useOwnWayBack(navigation, toLogin);

  return (
    <FormPage onBack={toLogin} title={t('mobile.module.forgetpsd.phonecheck')}>
      <Heading>{t('mobile.module.forgetpsd.youinfo')}</Heading>
      <KnownRow label={t('mobile.module.login.username')} value={userName} />
      <KnownRow label={t('mobile.module.forgetpsd.phone')} value={proof.account} />
      <CodeField {...sent.field} />
      <FormButton disabled={sent.code.length < 4} onPress={next} title={t('mobile.module.common.next')} />
    </FormPage>
  );
}
