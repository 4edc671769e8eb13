import { rememberedUser } from '@/core/accounts';
import { AppConfig } from '@/core/config';
import { encrypt } from '@/core/crypto';
import { signed } from '@/core/crypto/signed';
import { LocalStore, writeCopy } from '@/core/db';
import { getCurrentLanguage, t } from '@/core/i18n';
import { post, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { readFlag, readText } from '@/core/read';
import type { RouteParams, Way } from '@/core/routes';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { ValidationUtils } from '@/core/validation';
import { knownRecord } from '@/login';
import { checkSMSValidationIsEffective } from './smsValidation';
import { passwordSet } from './userCentre';
import '../texts';

const companyHelper = new CompanyHelper();

type Road = RouteParams['ChangePwdOptions'];

/** To a new password by a code to the account's phone. One that has none gets it on the way. */
export async function wayBySms({ isComing, staffId }: Road): Promise<Way> {
  await knownRecord('contact');
  const { areaCode = '', userInfo } = session.loginResponseData ?? {};
  const phoneNumber = userInfo?.phoneNumber;
  if (!phoneNumber) return { name: 'FirstChange', params: { isComing, staffId } };
  if (!checkSMSValidationIsEffective(areaCode, phoneNumber)) {
    return { name: 'ChangeNewPWD', params: { isComing, staffId, isUsedPhonenum: true } };
  }
  const params = { userName: staffId, phoneNumber, areaCode };
  return { name: isComing === 'Safe' ? 'ChangePWD' : 'NewPWD', params };
}

/** Only the company can help. */
export const NO_EMAIL = 'mobile.module.login.email.maintain';

/** The same by e-mail, or the key of what is missing for it. */
export async function wayByEmail({ isComing, staffId }: Road): Promise<Way | { error: string }> {
  await knownRecord('contact');
  const email = session.loginResponseData?.userInfo?.email;
  const mayAdd = session.companyResponseData?.originConfig?.isAllowedUpdateBindEmail?.configEnable;
  if (!email) {
    return mayAdd ? { name: 'FirstChangeByEmail', params: { isComing, staffId } } : { error: NO_EMAIL };
  }
  if (!ValidationUtils.isCommonValidEmail(email))
    return { error: 'mobile.module.quickexperience.emailerror' };
  return { name: 'ChangeNewPWD', params: { isComing, staffId, isUsedPhonenum: false } };
}

/** How somebody who must change the password gets there, or the key of what is missing for it. */
export async function wayToNewPassword(
  staffId: string,
  loginPageFrom?: string,
): Promise<Way | { error: string } | undefined> {
  const bySms = companyHelper.isUseSMSResetPassword();
  const byEmail = companyHelper.isUseEmailResetPassword();
  const road = { isComing: 'Login', staffId } as const;
  if (bySms && byEmail) return { name: companyHelper.getChangePwdOpentionsRouteName(), params: road };
  if (!session.loginResponseData) return undefined;
  if (byEmail) return wayByEmail(road);
  if (bySms) await knownRecord('contact').catch(() => {});
  // Without a phone to send a code to, the old password has to do.
  return bySms && session.loginResponseData.userInfo?.phoneNumber
    ? wayBySms(road)
    : { name: 'ChangePassword', params: { ...road, atFirstLogin: true, loginPageFrom } };
}

export interface NewPasswordForm {
  newPassword: string;
  repeated: string;
}

export interface PasswordForm extends NewPasswordForm {
  oldPassword: string;
}

/** The key of what is wrong with a new password. Which ones are good enough is for the back end to say. */
export function newPasswordProblem({ newPassword, repeated }: NewPasswordForm): string | undefined {
  if (!newPassword.trim()) return 'mobile.module.login.pwidemptynew';
  // The login leaves such characters out, so nobody would get in with them.
  if (/[^\x20-\x7e]/.test(newPassword)) return 'mobile.module.login.pwinew.specialcharacters';
  if (!repeated) return 'mobile.module.login.pwidemptynewagain';
  return newPassword === repeated ? undefined : 'mobile.module.mine.password.twiceerror';
}

export const passwordProblem = ({ oldPassword, ...form }: PasswordForm): string | undefined =>
  oldPassword ? newPasswordProblem(form) : 'mobile.module.login.pwidemptyold';

/** Who used this phone last, as far as it knows. */
export const lastUser = () => rememberedUser() ?? LocalStore.all('User').at(-1);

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
  let answer: unknown;
  if (isComing === 'Login') {
    const fields = { loginName: await encrypt(loginName), oldPwd, newPwd, language };
    answer = await passwordSet(post(UrlCatalog.getSetUserPassword(), await signed(fields)));
  } else {
    const fields = {
      LoginName: loginName,
      OldPwd: oldPwd,
      NewPwd: newPwd,
      Language: language,
      CompanyCode: companyHelper.getCompanyCode(),
      SessionID: session.loginResponseData?.PlatForm ? undefined : AppConfig.sessionId || undefined,
    };
    answer = await passwordSet(post(UrlCatalog.getNewSetUserPassword(), fields));
  }
  // A text says what is wrong with the password. For whoever is signed in, only an empty one says that nothing is.
  const objection = readText(answer);
  if (isComing === 'Login' ? readFlag(answer, !objection) : answer === '') return;
  const text = objection || t('mobile.module.verify.password.unclear');
  throw new RequestError({ text, refused: objection ? true : undefined });
}

/** The remembered passwords are the old ones. Returns whose account was signed in by itself. */
export function forgetPasswords(): string | undefined {
  const remembered = LocalStore.where('User', { password: { not: '' } });
  writeCopy((tx) => {
    for (const user of remembered) tx.update(user, { password: '' });
  });
  return remembered.at(-1)?.name;
}
