import { LocalStore, writeCopy } from '@/core/db';
import { emit } from '@/core/events';
import { getCurrentLanguage, signMix, t } from '@/core/i18n';
import { RequestError } from '@/core/net/types';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { ValidationUtils } from '@/core/validation';
import { maskedEmail, maskedForOthers, maskedPhone, phoneProblem, smsTarget } from './phoneTarget';
import { checkCode, UserCenterService } from './userCentre';
import '../texts';

/** A phone or an e-mail address that a code proves. */
export interface Proof {
  /** What the screen calls it, and enough of it to know it by. */
  label: string;
  account: string;
  /** The key of what keeps a code from being sent, if anything. */
  problem(): string | undefined;
  send(): Promise<unknown>;
  /** Rejects a wrong code. */
  check(code: string): Promise<unknown>;
}

const phoneLabel = (phone: string) => ({
  label: t('mobile.module.bestsign.phoneNum'),
  account: maskedPhone(phone),
});
const emailLabel = (email: string) => ({
  label: t('mobile.module.forgetpsd.email'),
  account: maskedEmail(email),
});

/** The next start would take the old phone and address from this copy. */
function forgetKeptContacts(): void {
  const companyCode = new CompanyHelper().getCompanyCode();
  writeCopy((tx) => tx.delete(LocalStore.where('UserInfoDESLogin', { companyCode })));
}

/** The phone on record. */
export function phoneProof(areaCode: string, phone: string): Proof {
  const { number, msgType } = smsTarget(areaCode, phone);
  return {
    ...phoneLabel(phone),
    problem: () =>
      ValidationUtils.isAllNumber(number) ? undefined : 'mobile.module.quickexperience.numbererror',
    send: () => UserCenterService.SendSMS(number, msgType, 0, areaCode || undefined),
    check: (code) => checkCode(number, code),
  };
}

/** The same where nobody has signed in yet. */
export const forgottenPhoneProof = (areaCode: string, phone: string): Proof => ({
  ...phoneProof(areaCode, phone),
  account: maskedForOthers(phone),
});

/** A phone that the right code adds to the account, which must be signed in. */
export function newPhoneProof(areaCode: string, typed: string, loginName: string): Proof {
  const phone = typed.trim();
  const { number, msgType } = smsTarget(areaCode, phone);
  return {
    ...phoneLabel(phone),
    problem: () => phoneProblem(areaCode, phone),
    send: () => UserCenterService.SendSMS(number, msgType, 1, areaCode || undefined),
    async check(code) {
      const language = await getCurrentLanguage();
      if (!(await UserCenterService.BindPhone(areaCode, phone, code, language, loginName))) {
        const companyCode = new CompanyHelper().getCompanyCode();
        throw new RequestError({ text: signMix(t('mobile.module.forgetpsd.bindexist'), phone, companyCode) });
      }
      forgetKeptContacts();
      session.tempPhone = phone;
      if (session.loginResponseData?.userInfo) session.loginResponseData.userInfo.phoneNumber = phone;
      emit('PhoneIconVisible', true);
    },
  };
}

const emailProblem = (email: string) => () =>
  ValidationUtils.isCommonValidEmail(email) ? undefined : 'mobile.module.quickexperience.emailerror';

/** The e-mail address on record. */
export const emailProof = (email: string, loginName: string): Proof => ({
  ...emailLabel(email),
  problem: emailProblem(email),
  send: () => UserCenterService.SendEmailSMS(loginName, email),
  check: (code) => UserCenterService.ValidateEmailSMSCode(code, email),
});

/** An e-mail address that the right code adds to the account, which must be signed in. */
export const newEmailProof = (email: string, loginName: string): Proof => ({
  ...emailProof(email, loginName),
  async check(code) {
    if (!(await UserCenterService.BindEmail(email, code, loginName))) {
      throw new RequestError({ text: t('mobile.module.forgetpsd.email.bindexist') });
    }
    forgetKeptContacts();
    session.userEmail = email;
    if (session.loginResponseData?.userInfo) session.loginResponseData.userInfo.email = email;
  },
});
