export const hasArabic = (text: string): boolean => /[\u0621-\u064a]/.test(text);

const RIGHT_TO_LEFT_MARK = '\u200f';

/** Takes in amounts too: "1,366.50" must never be split. */
const DATE_OR_TIME = String.raw`\d+(?:[-:/.,]\d+)+(?: ?[AP]M)?`;
const SPAN = `${DATE_OR_TIME}(?: *[-–~]? *${DATE_OR_TIME})*`;
const PHONE = String.raw`(?:\+\d+[ -])?\d+ ?\*+ ?\d+|\+\d+(?:[ -]\d{2,})+`;
const SIGNED = String.raw`[-+−¥]+\d+(?:[.,:]\d+)*`;
/** Matched as a whole, so that the digits of a code or a MAC address stay with its letters. */
const CODE = String.raw`(?:\d[\d.:-]*)?[A-Za-z](?:[\w.:@/-]*\w)?`;
const STREET = String.raw`\d+ [A-Z][a-z][\w ,]*\w`;
const FIGURE = new RegExp([CODE, PHONE, SPAN, SIGNED, STREET].join('|'), 'g');

/** What begins with a Latin letter keeps its order by itself. */
const isolate = (figure: string) => (/^[A-Za-z]/.test(figure) ? figure : `\u2066${figure}\u2069`);

/**
 * An Arabic text as it is to be displayed; any other stays as it is. Left alone, the bidirectional algorithm turns
 * "2026-03-08" after an Arabic word into "08-03-2026", and runs a sentence that begins with a Latin name from the left.
 */
export function withBidiMarks(text: string): string {
  if (!hasArabic(text)) return text;
  // The mark parts the items of a list, or a number would cling to the Latin name before it.
  const marked = text.replace(FIGURE, isolate).replaceAll(' · ', ` ·${RIGHT_TO_LEFT_MARK} `);
  return /^[^\u0621-\u064a]*[A-Za-z\u2066\u4e00-\u9fff]/.test(marked) ? RIGHT_TO_LEFT_MARK + marked : marked;
}
