/*
 * Shows the result page after a password was set, changed or reset, and returns to `fromAct` on
 * leaving.
 */
import { AppConfig } from '@/core/config';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { ResultPage, returnTo } from '@/esign/steps';
import '../texts';

const { setPwd, changePwd, forgetPwd } = AppConfig.multipleSuccessType;

const texts: Record<number, [title: string, text: string] | undefined> = {
  [setPwd]: ['mobile.module.mine.wallet.pwd.claim', 'mobile.module.mine.wallet.pwd.set'],
  [changePwd]: ['mobile.module.login.updatepwd', 'mobile.module.changebht.setsuccess'],
  [forgetPwd]: ['mobile.module.login.forgetpw', 'mobile.module.mine.wallet.editpwdSuccess'],
};

export default function SetPwdSuccess({
  navigation,
  route: { params },
}: ScreenProps<'SetPwdSuccess' | 'ForgetPwdSuccess'>) {
  // An explicit `successType` comes first. Parameters with `fromAct` alone, as `ConfirmSetPwd`
  // passes them, end at `forgetPwd`.
  const type = 'successType' in params ? params.successType : params.changePwd ? changePwd : forgetPwd;
  // A type without an entry gives an empty title and text instead of throwing.
  const [title = '', text = ''] = texts[type]?.map((key) => t(key)) ?? [];
  return (
    <ResultPage
      navigation={navigation}
      onLeave={() => returnTo(navigation, params.fromAct)}
      text={text}
      title={title}
    />
  );
}
