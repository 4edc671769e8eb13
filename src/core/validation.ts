import { getConfig } from '@/core/db';
import { session } from '@/core/session';
import { getHomeCompanyCode } from '@/core/tenant';
import { formatAmount } from './amounts';

export const ValidationUtils = {
  /** Harmless for a timer that has ended or never ran. */
  clearIntervalTimer: (timer: ReturnType<typeof setInterval> | undefined) => clearInterval(timer),
  isAllNumber: (text: string) => /^\d+$/.test(text),
  customTrim: (text: string) => text.trim(),
  isCommonValidEmail: (text: string) => /^[^\s@]+@([^\s@.]+\.)+[^\s@.]{2,}$/.test(text),
  /** Mobile numbers of mainland China; only ask for the area code 86. */
  isValidPhoneNumber: (text: string) => /^1[3-9]\d{9}$/.test(text),
  momenyFormat: formatAmount,
};

/** An emoji with its skin tone, flag letters or joiner. Plain signs such as "★" or "©" stay. */
const EMOJI =
  /(?:\p{Emoji_Presentation}|\p{Emoji}\uFE0F\u20E3?)[\u{1F3FB}-\u{1F3FF}]?[\u{E0020}-\u{E007F}]*\u200D?/gu;

export const emojiFilter = (text: string) => text.replace(EMOJI, '');

/** Thin blanks, and the marks that join, part or turn round what stands beside them. */
const UNSEEN = /[\u00AD\u061C\u2000-\u200F\u202A-\u202F\u205F-\u206F\uFEFF]/g;

/**
 * A typed name or code as it is known elsewhere. A keyboard for Chinese puts thin blanks between what it takes for
 * syllables, and copied text brings marks that nobody sees. Not for a field that is being typed in.
 */
export const cleanName = (typed: string) => typed.replace(UNSEEN, '').trim();

export const withoutBlanks = (typed: string) => typed.replace(UNSEEN, '').replace(/\s/g, '');

/** A phone number without its calling code, from what was typed or comes from the contacts: "+86 138-0000 0001". */
export function cleanPhone(typed: string, areaCode: string): string {
  const number = withoutBlanks(typed).replace(/[().-]/g, '');
  const prefix = `+${areaCode.replace('+', '')}`;
  return number.startsWith(prefix) ? number.slice(prefix.length) : number;
}

export const isChinese = (text: string) => /[\u4E00-\u9FFF]/.test(text);

export const callingCodeRecord = (companyCode: string) => `callingCode_${companyCode}`;

/** The calling code that phone-number fields start with, without a plus sign: the company's, as it was last known. */
export const judgeAreaCode = (): string => {
  const kept = getConfig(callingCodeRecord(getHomeCompanyCode()))?.value;
  return String(session.tenantCenterConfig.areaCode ?? kept ?? 86);
};
