/*
 * Works out which overtime settings an approver sees and may change, checks the changed meal
 * breaks and turns the result into request fields. `overtimeChoicesOf` reads the form as applied
 * for, and `OvertimeChanges` holds only what was touched, so an undefined entry falls back to the
 * form's value. The older and newer bodies have separate parameter builders, and for the newer one
 * `recomputeHours` first fetches hours that depend on the meal deduction.
 */
import { t } from '@/core/i18n';
import { post, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { type Fields, fieldsOf } from '@/core/read';
import { sessionId } from '@/core/session/requestFields';
import { systemParameter } from '@/forms/common';
import { isComplete, type MealBreak, minutesOf } from '@/forms/common/mealBreaks';
import type { SignOffPlan } from './signOffPlan';
import '../texts';

/** What the approver has changed. Everything else goes back as the form has it. */
export interface OvertimeChanges {
  isCompTime?: boolean;
  deductsMeal?: boolean;
  /**
   * The whole selection, not the difference: an empty list clears every meal, undefined keeps
   * those ticked on the form.
   */
  mealIds?: readonly string[];
  breaks?: readonly MealBreak[];
}

export interface Choice {
  isShown: boolean;
  /**
   * Whether the approver may change it. While this is false, `chosen` ignores any change.
   */
  isOpen: boolean;
  /** As applied for. */
  value: boolean;
}

export interface OvertimeChoices {
  compTime: Choice;
  deduction: Choice;
  meals: { isShown: boolean; isOpen: boolean; all: { id: string; title: string }[]; ids: string[] };
  breaks: { isShown: boolean; isOpen: boolean; limit: number; all: MealBreak[] };
  /** The child forms don't all ask for the same. */
  differ: boolean;
}

function compTimeOf(form: Fields): Choice {
  const info = form.record('OTSubInfo');
  const isShown = info.flag('CompTimeIsVisable');
  return {
    isShown,
    isOpen: isShown && info.flag('IsAllowedToModifyCompTime'),
    value: info.flag('IsCompTime'),
  };
}

/**
 * Shown exactly when it may be changed. The form's value is still read when hidden, because it
 * goes back in the request.
 */
function deductionOf(child: Fields): Choice {
  const info = child.record('OTSubInfo');
  const isOpen = info.flag('IsAllowedToModifyReduceMealTime');
  return { isShown: isOpen, isOpen, value: info.flag('IsDeductDine') };
}

/**
 * With a value of `true` and a change to `false`, an open choice gives `false` and a closed one
 * `true`. `??` is needed here, since `||` would lose a deliberate `false`.
 */
const chosen = ({ isOpen, value }: Choice, change?: boolean) => (isOpen ? (change ?? value) : value);

/** Of several child forms, the first one's. */
export function overtimeChoicesOf({ detail, items, body, isCombination }: SignOffPlan): OvertimeChoices {
  const { fields } = detail;
  const isNewer = body === 'newer';
  // An item without a child stands for the form itself. With no items at all, `first` also falls
  // back to the form's fields.
  const rows = items.map(({ child }) => child?.fields ?? fields);
  const [first = fields] = rows;
  const info = fields.record('OTSubInfo');
  // The newer body reads from empty fields, so it gets no meals and the meal choice stays hidden.
  const meals = (isNewer ? fieldsOf({}) : info).rows('MealTypeList', (meal) => ({
    id: meal.text('Id'),
    title: `${meal.text('MealName')}  ${meal.text('MealTimeFrom')} - ${meal.text('MealTimeTo')}`,
    isChecked: meal.flag('IsChecked'),
  }));
  const fixedMeal = {
    isShown: fields.flag('ShowDeineFixed'),
    isOpen: fields.flag('DineMealEnable'),
    value: fields.flag('IsDineFixed'),
  };
  // Compares each row with the first: true, true, false differ. If the first row doesn't show the
  // choice, differences in the others aren't reported.
  const differsIn = (read: (row: Fields) => Choice) =>
    read(first).isShown && rows.some((row) => read(row).value !== read(first).value);
  return {
    compTime: compTimeOf(first),
    deduction: isNewer ? deductionOf(first) : fixedMeal,
    meals: {
      isShown: info.flag('MealTypeVisible') && meals.length > 0,
      isOpen: info.flag('IsAllowedToModifyMealType'),
      all: meals,
      ids: meals.filter(({ isChecked }) => isChecked).map(({ id }) => id),
    },
    breaks: {
      isShown: info.flag('CustomMealVisable'),
      // Only the older item of the list body has a place for them.
      isOpen: info.flag('CustomMealEnable') && body === 'older' && !isCombination,
      limit: info.number('MealTimeLimit') ?? 0,
      all: info.rows('MealPartlist', (one) => ({
        startTime: one.time('startTime'),
        endTime: one.time('endTime'),
      })),
    },
    differ: differsIn(compTimeOf) || differsIn(deductionOf),
  };
}

/** Only what the approver can mend is held against the form. */
export function breaksProblem(plan: SignOffPlan, changes: OvertimeChanges): string | undefined {
  const { isShown, isOpen, all } = overtimeChoicesOf(plan).breaks;
  // Breaks that the approver can't see or edit never block the decision.
  if (!plan.agreesToOvertime || !isShown || !isOpen) return undefined;
  const breaks = changes.breaks ?? all;
  // Needs its own check, because `every` below is true for an empty list and would let it pass.
  if (breaks.length === 0 && systemParameter('IsNeedMealType') === '1') {
    return t('mobile.module.overtime.meal.must.prompt');
  }
  return breaks.every(isComplete) ? undefined : t('mobile.module.overtime.pleaseentercomplete');
}

export function olderOvertimeParams(plan: SignOffPlan, changes: OvertimeChanges) {
  if (plan.isCombination) return null;
  const { compTime, deduction, meals, breaks } = overtimeChoicesOf(plan);
  // Filtering the form's own list keeps its order and drops ids it doesn't have: with a, b, c on
  // the form, a choice of c, a goes out as "a,c".
  const mealIds = meals.all.map(({ id }) => id).filter((id) => (changes.mealIds ?? meals.ids).includes(id));
  const parts = (changes.breaks ?? breaks.all).map((one) => ({ ...one, hours: minutesOf(one) }));
  // Conditional spreads leave a key out altogether when the form doesn't show that choice or has
  // no meals, instead of sending an empty value.
  return {
    PRI_Id: plan.detail.head.id,
    IsDineFixed: chosen(deduction, changes.deductsMeal),
    ...(compTime.isShown && { ModifiedCompTime: Number(chosen(compTime, changes.isCompTime)) }),
    ...(meals.all.length > 0 && { ModifiedMealId: mealIds.join(',') }),
    // Despite its name, `hours` holds minutes.
    ...(breaks.isShown && plan.body === 'older' && { MealPartList: parts }),
  };
}

/** `hours`: as worked out anew for this child form; 0 tells the back end to keep its own. */
export function newerOvertimeParams(child: Fields, changes: OvertimeChanges, hours = 0) {
  const dinner = child.record('OTSubInfo').record('toDinner');
  const deduction = deductionOf(child);
  // Flags go out as 1 or 0. Hours that were passed in count only if the deduction may be changed;
  // otherwise 0 is sent, so 2.5 becomes 0.
  return {
    ChangeToRest: Number(chosen(compTimeOf(child), changes.isCompTime)),
    IsDeductDine: Number(chosen(deduction, changes.deductsMeal)),
    ToDinner: dinner.has('Key', 'Val') ? `${dinner.text('Key')},${dinner.text('Val')}` : null,
    Hours: deduction.isOpen ? hours : 0,
  };
}

async function postEmployeeActualOTHours(row: Fields, deductsMeal: boolean): Promise<number> {
  const reply = await post(UrlCatalog.postEmployeeActualOTHours(), {
    sessionId: sessionId(),
    overTimeDate: row.raw('SchduleDate'),
    overTimeType: row.raw('OverTimeType'),
    startDate: row.raw('ActualStartDate'),
    endDate: row.raw('ActualEndDate'),
    startTime: row.raw('StartTime'),
    endTime: row.raw('EndTime'),
    personId: row.raw('EmpPersonId'),
    isDeductDine: Number(deductsMeal),
  });
  const hours = fieldsOf(reply).number('TotalHours');
  // A missing total must fail instead of becoming 0, because 0 would make the back end keep its
  // own hours without notice.
  if (hours === undefined) throw new RequestError({ text: t('mobile.approvals.sign.nohours') });
  return hours;
}

/** The hours of every child form by work item, once the approver has changed whether meals are deducted. */
export async function recomputeHours(
  { body, detail }: SignOffPlan,
  { deductsMeal }: OvertimeChanges,
): Promise<ReadonlyMap<string, number>> {
  // Tests for undefined, not for falsehood: switching the deduction off changes the hours too.
  // Untouched or older forms send no request and get an empty map.
  if (body !== 'newer' || deductsMeal === undefined) return new Map();
  // One request per child of the form, chosen or not, all started together. A single failure
  // rejects the whole map, so no partly recomputed hours reach the caller.
  const hours = detail.children.map(
    async ({ workItemId, fields }) =>
      [workItemId, await postEmployeeActualOTHours(fields, deductsMeal)] as const,
  );
  return new Map(await Promise.all(hours));
}
