/*
 * Holds the fixed choices of the overtime form and decides which meal rule a company has. The
 * lists supply both what is offered and what a submission may name. policyOf derives the rule from
 * the tenant on each call, and the other modules branch on its result instead of on tenant codes.
 */
import type { Tenant } from '../data/tenants';
import type { Text } from '../data/text';
import { usesNewWorkflow } from '../forms/settings';
import type { Span } from '../schedule/shifts';

/**
 * Names the kind of form and also the process whose workflow setting is looked up.
 */
export const OVERTIME = 'PROCESSOVERTIMEFORM';

export interface Named {
  id: string;
  name: Text;
}

/**
 * The order matters: the first type is the preset, and the samples treat the second as time off.
 */
export const overtimeTypes: Named[] = [
  { id: 'PAID', name: { en: 'Paid overtime', zh: '计薪加班' } },
  { id: 'TOIL', name: { en: 'Overtime for time off', zh: '调休加班' } },
];

export const reasons: Named[] = [
  { id: 'R1', name: { en: 'Stocktaking', zh: '盘点' } },
  { id: 'R2', name: { en: 'Late delivery', zh: '到货延误' } },
  { id: 'R3', name: { en: 'Standing in for a colleague', zh: '替同事顶班' } },
];

/**
 * The first one is preselected on the form.
 */
export const costDepartments: Named[] = [
  { id: 'CC10', name: { en: 'Riverside store', zh: '滨江店' } },
  { id: 'CC20', name: { en: 'Lakeside store', zh: '湖畔店' } },
  { id: 'CC30', name: { en: 'Distribution centre', zh: '配送中心' } },
];

/**
 * Spans are clock times without a date, so the night meal at 00:30 is offered to overtime from
 * 18:00 to 02:00 as well as to one that starts at 00:00. Samples tick the meal with id 3.
 */
export const mealTypes: (Named & { span: Span })[] = [
  { id: '1', name: { en: 'Lunch', zh: '午餐' }, span: ['12:00', '12:30'] },
  { id: '3', name: { en: 'Dinner', zh: '晚餐' }, span: ['19:00', '19:30'] },
  { id: '5', name: { en: 'Night meal', zh: '夜宵' }, span: ['00:30', '01:00'] },
];

/** Hours a month. */
export const SAFE_LIMIT = 36;
/** A break lasts a multiple of these minutes. */
export const BREAK_UNIT = 30;
export const FIXED_MEAL_MINUTES = 30;
/**
 * Built from the number that is deducted, so that the label and the calculation can't drift apart.
 */
export const FIXED_MEAL = { Key: 'DINE', Val: String(FIXED_MEAL_MINUTES) };

export interface Policy {
  /** `listed`: meal types to tick, and breaks of one's own. */
  meals: 'listed' | 'typed' | 'fixed' | 'locked';
  /** Cost department, custom fields and the choice of the actual date. */
  hasExtras: boolean;
}

export function policyOf(tenant: Tenant): Policy {
  const hasExtras = tenant.code === 'sandbox';
  // The workflow decides first: with the new one a company has a fixed or locked meal, whatever
  // its code says about typing below.
  if (usesNewWorkflow(tenant, OVERTIME))
    return { meals: tenant.code === 'sandbox1' ? 'locked' : 'fixed', hasExtras };
  return { meals: ['sandbox2', 'flexible'].includes(tenant.code) ? 'typed' : 'listed', hasExtras };
}

/**
 * Locked counts too: the meal is deducted in both cases, but a locked one can't be switched off.
 */
export const hasFixedMeal = ({ meals }: Policy) => meals === 'fixed' || meals === 'locked';
