import { getCompanyCode } from '@/core/common';
import { fieldsOf } from '@/core/read';
import type { Way } from '@/core/routes';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { ValidationUtils } from '@/core/validation';
import { signsInAlone } from '@/login';
import { NO_EMAIL } from '@/verify';
import '../texts';

const company = new CompanyHelper();

/** Keeps a number in its order in right-to-left languages. */
const LTR = '\u200e';

export const shownPhone = (phone: string) => `${LTR}${phone.slice(0, 3)}****${phone.slice(7)}`;
export const shownEmail = (email: string) => `${LTR}${email.slice(0, 3)}******${email.slice(-3)}`;

/** Where a password wants a code by SMS as well, the phone keeps none; what a single sign-on has left still counts. */
const canSignInByFinger = () => session.multipleLoginType?.twoFactorValidation !== 'Y' || signsInAlone();

/** What the company lets people see and change. */
export function securityRules() {
  const settings = fieldsOf(session.companyResponseData);
  const config = settings.record('config');
  const isKelDor = company.isCompanyKelDor();
  return {
    showsPhone: company.isUseSMSResetPassword() && !isKelDor,
    mayChangePhone: settings.record('verNine').flag('showBindPhoneNum'),
    showsEmail: company.isUseEmailResetPassword(),
    mayChangeEmail: settings.record('originConfig').record('isAllowedUpdateBindEmail').flag('configEnable'),
    showsPassword: Number(config.wire.showModifyPwd ?? 1) !== 0,
    allowsFingerprint:
      config.flag('showFingerPrint') && !isKelDor && getCompanyCode() !== 'trial' && canSignInByFinger(),
  };
}

/** Where the change of the signed-in person's password begins, or the key of what is missing for it. */
export function wayToChangePassword(): Way | { error: string } {
  const { LoginName = '', userInfo } = session.loginResponseData ?? {};
  const road = { isComing: 'Safe', staffId: userInfo?.LoginName ?? LoginName } as const;
  const byEmail = company.isUseEmailResetPassword();
  const choice = { name: company.getChangePwdOpentionsRouteName(), params: road };
  const code = (isUsedPhonenum: boolean) => ({
    name: company.getChangeNewPWDRouteName(),
    params: { ...road, isUsedPhonenum },
  });
  if (company.isUseSMSResetPassword()) {
    if (byEmail) return choice;
    return userInfo?.phoneNumber ? code(true) : { name: company.getFirstChangeRouteName(), params: road };
  }
  if (!userInfo?.email) return { error: NO_EMAIL };
  if (!ValidationUtils.isCommonValidEmail(userInfo.email))
    return { error: 'mobile.module.quickexperience.emailerror' };
  return byEmail ? choice : code(false);
}
