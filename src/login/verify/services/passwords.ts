import dayjs from 'dayjs';
import { AppConfig } from '@/core/config';
import { LocalStore } from '@/core/db';
import { getCurrentLanguage } from '@/core/i18n';
import { post, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import type { Way } from '@/core/routes';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { encrypt, getSignWithParams } from '@/core/util/ciphers';
import { ValidationUtils } from '@/core/util/validation';
import { checkSMSValidationIsEffective } from '../../services/smsValidation';

const companyHelper = new CompanyHelper();

/** How somebody who must change the password gets there, or the key of what is missing for it. */
export function wayToNewPassword(staffId: string): Way | { error: string } | undefined {
  const bySms = companyHelper.isUseSMSResetPassword();
  const byEmail = companyHelper.isUseEmailResetPassword();
  const isComing = 'Login';
  if (bySms && byEmail)
    return { name: companyHelper.getChangePwdOpentionsRouteName(), params: { isComing, staffId } };

  const reply = session.loginResponseData;
  if (!reply) return undefined;
  const { email = '', phoneNumber = '' } = reply.userInfo ?? {};
  const byCode = { isComing, staffId, phoneCode: reply.areaCode, atFirstLogin: true };
  if (byEmail) {
    if (!email) return { error: 'mobile.module.login.email.maintain' };
    if (!ValidationUtils.isCommonValidEmail(email))
      return { error: 'mobile.module.quickexperience.emailerror' };
    return { name: 'ChangeNewPWD', params: { ...byCode, isUsedPhonenum: false, email } };
  }
  // Without a phone to send a code to, the old password has to do.
  if (!bySms || !phoneNumber)
    return { name: 'ChangePassword', params: { isComing, staffId, atFirstLogin: true } };
  if (checkSMSValidationIsEffective(reply.areaCode ?? '', phoneNumber))
    return { name: 'NewPWD', params: { userName: staffId, phoneNumber, smsValidationState: true } };
  return { name: 'ChangeNewPWD', params: { ...byCode, isUsedPhonenum: true } };
}

export interface PasswordForm {
  oldPassword: string;
  newPassword: string;
  repeated: string;
}

/** The key of what is wrong with the form. Which passwords are good enough is for the back end to say. */
export function passwordProblem({ oldPassword, newPassword, repeated }: PasswordForm): string | undefined {
  if (!oldPassword) return 'mobile.module.login.pwidemptyold';
  if (!newPassword) return 'mobile.module.login.pwidemptynew';
  if (!repeated) return 'mobile.module.login.pwidemptynewagain';
  if (newPassword !== repeated) return 'mobile.module.mine.password.twiceerror';
  // The login leaves such characters out, so nobody would get in with them.
  return /[^\x20-\x7e]/.test(newPassword) ? 'mobile.module.login.pwinew.specialcharacters' : undefined;
}

/** The account that this phone signs in by itself. */
export const rememberedUser = () =>
  LocalStore.where('User', { password: { not: '' } }).at(-1) ?? LocalStore.all('User').at(-1);

/** Resolves once the back end has taken the new password. `isComing` "Login": nobody is signed in yet. */
export async function changePassword(
  { oldPassword, newPassword }: PasswordForm,
  loginName: string,
  isComing: string,
): Promise<void> {
  const [oldPwd, newPwd, language] = await Promise.all([
    encrypt(oldPassword),
    encrypt(newPassword),
    getCurrentLanguage(),
  ]);
  let objection: unknown;
  if (isComing === 'Login') {
    const signed = { loginName: await encrypt(loginName), oldPwd, newPwd, language };
    const timeStamp = dayjs().format('YYYYMMDDHHmmss');
    const sign = await getSignWithParams(signed, timeStamp);
    objection = await post(UrlCatalog.getSetUserPassword(), { ...signed, timeStamp, sign });
  } else {
    objection = await post(UrlCatalog.getNewSetUserPassword(), {
      LoginName: loginName,
      OldPwd: oldPwd,
      NewPwd: newPwd,
      Language: language,
      CompanyCode: companyHelper.getCompanyCode(),
      SessionID: session.loginResponseData?.PlatForm ? undefined : AppConfig.sessionId || undefined,
    });
  }
  // An answer with a text says what is wrong with the password.
  if (objection) throw new RequestError({ text: String(objection), refused: true });
}

/** The remembered passwords are the old ones. Returns whose account was signed in by itself. */
export function forgetPasswords(): string | undefined {
  const remembered = LocalStore.where('User', { password: { not: '' } });
  LocalStore.write((tx) => {
    for (const user of remembered) tx.update(user, { password: '' });
  });
  return remembered.at(-1)?.name;
}
