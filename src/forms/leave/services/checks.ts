/*
 * Decides what a filled leave form still lacks before it can go out: a check returns the text to
 * show, or a falsy value when it has no objection. A photo rule is only half a check: it picks the
 * text, and hasPhoto turns it into a check that speaks while no photo is attached. basicChecks
 * takes the order check as an argument, so olderChecks can pass in a stricter one and add the
 * remark and the photo. Session and tenant are read while a check runs, not when a list is built.
 */
import { sum } from '@/core/decimal';
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import { type Check, need } from '@/forms/common/apply/checks';
import type { Draft, Filled } from './draft';
import { endOf, isForward, startOf } from './span';
import { isLearning, tenant } from './tenant';
import '../texts';

export type LeaveCheck = Check<Filled>;

/** A span that isn't worth asking about. Times count only where the person enters them. */
export function orderProblem({ mode, span, pickedHours }: Draft, timesFirst = false): string | undefined {
  // Strictly later only, so equal start and end pass here. The texts run from year to minute,
  // which makes comparing them as strings the same as comparing moments.
  const isReversed =
    (mode === 'range' && startOf(span) > endOf(span)) ||
    (mode === 'hours' && pickedHours !== undefined && startOf(span) > endOf(span));
  // From 2024-05-02 09:00 to 2024-05-01 18:00 in range mode gives the date text, or the time text
  // with `timesFirst`. Modes without entered times get the date text either way.
  if (span.startDate > span.endDate && !(timesFirst && isReversed))
    return t('mobile.module.leaveapply.leaveapplysatrtdateoverenddate');
  return isReversed ? t('mobile.module.leaveapply.leaveapplystarttimeoverendtime') : undefined;
}

/** How every form begins. Dates and times are never empty, so only their order is checked. */
export const basicChecks = (noType: string, order: LeaveCheck): LeaveCheck[] => [
  need(() => session.loginResponseData?.SessionId, 'mobile.module.leaveapply.leaveapplyloginoutdate'),
  need(({ type }) => type.name, noType),
  need(({ type }) => type.id, 'mobile.module.leaveapply.leaveapplytypeparamerror'),
  order,
  need(({ duration }) => duration && duration.amount > 0, 'mobile.module.leaveapply.leaveapplylastempty'),
  need(({ reason }) => reason, 'mobile.module.leaveapply.leaveapplyreasonempty'),
];

/**
 * Only an emptied count field is caught. A repeat that runs until a date has an undefined count
 * and passes.
 */
export const hasRepeatCount: LeaveCheck = ({ repeat }) =>
  repeat?.count === '' && t('mobile.module.leaveapply.leaveapplyrepeatcountempty');

/**
 * The reason's own flag counts only while the type asks for a reason.
 */
export const reasonNeedsRemark = ({ type, reason }: Filled) =>
  type.needsReason && Boolean(reason?.needsRemark);

/** Undefined where none is needed; otherwise what to say while there is none. */
export type PhotoRule = (filled: Filled) => string | undefined;

export const alwaysAPhoto = () => t('mobile.module.leaveapply.leaveapplyattactempty');

/**
 * Each form passes its own comparison, which settles whether the threshold itself counts: with a
 * threshold of 3 and a duration of 3, `>` asks for nothing and `>=` asks for a photo.
 */
export const photoByDuration =
  (isOver: (amount: number, threshold: number) => boolean): PhotoRule =>
  ({ type: { photoFrom }, duration }) => {
    if (photoFrom === undefined) return undefined;
    // Handled before the comparison, since a duration of 0 is not greater than 0 and `>` would let
    // it through.
    if (photoFrom === 0) return alwaysAPhoto();
    return isOver(duration?.amount ?? 0, photoFrom)
      ? t('mobile.module.leaveapply.leavelastoveramount')
      : undefined;
  };

/** Vornel's rule goes by the company, whichever of the older forms it uses. */
export const unlessVornel =
  (rule: PhotoRule): PhotoRule =>
  (filled) => {
    if (!tenant.isVornel()) return rule(filled);
    // The type alone decides here; the wrapped rule, its threshold and the duration play no part.
    return filled.type.id === '18' ? alwaysAPhoto() : undefined;
  };

/** Where the tenant allows no photos, none can be asked for. */
export const hasPhoto =
  (rule: PhotoRule): LeaveCheck =>
  (filled) =>
    filled.photoLimit > 0 && filled.photos === 0 && rule(filled);

/**
 * Keyed by the session's EmployeeTypeId; the values are leave type ids. An employee type that
 * isn't listed never splits its hours.
 */
const teachingLeave: Record<string, string[] | undefined> = {
  '16_0': ['18', '19'],
  '16_1': ['18'],
  '16_2': ['18', '19'],
};

export const splitsHours = ({ type }: Draft): boolean =>
  isLearning() && Boolean(teachingLeave[session.loginResponseData?.EmployeeTypeId ?? '']?.includes(type.id));

/**
 * Where the hours are split, both parts must be filled in and match the measured duration: 3 and 5
 * pass for 8, while 3 and 4 don't.
 */
export const hoursAddUp: LeaveCheck = (filled) => {
  const { classHours, officeHours, duration } = filled;
  if (!splitsHours(filled)) return undefined;
  // The fields are texts, so a typed "0" counts as an answer and only an empty one is reported.
  if (!classHours) return t('mobile.module.leaveapply.leaveapplylessonperiodnull');
  if (!officeHours) return t('mobile.module.leaveapply.leaveapplyadministrativeofficenull');
  // Added as decimals, because 1.1 + 2.2 in plain numbers is not exactly 3.3 and would fail the
  // comparison.
  const total = sum([Number(classHours), Number(officeHours)]);
  return !total.eq(duration?.amount ?? 0) && t('mobile.module.leaveapply.leaveapplytotalerr');
};

/** The order of the standard form, which the clients' forms share. */
export const olderChecks = (photo: PhotoRule, needsRemark: (filled: Filled) => boolean): LeaveCheck[] => [
  ...basicChecks('mobile.module.leaveapply.leaveapplytypeempty', (filled) => {
    // Unlike orderProblem this also catches an end equal to the start. Without a duration such a
    // span gets no order text and is left to the duration check.
    const isEmpty = filled.mode === 'hours' && filled.pickedHours !== undefined && !isForward(filled.span);
    return isEmpty && filled.duration
      ? t('mobile.module.leaveapply.leaveapplystarttimeoverendtime')
      : orderProblem(filled);
  }),
  (filled) =>
    needsRemark(filled) && !filled.remark.trim() && t('mobile.module.notification.shift.description'),
  hasPhoto(photo),
];
