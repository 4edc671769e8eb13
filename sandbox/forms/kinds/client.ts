/*
 * Defines the HR e-forms, each by a call to `eForm` with its type, number prefix, name and sample
 * record. The data of such a form is a function of the language, not a finished record, so one
 * item can be rendered for readers of either language. The samples take their dates from the cast,
 * relative to today.
 */
import type { Language, Text } from '../../data/text';
import type { Fields } from '../../wire/endpoint';
import { type Cast, defineKind, inEveryState } from '../kind';

/** The form's own record, with its labels in the reader's language. */
export type EForm = (language: Language) => Fields;

const eForm = (
  type: string,
  prefix: string,
  name: Text,
  sample: (cast: Cast, language: Language) => Fields,
) =>
  defineKind<EForm>({
    type,
    name,
    prefix,
    record: 'history',
    isHr: true,
    // The same record goes out under two names: as `obj` in lists and details, and as
    // `newPersonnelData` in the detail alone.
    fields: ({ data }, { language }) => ({ obj: data(language) }),
    detail: ({ data }, { language }) => ({ newPersonnelData: data(language) }),
    // The outer function ignores which seed it is for and returns the inner one, which is the
    // item's data. All five states therefore show the same record.
    seeds: (cast) => inEveryState(() => (language) => sample(cast, language)),
  });

export const resignation = eForm(
  'RESIGNATION',
  'RS',
  { en: 'Resignation', zh: '辞职申请' },
  ({ day }, language) => ({
    resignationDate: day(90),
    reasonLabel: { en: 'Further studies', zh: '继续深造' }[language],
  }),
);

/**
 * Its date carries a midnight time, unlike the plain dates of the other samples.
 */
export const congratulation = eForm(
  'CCSUBSIDY',
  'CC',
  { en: 'Congratulation or condolence fund', zh: '庆吊金' },
  ({ day }, language) => ({
    eventTypeLabel: { en: 'Wedding', zh: '结婚' }[language],
    eventTypeDetailLabel: { en: 'Own', zh: '本人' }[language],
    dateEvent: `${day(20)} 00:00:00`,
  }),
);

export const selfDevelopment = eForm(
  'SELFDEVELOPMENTSUBSIDY',
  'SD',
  { en: 'Self-development subsidy', zh: '自我开发补助' },
  ({ day }, language) => ({
    applyYear: day(0).slice(0, 4),
    applyQuarterLabel: { en: 'First quarter', zh: '第一季度' }[language],
  }),
);

export const pregnancy = eForm(
  'PREGNANCYINFO',
  'PG',
  { en: 'Pregnancy notice', zh: '怀孕信息' },
  ({ day }) => ({
    expectedDeliverDate: day(140),
    actualDeliverDate: '',
    gestationEndDate: '',
  }),
);

export const childrenSubsidy = eForm(
  'CHILDRENSUBSIDY',
  'CE',
  { en: 'Children’s education subsidy', zh: '子女教育补助' },
  () => ({ subsidyAmount: 1200 }),
);

export const trainingSubsidy = eForm(
  'TRAININGSUBSIDY',
  'LT',
  { en: 'Language training subsidy', zh: '外语培训补助' },
  () => ({ personBenefitTrainingItemViewList: [{ subsidyAmount: 100 }, { subsidyAmount: 50.5 }] }),
);
