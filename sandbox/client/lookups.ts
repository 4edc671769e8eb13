/*
 * Keeps the lists of options that forms offer and reads them in two ways. `lookUp` sends whole
 * lists in the caller's language, with options that are withdrawn or out of date marked as such
 * rather than left out. `optionOf` finds a single option by its value and refuses it unless it is
 * on offer today. Dates are kept as offsets from today, so the lists never age.
 */
import type { Text } from '../data/text';
import { addDays, dateText } from '../data/times';
import { type Call, fields, refuse } from '../wire/endpoint';

/**
 * A missing `isValid`, `from` or `until` means no limit of that sort.
 */
export interface Option {
  value: string;
  label: Text;
  /**
   * Where it is missing, `lookUp` sends the value in its place: 'tea' goes out with the code
   * 'tea', 'pregnant-y' with '1'.
   */
  code?: string;
  isValid?: false;
  /** In days from today. */
  from?: number;
  /**
   * The last day counts: 0 is still on offer today, -1 ended yesterday.
   */
  until?: number;
}

const option = (value: string, en: string, zh: string, more?: Partial<Option>): Option => ({
  value,
  label: { en, zh },
  ...more,
});

/**
 * Values must be unique within a list, as `optionOf` takes the first match; the two entries for
 * flowers therefore differ in value. Of the gifts, 'flowers' and 'tea' can be chosen today, while
 * 'voucher' begins tomorrow.
 */
const lists = {
  'lookup-RELATION': [
    option('self', 'Myself', '本人'),
    option('spouse', 'Spouse', '配偶'),
    option('child', 'Child', '子女'),
    option('parent', 'Parent', '父母'),
    option('cousin', 'Cousin', '表亲', { isValid: false }),
  ],
  'lookup-TQVGIFT': [
    option('flowers-old', 'Flowers', '鲜花', { isValid: false }),
    option('flowers', 'Flowers', '鲜花', { from: -30, until: 0 }),
    option('tea', 'Tea set', '茶具'),
    option('cake', 'Cake', '蛋糕', { until: -1 }),
    option('voucher', 'Voucher', '礼券', { from: 1 }),
  ],
  'lookup-RESIGNATION_REASON': [
    option('studies', 'Further studies', '继续深造'),
    option('family', 'Family', '家庭原因'),
    option('moving', 'Moving away', '迁居'),
    option('job', 'Another job', '另有发展'),
  ],
  'lookup-Pregnancy_YesNo': [
    option('pregnant-y', 'Yes', '是', { code: '1' }),
    option('pregnant-n', 'No', '否', { code: '0' }),
  ],
  'lookup-LANGUAGE': [
    option('en', 'English', '英语'),
    option('ko', 'Korean', '韩语'),
    option('ja', 'Japanese', '日语'),
    option('la', 'Latin', '拉丁语', { isValid: false }),
  ],
  'lookup-SUBSIDY_PROJECT': [
    option('tuition', 'Tuition', '学费'),
    option('entrance', 'Entrance fee', '入学费'),
    option('books', 'Books', '书本费'),
  ],
  'lookup-TERM': [option('spring', 'Spring term', '春季学期'), option('autumn', 'Autumn term', '秋季学期')],
  'lookup-QUARTER': [
    option('quarter-1', 'First quarter', '第一季度', { code: 'Q1' }),
    option('quarter-2', 'Second quarter', '第二季度', { code: 'Q2' }),
    option('quarter-3', 'Third quarter', '第三季度', { code: 'Q3' }),
    option('quarter-4', 'Fourth quarter', '第四季度', { code: 'Q4' }),
  ],
};

export type LookupCode = keyof typeof lists;

/** The option that a form names. Refuses one that isn't on offer today. */
export function optionOf(code: LookupCode, value: unknown): Option {
  // Strict comparison: a number or a missing value matches nothing and is refused.
  const found = lists[code].find((one) => one.value === value);
  // A missing bound counts as 0, which is today, and so passes. For 'voucher', `from` is 1, and 1
  // <= 0 fails.
  const isOffered = found && found.isValid !== false && (found.from ?? 0) <= 0 && (found.until ?? 0) >= 0;
  return isOffered ? found : refuse(`This is no option of ${code}.`, `${code} 中没有该选项。`);
}

export function lookUp({ body, language, at }: Call) {
  const codes = fields(body).CodeList;
  if (!Array.isArray(codes)) return refuse('No list was named.', '未指定列表。');
  // Compares with undefined because an offset of 0 is a real date; an open end becomes null.
  const day = (offset?: number) => (offset === undefined ? null : addDays(dateText(at), offset));
  // Unknown codes are dropped without an error, and the answer keeps the order of the request.
  // `Object.hasOwn` keeps inherited names such as 'toString' from passing as lists.
  return codes
    .filter((code): code is LookupCode => Object.hasOwn(lists, code))
    .map((key) => ({
      key,
      val: lists[key].map(({ value, label, code = value, isValid = true, from, until }) => ({
        label: label[language],
        value,
        code,
        isValid,
        effectDate: day(from),
        expireDate: day(until),
      })),
    }));
}
