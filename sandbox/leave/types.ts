import type { Tenant } from '../data/tenants';
import type { Text } from '../data/text';
import { type CustomField, weddingFields } from './customFields';

export type Mode = 'day' | 'firstHalf' | 'secondHalf' | 'range' | 'lateStart' | 'earlyLeave';

export interface LeaveType {
  id: string;
  name: Text;
  unit: 'D' | 'H';
  modes: Mode[];
  description?: Text;
  /** A year's allowance in its unit, and what was used of it before the book begins. Without one there is no limit. */
  allowance?: { granted: number; carriedOver?: number; usedBefore: number };
  /** A photo is needed above this amount. */
  photoAbove?: number;
  takesOnePhoto?: true;
  mayRepeat?: true;
  /** The reasons that ask for a remark get one. */
  needsReason?: true;
  /** Has neither reason nor remark. */
  isPrivate?: true;
  /** The first-level type under which it is offered. */
  group?: Text;
  /** Of the children for whom it is granted. */
  birthdays?: string[];
  customFields?: CustomField[];
}

const family: Text = { en: 'Family leave', zh: '家庭事务假' };
const everyMode: Mode[] = ['day', 'firstHalf', 'secondHalf', 'range'];

const lateOrEarly: LeaveType = {
  id: 'e7731da0-1c1f-4344-a461-f427978a7d61',
  name: { en: 'Carer’s hour', zh: '照护假' },
  unit: 'H',
  modes: ['lateStart', 'earlyLeave'],
};

export const leaveTypes: LeaveType[] = [
  {
    id: 'ANNUAL',
    name: { en: 'Annual leave', zh: '年假' },
    unit: 'D',
    modes: everyMode,
    description: {
      en: 'Please ask a week ahead. What’s left of last year’s days is used first.',
      zh: '请提前一周申请。上年结余的假期将优先使用。',
    },
    allowance: { granted: 10, carriedOver: 2, usedBefore: 3.5 },
    mayRepeat: true,
  },
  {
    id: 'SICK',
    name: { en: 'Sick leave', zh: '病假' },
    unit: 'D',
    modes: everyMode,
    description: { en: 'Longer sick leave needs a doctor’s note.', zh: '较长的病假需提供医生证明。' },
    allowance: { granted: 6, usedBefore: 0 },
    photoAbove: 2,
  },
  {
    id: 'PERSONAL',
    name: { en: 'Personal leave', zh: '事假' },
    unit: 'H',
    modes: everyMode,
    mayRepeat: true,
    needsReason: true,
  },
  {
    id: 'TOIL',
    name: { en: 'Time off in lieu', zh: '调休' },
    unit: 'H',
    modes: ['range'],
    allowance: { granted: 22, usedBefore: 8 },
    mayRepeat: true,
  },
  {
    id: 'MARRIAGE',
    name: { en: 'Marriage leave', zh: '婚假' },
    unit: 'D',
    modes: ['day'],
    group: family,
    photoAbove: 0,
    takesOnePhoto: true,
    customFields: weddingFields,
  },
  {
    id: 'BEREAVEMENT',
    name: { en: 'Bereavement leave', zh: '丧假' },
    unit: 'D',
    modes: ['day'],
    group: family,
    isPrivate: true,
  },
  {
    id: 'NURSING',
    name: { en: 'Breastfeeding leave', zh: '哺乳假' },
    unit: 'H',
    modes: ['lateStart', 'earlyLeave'],
    birthdays: [`${new Date().getFullYear() - 1}-11-08`],
  },
  lateOrEarly,
];

export const typesAt = ({ code }: Tenant): LeaveType[] =>
  leaveTypes.filter((type) => type !== lateOrEarly || code === 'brevik');

/** Some clients' forms have rules for types that they know by number. */
const ownIds: Record<string, Record<string, string> | undefined> = {
  vornel: { ANNUAL: '1', SICK: '18' },
  learning: { PERSONAL: '18', SICK: '19' },
};

export const wireIdOf = ({ id }: LeaveType, { code }: Tenant): string => ownIds[code]?.[id] ?? id;

export const codeOf = (type: LeaveType): string =>
  `L${String(leaveTypes.indexOf(type) + 1).padStart(2, '0')}`;

export const reasons = [
  { id: 'R1', text: { en: 'Family matters', zh: '家中有事' } },
  { id: 'R2', text: { en: 'Health', zh: '身体不适' } },
  { id: 'R3', text: { en: 'Holiday', zh: '休假旅行' } },
  { id: 'R9', text: { en: 'Something else', zh: '其他' }, needsRemark: true },
];
