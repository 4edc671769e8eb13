/*
 * Holds the fixed choices of both trip forms. Other modules send these entries out by id and
 * caption and look up the ids that come back in the same arrays. A filed trip refers to the
 * entries themselves, which is why currencies can be compared by identity. Order matters too,
 * because the sample trips pick their entries by position.
 */
import type { Text } from '../data/text';

export interface Named {
  /**
   * Comes back from the client as the choice made, so it has to be unique within its list, though
   * not across lists.
   */
  id: string;
  name: Text;
}

/**
 * Without `zh` the English caption serves both languages, as for the currencies: 'CNY' becomes the
 * id 'currency-CNY' with the name CNY in each.
 */
const named = (id: string, en: string, zh = en): Named => ({ id, name: { en, zh } });

export const currencies = ['CNY', 'USD', 'EUR', 'JPY'].map((code) => named(`currency-${code}`, code));

/**
 * The sample expenses use the first and the fourth entry.
 */
export const costCategories = [
  named('transport', 'Transport', '交通费'),
  named('hotel', 'Hotel', '住宿费'),
  named('meals', 'Meals', '餐费'),
  named('other', 'Other', '其他'),
];

export const projects = [
  named('project-1', 'P-2041 Spring teas', 'P-2041 春茶采购'),
  named('project-2', 'P-2055 Cold chain audit', 'P-2055 冷链审计'),
  named('project-3', 'P-2102 Lakeside opening', 'P-2102 湖畔店开业'),
  named('project-4', 'P-2118 Own brand', 'P-2118 自有品牌'),
  named('project-5', 'P-2130 Autumn trade fair', 'P-2130 秋季展会'),
  named('project-6', 'T-0007 Till training', 'T-0007 收银培训'),
  named('project-7', 'T-0012 Food safety', 'T-0012 食品安全'),
];

/**
 * The sample older trips are charged to the second entry.
 */
export const costOwners = [named('1', 'Own store', '本门店'), named('2', 'Head office', '总部')];

export interface TripType extends Named {
  /**
   * Optional here, while an older type must have one.
   */
  description?: Text;
  /** A day off that is spent abroad counts as a working day. */
  countsDaysOff?: true;
}

export const tripTypes: TripType[] = [
  {
    ...named('domestic', 'Domestic', '国内出差'),
    description: {
      en: 'Second-class rail; hotels up to 450 a night.',
      zh: '高铁二等座，住宿每晚不超过450元。',
    },
  },
  { ...named('abroad', 'Abroad', '国际出差'), countsDaysOff: true },
];

export interface OlderType extends Named {
  description: Text;
  /**
   * Settles the unit throughout: whether days or hours are summed, which unit code the client must
   * send, and whether the amount is rounded up.
   */
  isInDays: boolean;
  /** Full day, first half, second half, flexible: 0 to 3. */
  modes: number[];
  /** Above so many hours it needs a photo; 0: always. */
  proofAbove?: number;
}

/**
 * `proofAbove` is in hours even for a type that is counted in days: 16 is two days of 8 hours. An
 * official trip of exactly 2 days therefore needs no photo, while one of 2.5 days, which is 20
 * hours, does.
 */
export const olderTypes: OlderType[] = [
  {
    ...named('official', 'Official trip', '公务出差'),
    description: {
      en: 'Trips of <b>more than two days</b> need a photo of the invitation.',
      zh: '<b>超过两天</b>的出差需上传邀请函。',
    },
    isInDays: true,
    modes: [0, 1, 2, 3],
    proofAbove: 16,
  },
  {
    ...named('errand', 'Local errand', '市内公出'),
    description: {
      en: 'Counted in whole hours. More than 40 need a photo.',
      zh: '按整小时计，超过40小时需上传凭证。',
    },
    isInDays: false,
    modes: [3],
    proofAbove: 40,
  },
  {
    ...named('course', 'Course', '外出培训'),
    description: { en: 'Please attach the enrolment.', zh: '请上传报名凭证。' },
    isInDays: false,
    modes: [0, 1, 2],
    proofAbove: 0,
  },
];

export interface OwnField extends Named {
  /** "0" integer, "1" decimal, "2" text, "3" date, "4" to "6" options. */
  type: string;
  /**
   * Never false: an optional field leaves it out.
   */
  isRequired?: true;
  /**
   * It is the presence of this list, not `type`, that makes `ownValuesIn` treat the field as a
   * choice.
   */
  options?: Named[];
}

/**
 * The vehicle is checked against its options, the companions against the pattern for digits and
 * the booking date against the one for dates.
 */
export const ownFields: OwnField[] = [
  {
    ...named('vehicle', 'Travelling by', '交通工具'),
    type: '4',
    isRequired: true,
    options: [named('10', 'Train', '火车'), named('20', 'Plane', '飞机'), named('30', 'Car', '汽车')],
  },
  { ...named('companions', 'Companions', '同行人数'), type: '0' },
  { ...named('booked', 'Booked on', '订票日期'), type: '3' },
];

/** The rows of the older form that a company can switch on, with their captions. */
export const olderRows = [
  named('job', 'Job', '职位'),
  named('cellphone', 'Phone', '手机'),
  named('costBelong', 'Charged to', '费用归属'),
  named('department', 'Department', '部门'),
  named('officeLocation', 'Place of work', '办公地点'),
  named('projectCodeId', 'Project', '项目'),
  named('specificMatters', 'What is planned', '具体事项'),
  named('customerRelevant', 'Whom you meet', '拜访对象'),
  named('expensesDetail', 'Add an expense', '添加费用明细'),
  named('advanceAllCost', 'Advance', '预支费用'),
];

/** The oldest back end pays no advances, and asks for less. */
export const showsRow = (company: string, key: string) =>
  company !== 'sandbox0' ||
  !['advanceAllCost', 'costBelong', 'projectCodeId', 'customerRelevant'].includes(key);
