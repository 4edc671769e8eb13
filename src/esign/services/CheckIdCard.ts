import { t } from '@/core/i18n';
import '../texts';

/** Permits of residents from Hong Kong, Macau and Taiwan begin with 81 to 83, those of foreign residents with 91 to 96. */
const REGION = /^(1[1-5]|2[1-3]|3[1-7]|4[1-6]|5[0-4]|6[1-5]|71|8[1-3]|9[1-6])/;
const MONTH_DAY = '(0\\d|1[0-2])([0-2]\\d|3[01])';
const OLD_SHAPE = new RegExp(`^\\d{8}${MONTH_DAY}\\d{3}$`);
const SHAPE = new RegExp(`^\\d{6}[1-9]\\d{3}${MONTH_DAY}\\d{3}[\\dX]$`);
const WEIGHTS = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];

/** ISO 7064 MOD 11-2, as GB 11643-1999 has it. */
const checkCharacter = (number: string) =>
  '10X98765432'[WEIGHTS.reduce((sum, weight, at) => sum + weight * Number(number[at]), 0) % 11];

/** Whether a text is a well-formed resident identity card number. The date is left to the official records. */
export function CheckIdCard(number = ''): { flag: boolean; msg?: string } {
  const isWellFormed =
    OLD_SHAPE.test(number) || (SHAPE.test(number) && number[17] === checkCharacter(number));
  return isWellFormed && REGION.test(number)
    ? { flag: true }
    : { flag: false, msg: t('mobile.module.entry.check.idcard') };
}
