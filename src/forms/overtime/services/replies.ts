/*
 * Reads the three raw replies into the shapes that the form works with. Each reader wraps the
 * untyped reply and gives missing fields a default, or undefined where "not said" must differ from
 * "no". The preset starts a date, the rule settles how meals are deducted from a span, and the
 * hours bring a total together with the choices offered beside it.
 */
import { fieldsOf } from '@/core/read';
import type { Choice } from '@/forms/common/apply';
import { type CustomFields, readCustomFields } from '@/forms/common/custom';

/** Hours of the period that the safe limit holds for. */
export interface Amount {
  period: number;
  approved: string;
  applying: string;
  /**
   * Stays undefined when the reply has none, unlike the two sums, which become '0'; a missing
   * limit is thus not a limit of zero.
   */
  limit?: string;
}

/** What the back end proposes for a date. */
export interface Preset {
  type?: Choice;
  code: string;
  /** Offered to companies with accruals. */
  types: Choice[];
  start: string;
  dayTypeId: string;
  /**
   * Tells only whether the reply has a `DayType` field, whatever its value.
   */
  namesActualDay: boolean;
  showsActualDay: boolean;
  /**
   * The ids are the same codes that `dayTypeId` holds.
   */
  actualDays: { id: string; note: string }[];
  reasons: Choice[];
  /** Undefined where the back end doesn't say. */
  showsRemark?: boolean;
  needsRemark: boolean;
  amount: Amount;
  custom: CustomFields;
}

/**
 * Pairs a day code with the stem of two field names: 'NextDay' leads to `ShowNextDay`, which
 * decides whether the day is listed, and `NextDayDesc`, its note.
 */
const dayFields = [
  ['-1', 'BeforeDay'],
  ['0', 'ActualDay'],
  ['1', 'NextDay'],
] as const;

export function readPreset(wire: unknown): Preset {
  const reply = fieldsOf(wire);
  return {
    type: reply.has('OTType') ? { id: reply.text('OTType'), label: reply.text('OTName') } : undefined,
    code: reply.text('OTCode'),
    types: reply.rows('OTTypeInfos', (row) => ({ id: row.text('OTType'), label: row.text('OTName') })),
    start: reply.time('StartTime') || '00:00',
    dayTypeId: reply.text('DayTypeId') || '0',
    namesActualDay: reply.has('DayType'),
    showsActualDay: reply.flag('ShowStartDate'),
    actualDays: dayFields
      .filter(([, name]) => reply.flag(`Show${name}`))
      .map(([id, name]) => ({ id, note: reply.text(`${name}Desc`) })),
    reasons: reply.rows('ReasonList', (row) => ({ id: row.text('ReasonId'), label: row.text('ResonDesc') })),
    showsRemark: reply.has('ShowFormDetail') ? reply.flag('ShowFormDetail') : undefined,
    needsRemark: reply.flag('ShowFormDetail') && reply.flag('IsDetailRequired'),
    amount: {
      period: reply.number('OTModel') ?? 0,
      approved: reply.decimal('ApprovedOTHours') ?? '0',
      applying: reply.decimal('ApplyingOTHours') ?? '0',
      limit: reply.decimal('SecurityOTHours'),
    },
    custom: readCustomFields(reply.raw('CustomFields')),
  };
}

/** How meals are deducted from one span. What isn't offered is undefined. */
export interface Rule {
  /**
   * Decides whether a typed amount or the ticked ids are sent; typing wins if both are offered.
   */
  isMealTyped: boolean;
  mealTypes?: { options: Choice[]; ticked: string[]; isLocked: boolean };
  deduction?: { isLocked: boolean };
  /**
   * Read even when `deduction` is undefined, so the value is sent although the person has no
   * switch for it.
   */
  deductsMeal: boolean;
  toDinner: string | null;
  breaks?: { limit: number };
}

export function readRule(wire: unknown): Rule {
  const reply = fieldsOf(wire);
  // The flag of the whole reply ticks each row, even one without a mark of its own: rows 3 and 5
  // then give ticked ['3', '5'].
  const meals = reply.rows('MealTypeList', (row) => ({
    id: row.text('Id'),
    label: row.text('MealName'),
    isTicked: reply.flag('IsSelectedAllMeal') || row.flag('IsChecked'),
  }));
  // Key 'K' and value 30 become 'K,30'. Without the field the result is null, not a lone comma.
  const dinner = reply.record('toDinner');
  return {
    isMealTyped: reply.flag('ManualMealModeVisable'),
    mealTypes:
      reply.flag('IsExistsMealType') && reply.flag('MealTypeVisible')
        ? {
            options: meals,
            ticked: meals.filter(({ isTicked }) => isTicked).map(({ id }) => id),
            isLocked: !reply.flag('IsAllowedToModifyMealType'),
          }
        : undefined,
    deduction: reply.flag('ShowDeineFixed') ? { isLocked: !reply.flag('DineMealEnable') } : undefined,
    deductsMeal: reply.flag('IsDeneFixed'),
    toDinner: reply.has('toDinner') ? `${dinner.text('Key')},${dinner.text('Val')}` : null,
    breaks:
      reply.flag('CustomMealVisable') && reply.flag('CustomMealEnable')
        ? { limit: reply.number('MealTimeLimit') ?? 0 }
        : undefined,
  };
}

/** The choices that come with the hours. */
export interface Offer {
  /** Empty unless the type may be changed. */
  types: Choice[];
  showsCompTime: boolean;
  /** Undefined where the back end doesn't say. */
  mayChangeCompTime?: boolean;
  isCompTime: boolean;
  /** The older form sends it back as it came, where there is no choice. */
  compTimeAsSent: unknown;
  /**
   * `usual` applies when the person has picked nothing or the pick is no longer among the options.
   */
  departments?: { options: Choice[]; usual: Choice };
}

/**
 * The total travels with the offer but is stored apart from it, because it is dropped on changes
 * that leave the offer standing.
 */
export interface Hours extends Offer {
  total: string;
}

export function readHours(wire: unknown): Hours {
  const reply = fieldsOf(wire);
  const choices = (name: string) =>
    reply.rows(name, (row) => ({ id: row.text('value'), label: row.text('label') }));
  // All three fields must be present, or the departments count as not sent and `afterHours` keeps
  // the earlier ones.
  const hasDepartments = ['costDepartmentList', 'costDepartment', 'costDepartmentLabel'].every(
    (name) => reply.wire[name] != null,
  );
  return {
    total: reply.text('TotalHours').trim(),
    types: reply.flag('CanEditOvertimeType') ? choices('OverTimeTypeList') : [],
    showsCompTime: reply.flag('CompTimeVisible'),
    mayChangeCompTime: reply.has('IsAllowedToModifyCompTime')
      ? reply.flag('IsAllowedToModifyCompTime')
      : undefined,
    isCompTime: reply.flag('IsCompTime'),
    compTimeAsSent: reply.wire.IsCompTime,
    departments: hasDepartments
      ? {
          options: choices('costDepartmentList'),
          usual: { id: reply.text('costDepartment'), label: reply.text('costDepartmentLabel') },
        }
      : undefined,
  };
}
