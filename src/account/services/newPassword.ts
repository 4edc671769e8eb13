import { encrypt } from '@/core/crypto';
import { getCurrentLanguage } from '@/core/i18n';
import { get, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { readTexts } from '@/core/read';
import type { RouteParams } from '@/core/routes';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { checkSMSValidationIsEffective, UserCenterService, withPlus } from '@/verify';

const company = new CompanyHelper();

/** The tenant's rules for passwords, as texts to show. */
export const getPasswordPolicy = async (tag: string): Promise<string[]> =>
  readTexts(await get(UrlCatalog.getPasswordPolicy({ tenant: company.getCompanyCode() }), tag));

export type NewPasswordRoute = 'NewPWD' | 'ForgetPwdNewPWD' | 'ForgetPwdNewPWDNewUI' | 'ChangePWD';
type Account = Omit<RouteParams['ChangePWD'], 'code'>;

/** The back end asks for other proofs on each road. */
export async function setNewPassword(
  road: NewPasswordRoute,
  { userName, phoneNumber, areaCode, code }: Account & { code?: string },
  password: string,
): Promise<void> {
  const tellsPhone = phoneNumber && (road === 'NewPWD' || road === 'ChangePWD');
  const [loginName, passWord, phone, language] = await Promise.all([
    encrypt(userName),
    encrypt(password),
    tellsPhone ? encrypt(phoneNumber) : undefined,
    getCurrentLanguage(),
  ]);
  await UserCenterService.ChangePsd({
    loginName,
    passWord,
    code,
    language,
    phoneNumber: phone,
    sessionId: road === 'NewPWD' ? phone : undefined,
    areaCode: areaCode && (road === 'ChangePWD' || company.isIteration()) ? withPlus(areaCode) : undefined,
  });
}

/** The back end has no other sign for it. */
const codeRefusals = ['请输入正确有效的验证码', 'Please enter the correct verification code.'];

export const isCodeRefused = (error: unknown): boolean =>
  error instanceof RequestError && codeRefusals.includes(error.text ?? '');

/** Where a login needs a code to the phone as well, a new password proved by e-mail is no way around it. */
export function maySignIn({ phoneNumber = '', areaCode = '' }: Account): boolean {
  const modes = session.multipleLoginType;
  const isEnough = modes !== undefined && modes.twoFactorValidation !== 'Y';
  return isEnough || checkSMSValidationIsEffective(areaCode, phoneNumber);
}
