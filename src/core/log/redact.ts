/** Fields that hold a secret, or tell how to reach or identify a person. */
const hiddenNames = [
  'pass_?w(?:or)?d|pwd|secret|token|session_?id|authori[sz]ation|cookie|credential|signature',
  '(?:api|access|des|aes|totp|security)_?key|\\.AK\\b',
  '(?:verif[a-z]*|very|v|sms|auth)_?code|captcha',
  '(?:phone|mobile)(?:_?(?:num(?:ber)?|no))?\\b|e-?mail|id_?card|identity|bank|salary',
  'accountName|linkName|pregnancy(?:Status|Begin)|WeeksPregnancy|DeliverDate|gestation|BirthDate|giftLocation|base64File',
  'imageFile|imageValue|clockpicture|facingParam|emergencyContact',
].join('|');

const MASK = '***';

const isHidden = new RegExp(hiddenNames, 'i');
// Names are short; the limits keep the search fast in long texts.
const name = (characters: string) => `${characters}{0,40}(?:${hiddenNames})${characters}{0,40}`;
/** After the backslashes that its quotes have. A quote within the value has more of them, and doesn't end it. */
const value = String.raw`\1"(?:\1\\(?:\1["\\]|[^"\\])|(?!\1["\\])[^"])*(?:\1"|(?="|\\*$))`;
/** `"name":"value"`, with the quotes as they are within JSON or within JSON in JSON. */
const field = new RegExp(String.raw`(\\*)"(${name('[\\w.:-]')})\1"\s*:\s*(?:${value}|[\w.+-]+)`, 'gis');
/** `name=value`, also of a query that is itself a value. */
const item = new RegExp(`(${name('[\\w.-]')}(?:=|%3D))(?:(?!%26)[^&\\s",;])+`, 'gi');

/** One that came by SMS or e-mail. Other codes, such as a company's, have words or a name of their own. */
const sentCode = /(\\*")code\1\s*:\s*\1\d{4,8}\1/g;

/** A temporary authorization to set up punch devices travels as the last segment of a path. */
const pathToken = /(\/(?:authTime\/mobile|groupDevice\/mobile\/[^/\s]*)\/)[^/\s"'{?]+/g;

function hide(key: string, value: unknown): unknown {
  if (value !== '' && value != null && isHidden.test(key)) return MASK;
  if (key === 'code' && typeof value === 'string' && /^\d{4,8}$/.test(value)) return MASK;
  return typeof value === 'string' ? redactText(value) : value;
}

function redactText(text: string): string {
  if (/^\s*[[{]/.test(text)) {
    try {
      return JSON.stringify(JSON.parse(text), hide);
    } catch {
      // Not all of it is JSON.
    }
  }
  return (
    text
      .replace(/\beyJ[\w-]+\.[\w-]+(\.[\w-]*)?/g, MASK)
      // Pictures and enciphered records.
      .replace(/[A-Za-z0-9+/=_-]{160,}/g, MASK)
      .replace(/\b(Bearer|Basic) [\w.~+/=-]+/g, `$1 ${MASK}`)
      .replace(pathToken, `$1${MASK}`)
      .replace(sentCode, `$1code$1:$1${MASK}$1`)
      .replace(field, `$1"$2$1":$1"${MASK}$1"`)
      .replace(item, `$1${MASK}`)
  );
}

/** The text of anything that is about to enter a log. */
export function redact(value: unknown): string {
  return typeof value === 'string' ? redactText(value) : (JSON.stringify(value, hide) ?? '');
}
