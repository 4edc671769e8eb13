import { ValidationUtils } from '@/core/validation';
import '../texts';

interface PhoneTarget {
  /** As SMS services and code checks know the number: the calling code in front, except for the home country's. */
  number: string;
  /** The message's kind: 0 within the home country, 2 abroad. */
  msgType: 0 | 2;
}

const HOME = '86';

/** The calling code without its "+". */
const digits = (area: string | number) => String(area).replace(/^\+/, '');

export const withPlus = (area: string) => `+${digits(area)}`;

export const isHomeArea = (area: string | number) => ['', HOME].includes(digits(area));

/** Where a code for that phone goes. Calling codes come with and without a "+". */
export function smsTarget(area: string | number, phone: string): PhoneTarget {
  const number = phone.trim();
  return isHomeArea(area) ? { number, msgType: 0 } : { number: digits(area) + number, msgType: 2 };
}

/** The key of what is wrong with a number that somebody typed. */
export function phoneProblem(area: string | number, phone: string): string | undefined {
  const number = phone.trim();
  if (!number) return 'mobile.module.quickexperience.yourphone';
  if (!ValidationUtils.isAllNumber(number)) return 'mobile.module.forgetpsd.verify.phone';
  return ValidationUtils.isAllNumber(smsTarget(area, number).number)
    ? undefined
    : 'mobile.module.quickexperience.numbererror';
}

/** Keeps numbers and addresses from left to right in a text that runs the other way. */
const LTR = '\u200e';

/** Enough of a number to know it by. */
export const maskedPhone = (phone: string) => `${LTR}${phone.slice(0, 3)}******${phone.slice(-2)}`;

/** The same for whoever may only know the account's name: of a short number he sees less. */
export const maskedForOthers = (phone: string) => `${LTR}${phone.slice(0, 3)}******${phone.slice(9)}`;

/** A number that the person has just typed. Its calling code shows a wrong choice of country. */
export const maskedNewPhone = (area: string, phone: string) =>
  `${LTR}${withPlus(area)} ${phone.slice(0, 3)}******${phone.slice(-2)}`;

export const maskedEmail = (email: string) => `${LTR}${email.slice(0, 3)}******${email.slice(-3)}`;
