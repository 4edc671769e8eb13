import { encrypt } from '@/core/crypto';
import { getCurrentLanguage, t } from '@/core/i18n';
import { post, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { ValidationUtils } from '@/core/validation';
import { UserCenterService } from '@/verify';
import { CheckIdCard } from './CheckIdCard';
import type { VerifyStatus } from './status';

/** Whose name is to be proved. */
export interface Applicant {
  name: string;
  identity: string;
  /** Without its area code. With a bank card, the number reserved with that card. */
  phone: string;
  /** Only for the check by bank card. */
  bankCard?: string;
}

export const isComplete = ({ name, identity, phone, bankCard }: Applicant): boolean =>
  (bankCard === undefined || ValidationUtils.isAllNumber(bankCard)) &&
  name !== '' &&
  CheckIdCard(identity).flag &&
  ValidationUtils.isValidPhoneNumber(phone);

/** A registered person who has another phone number now. */
export const withNewPhone = ({ name, identity, bankCard }: VerifyStatus, phone: string): Applicant => ({
  name,
  identity,
  phone,
  bankCard: bankCard || undefined,
});

const caller = async () => ({
  language: await getCurrentLanguage(),
  companyCode: new CompanyHelper().getCompanyCode(),
  personId: session.loginResponseData?.PersonID,
});

async function fieldsOf({ name, identity, phone, bankCard }: Applicant) {
  const way =
    bankCard === undefined
      ? { mobile: await encrypt(phone) }
      : { bankCard: await encrypt(bankCard), bankCardPhoneNum: await encrypt(phone) };
  return { identity: await encrypt(identity), name: await encrypt(name), ...way, ...(await caller()) };
}

/** Resolves with the key that goes back with the code. It is good for exactly this applicant. */
export async function sendRegistrationCode(applicant: Applicant): Promise<string> {
  const send = applicant.bankCard === undefined ? 'getPhoneVeryCode' : 'getBankVeryCode';
  const reply = await UserCenterService[send](await fieldsOf(applicant));
  if (!reply?.key) throw new RequestError({ text: t('mobile.module.network.common.error') });
  return reply.key;
}

/** Checks the code and opens the account in one step. */
export async function register(
  applicant: Applicant,
  proof: { key: string; vcode: string; type?: 'integration' },
): Promise<void> {
  const states = await UserCenterService.getSignatureState();
  const hasStates = Array.isArray(states) && states.length > 0;
  const body = {
    ...(await fieldsOf(applicant)),
    ...proof,
    signatureStates: hasStates ? await encrypt(JSON.stringify(states)) : undefined,
  };
  try {
    await UserCenterService[applicant.bankCard === undefined ? 'phoneRegistretion' : 'bankRegistretion'](
      body,
    );
  } finally {
    // After a lost answer as well, the person may be registered.
    session.bestSignInfoData = undefined;
  }
}

/** Opens the account of somebody whose phone has just passed the user centre's check. */
export async function userRegistretion(applicant: Applicant): Promise<void> {
  const [name, identity, mobile] = await Promise.all(
    [applicant.name, applicant.identity, applicant.phone].map(encrypt),
  );
  const body = {
    ...(await caller()),
    account: identity,
    mail: '',
    name,
    mobile,
    userType: '1',
    credential: {
      identity,
      identityType: '0',
      contactMail: '',
      contactMobile: mobile,
      province: '',
      city: '',
      address: '',
    },
  };
  await post(UrlCatalog.userRegistretion(), body, 'userRegistretion');
  session.bestSignInfoData = undefined;
}
