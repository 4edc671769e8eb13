/*
 * Defines the kinds of personnel form that share one shape. `eForm` takes what differs between
 * them (type, prefix, name and a seed function) and hands the rest to `defineKind`. Records are
 * stored with labels in both languages and attachment ids; `shown` turns them into one reader's
 * view when fields or details are asked for. The seeds take their labels and amounts from the same
 * option lists and subsidy table that the app is served.
 */
import type { Text } from '../data/text';
import { personnelFiles, sample } from '../files';
import { type Cast, defineKind, inEveryState } from '../forms/kind';
import type { Fields, SignedInCall } from '../wire/endpoint';
import { optionOf } from './lookups';
import { subsidyTypes } from './subsidyTypes';

/**
 * Both keys together mark a label, so a record must not use `en` and `zh` as field names for
 * anything else. The `in` operator throws on plain values; `shown` rules those out first.
 */
const isText = (value: object): value is Text => 'en' in value && 'zh' in value;

/** A stored record as its reader gets it: labels in their language, and files by their addresses. */
function shown(value: unknown, call: SignedInCall): unknown {
  // Arrays come first: `Object.entries` below would turn one into an object with keys "0", "1" and
  // so on.
  if (Array.isArray(value)) return value.map((entry) => shown(entry, call));
  // `typeof null` is 'object' too, hence the first half of the test. Text, numbers and null are
  // returned as they are.
  if (!value || typeof value !== 'object') return value;
  // Has to precede the walk below, which would keep both languages. For a reader of 'en', `{ en:
  // 'Tuition', zh: '学费' }` becomes 'Tuition'.
  if (isText(value)) return value[call.language];
  // The walk reaches any depth, so the `files` of each child in `personBenefitChildEdu` are
  // converted like those at the top. Ids under any other name would stay bare strings.
  return Object.fromEntries(
    Object.entries(value).map(([name, one]) => [
      name,
      name === 'files' ? personnelFiles(call, one) : shown(one, call),
    ]),
  );
}

/** A form that keeps its own record, in which labels are `Text`s and `files` are attachment ids. */
export const eForm = (type: string, prefix: string, name: Text, seed: (cast: Cast, nth: number) => Fields) =>
  defineKind<Fields>({
    type,
    name,
    prefix,
    record: 'history',
    isHr: true,
    // The language is chosen at each reading, so one stored record serves readers of either
    // language.
    fields: ({ data }, call) => ({ obj: shown(data, call) }),
    detail: ({ data }, call) => ({ newPersonnelData: shown(data, call) }),
    seeds: (cast) => inEveryState((nth) => seed(cast, nth)),
  });

export const resignation = eForm('RESIGNATION', 'RS', { en: 'Resignation', zh: '辞职申请' }, ({ day }) => ({
  resignationDate: day(90),
  reasonLabel: optionOf('lookup-RESIGNATION_REASON', 'studies').label,
  accountName: '6222020200112233445',
  bankName: { en: 'Granite Bank', zh: '磐石银行' },
  linkName: { en: 'Mei Lin', zh: '林梅' },
  telePhone: '+86 13800000021',
  remark: { en: 'My course begins in spring.', zh: '春季开学。' },
  files: [sample.note],
}));

/**
 * Taken by position: another type put first in the table would change what the seed below tells.
 */
const wedding = subsidyTypes[0]!;

/**
 * Both funds come from the table, here 2000 and 500. The gift must be on offer whenever the seeds
 * are made: 'tea' has no dates and passes, while 'cake' would be refused.
 */
export const congratulation = eForm(
  'CCSUBSIDY',
  'CC',
  { en: 'Congratulation or condolence fund', zh: '庆吊金' },
  ({ day, employee }) => ({
    eventTypeLabel: wedding.name,
    eventTypeDetailLabel: wedding.children[0]!.name,
    dateEvent: `${day(20)} 00:00:00`,
    subsidyCompanyFund: wedding.children[0]!.company,
    subsidyEmployeeFund: wedding.children[0]!.employee,
    gift: optionOf('lookup-TQVGIFT', 'tea').label,
    giftLocation: { en: '12 Lakeside Road', zh: '湖滨路 12 号' },
    appliedPersonName: employee.name,
    relationshipLabel: optionOf('lookup-RELATION', 'self').label,
    requestBirthDate: '1995-04-12',
    files: [sample.photo, sample.pdf],
  }),
);

/** The seeds tell of a pregnancy that is over, so that a new one can be reported. */
export const pregnancy = eForm(
  'PREGNANCYINFO',
  'PG',
  { en: 'Pregnancy notice', zh: '怀孕信息' },
  ({ day }) => ({
    expectedDeliverDate: day(-40),
    pregnancyStatus: 'pregnant-n',
    pregnancyStatusLabel: optionOf('lookup-Pregnancy_YesNo', 'pregnant-n').label,
    actualDeliverDate: day(-45),
    gestationEndDate: '',
    linkName: { en: 'Mei Lin', zh: '林梅' },
    files: [sample.note],
  }),
);

/**
 * Takes a single attachment id and wraps it, since `files` has to be a list.
 */
const child = (name: Text, grade: string, subsidyAmount: number, file: string) => ({
  name,
  subsidyProject: optionOf('lookup-SUBSIDY_PROJECT', 'tuition').label,
  school: { en: 'Lakeside Primary School', zh: '湖滨小学' },
  grade,
  term: optionOf('lookup-TERM', 'autumn').label,
  subsidyAmount,
  remark: '',
  files: [file],
});

/**
 * The total is written by hand and has to match the children: 700 + 500 = 1200.
 */
export const childrenSubsidy = eForm(
  'CHILDRENSUBSIDY',
  'CE',
  { en: 'Children’s education subsidy', zh: '子女教育补助' },
  () => ({
    subsidyAmount: 1200,
    personBenefitChildEdu: [
      child({ en: 'Anna Lin', zh: '林安' }, '4', 700, sample.receipt),
      child({ en: 'Ben Lin', zh: '林本' }, '1', 500, sample.pdf),
    ],
  }),
);

/**
 * The settled period, days -60 to -30, lies within the course, days -120 to 60.
 */
const course = ({ day }: Cast, language: string, subsidyAmount: number, files: string[]) => ({
  courseLabel: optionOf('lookup-LANGUAGE', language).label,
  orgName: { en: 'Riverside Language School', zh: '滨江语言学校' },
  courseStartDate: day(-120),
  courseEndDate: day(60),
  totalAmount: 900,
  settlementStartDate: day(-60),
  settlementEndDate: day(-30),
  subsidyAmount,
  remark: '',
  files,
});

export const trainingSubsidy = eForm(
  'TRAININGSUBSIDY',
  'LT',
  { en: 'Language training subsidy', zh: '外语培训补助' },
  (cast) => ({
    personBenefitTrainingItemViewList: [
      course(cast, 'en', 100, [sample.receipt]),
      course(cast, 'ko', 50.5, [sample.note]),
    ],
  }),
);
