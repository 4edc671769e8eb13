import { getNewWorkflowParams } from '@/core/common';
import { getNowFormatDate } from '@/core/dates';
import { readTypedAmount } from '@/core/decimal';
import { FormConsts } from '@/core/forms/FormConsts';
import { t } from '@/core/i18n';
import { readFlag } from '@/core/read';
import { session } from '@/core/session';
import type { Choice } from '@/forms/common/apply';
import { Attachments, attachmentLimit, uploads } from '@/forms/common/attachments';
import { type CustomFields, noCustomFields } from '@/forms/common/custom';
import { systemParameter } from '@/forms/common/kinds/formFields';
import type { MealBreak } from '@/forms/common/mealBreaks';
import { amountProblemText } from '@/ui/forms/amountProblemText';
import type { Offer, Preset, Rule } from './replies';
import '../texts';

const OVERTIME = FormConsts.FORMTYPE_PROCESSOVERTIMEFORM;

/** The two forms do the same job, but speak to the back end differently. */
export type Variant = 'older' | 'cloud';

/** Each answer leads to the next question. */
export type Step = 'preset' | 'rule' | 'hours';

export type TimeType = 'hour' | 'minute';

export interface Values {
  readonly isCloud: boolean;
  readonly isNewWorkflow: boolean;
  /** Start and end are "YYYY-MM-DD HH:mm", not "HH:mm". */
  readonly hasDates: boolean;
  readonly files: Attachments;

  /** The question that is still open. `round` tells it from the last one of its kind. */
  due?: { step: Step; round: number };
  /** It could not be answered. */
  hasFailed?: boolean;
  preset?: Preset;
  rule?: Rule;
  offer?: Offer;
  /** Known only while everything that they were worked out from is unchanged. */
  hours?: string;
  /** The last answer brought another type, for which the hours are asked once more. */
  isRetyped?: boolean;
  /** Undefined until the company has said so. */
  showsReason?: boolean;
  showsTimeType: boolean;

  date: string;
  /** The person's own choices, as opposed to the back end's proposals. */
  pickedType?: Choice;
  pickedCompTime?: boolean;
  pickedDepartment?: Choice;
  dayTypeId: string;
  start: string;
  end: string;
  /** Undefined until something is typed. */
  mealTime?: string;
  timeType: TimeType;
  mealIds: readonly string[];
  deductsMeal: boolean;
  breaks: readonly MealBreak[];
  reason?: Choice;
  remark: string;
  custom: CustomFields;
}

let rounds = 0;

export const dueFor = (step: Step) => ({
  due: { step, round: ++rounds },
  hasFailed: false,
  hours: undefined,
  isRetyped: false,
});

/** The question whose answer is on its way. */
export const askedStep = ({ due, hasFailed }: Values): Step | undefined =>
  hasFailed ? undefined : due?.step;

export const noSpan = {
  rule: undefined,
  offer: undefined,
  hours: undefined,
  pickedCompTime: undefined,
  end: '',
  mealTime: undefined,
  timeType: 'hour',
  mealIds: [],
  deductsMeal: false,
  breaks: [],
} satisfies Partial<Values>;

export const noPreset = {
  ...noSpan,
  preset: undefined,
  pickedType: undefined,
  reason: undefined,
  dayTypeId: '0',
  start: '',
  custom: noCustomFields,
} satisfies Partial<Values>;

function attachmentsFor(isCloud: boolean): Attachments {
  const limit = attachmentLimit(OVERTIME, 0);
  if (isCloud) return new Attachments({ limit, upload: uploads.api });
  const takesIds = String(session.loginResponseData?.BackGroundVersion).includes('Y');
  return new Attachments({ limit, upload: takesIds ? uploads.cloud : undefined, uploadAt: 'submit' });
}

export function startValues(variant: Variant): Values {
  const isCloud = variant === 'cloud';
  const isNewWorkflow = getNewWorkflowParams(OVERTIME);
  return {
    isCloud,
    isNewWorkflow,
    hasDates: isNewWorkflow && !isCloud,
    files: attachmentsFor(isCloud),
    showsReason: isCloud ? undefined : true,
    showsTimeType: false,
    date: getNowFormatDate(),
    remark: '',
    ...noPreset,
    ...dueFor('preset'),
  };
}

const usesAccrual = () => readFlag(session.companyResponseData?.verSeven?.isUsedAccrual);

export const showsType = ({ isCloud }: Values) =>
  systemParameter('IsShowOTType') === '1' && !(isCloud && usesAccrual());

/** With accruals the older form takes its types from the preset. */
export const choosesPresetType = (values: Values) => !values.isCloud && usesAccrual() && showsType(values);

export function typeOptions(values: Values): Choice[] {
  if (values.isCloud) return values.offer?.types ?? [];
  return choosesPresetType(values) ? (values.preset?.types ?? []) : [];
}

/** None, when the person's choice is no longer offered: no other may take its place unnoticed. */
export function typeOf(values: Values): Choice | undefined {
  const { pickedType, preset } = values;
  const options = typeOptions(values);
  if (options.length > 0) return pickedType ? options.find(({ id }) => id === pickedType.id) : options[0];
  return choosesPresetType(values) ? undefined : (pickedType ?? preset?.type);
}

/** The type that the back end is asked about. */
export const askedType = (values: Values): string => (typeOf(values) ?? values.preset?.type)?.id ?? '';

export const mayChangeCompTime = ({ offer, isCloud }: Values): boolean =>
  offer?.showsCompTime === true && (offer.mayChangeCompTime ?? !isCloud);

export const isCompTime = (values: Values): boolean =>
  (mayChangeCompTime(values) ? values.pickedCompTime : undefined) ?? values.offer?.isCompTime ?? false;

export function departmentOf({ isCloud, offer, pickedDepartment }: Values): Choice | undefined {
  if (!isCloud || !offer?.departments || !readFlag(systemParameter('showCostDepartment'))) return undefined;
  const { options, usual } = offer.departments;
  return options.find(({ id }) => id === pickedDepartment?.id) ?? usual;
}

export const showsBreaks = ({ isCloud, rule }: Values) => isCloud && rule?.breaks !== undefined;

export const needsBreaks = (values: Values) =>
  showsBreaks(values) && systemParameter('IsNeedMealType') === '1';

/** On the older workflow the older form has no field to send the deduction in. */
export const showsDeduction = ({ rule, isCloud, hasDates }: Values) =>
  rule?.deduction !== undefined && (isCloud || hasDates);

/** Beside the fixed deduction the same meal would be taken off twice. */
export const showsMealTime = (values: Values) => values.rule?.isMealTyped === true && !showsDeduction(values);

const readMealTime = ({ mealTime, isCloud }: Values) =>
  readTypedAmount(mealTime ?? '0', { places: isCloud ? 2 : undefined });

/** No meal unless one is typed. */
export const typedMeal = (values: Values): string =>
  (showsMealTime(values) && readMealTime(values).amount) || '0';

/** What is wrong with the typed meal time. */
export function mealTimeProblem(values: Values): string | undefined {
  const { problem } = showsMealTime(values) ? readMealTime(values) : {};
  if (problem === 'ambiguous') return amountProblemText(problem);
  if (problem === undefined) return undefined;
  const isEmpty = !/\d/.test(values.mealTime ?? '');
  return t(isEmpty ? 'mobile.module.overtime.overtimeapplym' : 'mobile.module.overtime.overtimeapplyinput');
}
