/*
 * Defines the trip of the older form, its starting values and the rules it must meet. The checks
 * come in two sets: checksBeforeDuration looks at the trip alone, while checksWith is built for
 * one settled Duration and judges the period, expenses, advances and photo against it. As the form
 * changes, keepAdvances brings the advances in line with the expense lines.
 */
import { Big } from '@/core/decimal';
import { FormConsts } from '@/core/forms/FormConsts';
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import { type Change, type Check, type Choice, need } from '@/forms/common/apply';
import { Attachments, attachmentLimit, uploads } from '@/forms/common/attachments';
import { missingText } from '@/ui/forms/missingText';
import { amountProblem } from '../expenses/amounts';
import { type ExpenseChoices, type ExpenseLine, linesProblem, problemAt } from '../expenses/lines';
import type { RowKey, ShownRows } from '../rowSettings';
import { type Advance, followLines } from './advances';
import { Mode, type Period, periodProblem } from './period';
import '../texts';

export interface LegacyType extends Choice {
  description: string;
  /** "0" days, "1" hours. */
  unit: string;
  /**
   * May be empty; the first entry is the one preselected.
   */
  modes: readonly Mode[];
  /** A longer trip than so many hours needs a photo; 0: every trip does. */
  proofAbove?: number;
}

export interface LegacyOffer extends ExpenseChoices {
  types: readonly LegacyType[];
  projects: readonly Choice[];
  /**
   * A key that is missing here means a row that is not shown, and the checks then pass over it.
   */
  rows: ShownRows;
}

/**
 * Never holds the settled duration, which is passed alongside wherever it is needed.
 */
export interface LegacyTrip {
  offer: LegacyOffer;
  type: LegacyType;
  /** As it was asked for; the back end settles the times. */
  period: Period;
  costBelong?: Choice;
  project?: Choice;
  destination: string;
  itinerary: string;
  remark: string;
  files: Attachments;
  lines: readonly ExpenseLine[];
  advances: readonly Advance[];
}

export interface Duration {
  period: Period;
  /** In the type's unit, as it is and as the company adjusts it. */
  hour: number;
  hours: number;
}

/**
 * A type without modes counts as whole days.
 */
export const firstModeOf = (type: LegacyType): Mode => type.modes[0] ?? Mode.fullDay;

export const isInDays = (type: LegacyType) => type.unit === '0';

/**
 * Start and end fall on the same day at 00:00. That is a valid period for whole and half days, but
 * not for a flexible first mode, where the end must come later, so no duration is asked for at
 * first. The first cost choice is preselected.
 */
export const emptyLegacyTrip = (offer: LegacyOffer, type: LegacyType, date: string): LegacyTrip => ({
  offer,
  type,
  period: { mode: firstModeOf(type), startDate: date, startTime: '00:00', endDate: date, endTime: '00:00' },
  costBelong: offer.rows.costBelong?.choices[0],
  destination: '',
  itinerary: '',
  remark: '',
  files: new Attachments({
    limit: attachmentLimit(FormConsts.FORMTYPE_PROCESSLEAVEFORM),
    upload: uploads.api,
  }),
  lines: [],
  advances: [],
});

/** Where the advances aren't shown there are none: nobody asks for money unseen. */
export const keepAdvances: Change<LegacyTrip> = (next, changed, before) =>
  changed.lines && next.offer.rows.advanceAllCost
    ? { ...next, advances: followLines(next.advances, before.lines, next.lines) }
    : next;

/** The back end gets days as hours exactly where a threshold decides on the photo. */
export const totalHourOf = (type: LegacyType, { hour }: Duration): number =>
  type.proofAbove && isInDays(type) ? new Big(hour).times(8).toNumber() : hour;

/**
 * Makes a check that passes when the row isn't shown or has an entry, and otherwise names the row
 * by its configured title. Text entries are trimmed by the callers, so blanks alone don't count.
 */
const filledIn =
  (key: RowKey, entry: (trip: LegacyTrip) => unknown): Check<LegacyTrip> =>
  (trip) => {
    const row = trip.offer.rows[key];
    return row && !entry(trip) && missingText(t('mobile.module.common.pleaseenter'), row.title);
  };

/**
 * None of these needs the back end's answer, so they can stop a trip before the duration is waited
 * for. The cost choice is tested by its id, so one with an empty id counts as not made.
 */
export const checksBeforeDuration: Check<LegacyTrip>[] = [
  need(() => session.loginResponseData, 'mobile.module.leaveapply.leaveapplyloginoutdate'),
  ({ offer: { rows }, costBelong }) =>
    rows.costBelong &&
    !costBelong?.id &&
    `${rows.costBelong.title} ${t('mobile.module.changeshift.needreason').trim()}`,
  need(({ type }) => type.label, 'mobile.module.onbusiness.chosetraveltype'),
  need(({ type }) => type.id, 'mobile.module.onbusiness.traveltypeparamerror'),
  filledIn('officeLocation', ({ destination }) => destination.trim()),
  filledIn('projectCodeId', ({ project }) => project),
  filledIn('specificMatters', ({ itinerary }) => itinerary.trim()),
];

/**
 * Reports the first advance with a problem. The title is put together before it is known whether
 * there is one, and is used only if so.
 */
function advancesProblem({ offer, advances }: LegacyTrip): string | undefined {
  const faulty = advances.find(({ amount }) => amountProblem(amount));
  const title = `${offer.rows.advanceAllCost?.title} ${faulty?.currency.label}`;
  return faulty && problemAt(title, amountProblem(faulty.amount)!);
}

/**
 * Returns false where no photo is missing. One attached file is enough, whatever the threshold.
 */
function proofProblem({ type, files }: LegacyTrip, duration: Duration): string | false {
  // Where the company allows no photos, none can be asked for.
  if (type.proofAbove === undefined || files.limit === 0 || files.items.length > 0) return false;
  if (type.proofAbove === 0) return t('mobile.module.leaveapply.leaveapplyattactempty');
  // The limit itself still passes. For a type in days with proofAbove 16, a duration of 2 gives 16
  // hours and needs no photo, while 3 gives 24 and does.
  return totalHourOf(type, duration) > type.proofAbove && t('mobile.module.onbusiness.travelamount');
}

/**
 * Built anew for each sending, as the closures hold on to the duration given. The period is judged
 * again because the back end may have moved it, and the expense lines are held against that
 * settled period too.
 */
export const checksWith = (duration: Duration): Check<LegacyTrip>[] => [
  need(() => duration.hour !== 0, 'mobile.module.onbusiness.traveldurationempty'),
  () => periodProblem(duration.period),
  filledIn('customerRelevant', ({ remark }) => remark.trim()),
  ({ lines }) => linesProblem(lines, duration.period),
  advancesProblem,
  (trip) => proofProblem(trip, duration),
];
