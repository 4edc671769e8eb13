import { getCurrentLanguage, t } from '@/core/i18n';
import { RequestError } from '@/core/net';
import { ValidationUtils } from '@/core/validation';
import { isHomeArea, smsTarget, templateFor } from '@/verify';
import { getUserNameByMobile } from '../../services/lookups';
import { sendSMSGateWay } from '../../services/smsGateway';
import '../texts';

const HOME_DIGITS = 11;

/** The key of what keeps a code from being sent to that number. */
export function codePhoneProblem(area: string, phone: string): string | undefined {
  const number = phone.trim();
  if (!number) return 'mobile.module.quickexperience.yourphone';
  const isNumber = ValidationUtils.isAllNumber(number);
  return isNumber && (!isHomeArea(area) || number.length === HOME_DIGITS)
    ? undefined
    : 'mobile.module.forgetpsd.verify.incorrect';
}

/** Sends a code to sign in with. Resolves with the account that the number belongs to. */
export async function sendLoginCode(area: string, phone: string): Promise<string> {
  const { number, msgType } = smsTarget(area, phone);
  const [owner, templateId] = await Promise.all([
    getUserNameByMobile(phone.trim(), area),
    getCurrentLanguage().then((language) => templateFor(msgType, area, language)),
  ]);
  if (!owner) throw new RequestError({ text: t('mobile.consts.changepwd.phonemiss') });
  await sendSMSGateWay(number, msgType, templateId ?? '');
  return owner;
}
