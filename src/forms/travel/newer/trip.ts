/*
 * Defines what the newer travel form collects, how it starts and what it must pass before it is
 * sent. The checks are split in two because the hours are settled in between: the first list
 * covers the type and period that the hours depend on, the second the reason, the itinerary and
 * the expense lines. Start and end are kept as text of fixed width, so they can be compared and
 * sliced without parsing.
 */
import { isDD } from '@/core/common';
import { getNowFormatDate } from '@/core/dates';
import { FormConsts } from '@/core/forms/FormConsts';
import { t } from '@/core/i18n';
import { type Check, type Choice, need } from '@/forms/common/apply';
import { Attachments, attachmentLimit, uploads } from '@/forms/common/attachments';
import { type ExpenseChoices, type ExpenseLine, linesProblem } from '../expenses/lines';
import { type ConfiguredField, fieldsProblem } from './configuredFields';
import '../texts';

export interface TravelType extends Choice {
  description: string;
}

export interface TravelOffer extends ExpenseChoices {
  types: readonly TravelType[];
  /** Empty where the company doesn't ask for one. */
  projects: readonly Choice[];
  hasExpenses: boolean;
}

export interface Trip {
  offer: TravelOffer;
  type?: TravelType;
  destination: string;
  project?: Choice;
  /** Undefined until they are known. */
  fields?: readonly ConfiguredField[];
  /** "YYYY-MM-DD HH:mm". */
  start: string;
  /**
   * Empty until there is one; the hours aren't asked for before that.
   */
  end: string;
  /** Until then today's shift may still propose one. */
  isStartPicked: boolean;
  reason: string;
  itinerary: string;
  files: Attachments;
  lines: readonly ExpenseLine[];
  asksAdvance: boolean;
}

export const dayOf = (moment: string) => moment.slice(0, 10);

/**
 * Starts with the first travel type at midnight today. Undefined fields mean "not known yet" and
 * hold the trip back, while the empty list used outside DD means there are none. The attachment
 * limit is 0 outside DD too.
 */
export const emptyTrip = (offer: TravelOffer): Trip => ({
  offer,
  type: offer.types[0],
  destination: '',
  fields: isDD() ? undefined : [],
  start: `${getNowFormatDate()} 00:00`,
  end: '',
  isStartPicked: false,
  reason: '',
  itinerary: '',
  files: new Attachments({
    limit: isDD() ? attachmentLimit(FormConsts.FORMTYPE_PROCESSBUSINESSTRAVELFORM, 0) : 0,
    upload: uploads.cloud,
    uploadAt: 'submit',
  }),
  lines: [],
  asksAdvance: false,
});

/** An advance belongs to its lines, and is gone with the last of them. */
export const closeEmptyAdvance = (trip: Trip): Trip =>
  trip.asksAdvance && trip.lines.length === 0 ? { ...trip, asksAdvance: false } : trip;

/**
 * Year first and zero-padded, the texts sort in order of time: "2026-03-02 09:00" comes before
 * "2026-03-02 18:00". An end equal to the start passes here and is left to the check on the hours.
 */
export const orderProblem = ({ start, end }: Pick<Trip, 'start' | 'end'>) =>
  end !== '' && end < start ? t('mobile.module.onbusiness.endtimegreaterthanstarttime') : undefined;

/**
 * Without a project the check on its id passes, since undefined differs from an empty text; the
 * check before it decides whether a project is needed at all.
 */
export const checksBeforeHours: Check<Trip>[] = [
  need(({ type }) => type, 'mobile.module.onbusiness.chosetraveltype'),
  need(({ destination }) => destination.trim(), 'mobile.module.onbusiness.nodestinationprompttext'),
  need(
    ({ offer, project }) => project || offer.projects.length === 0,
    'mobile.module.onbusiness.noprojectcodeprompttext',
  ),
  need(({ project }) => project?.id !== '', 'mobile.module.onbusiness.projectcodefailureprompttext'),
  ({ fields }) => (fields ? fieldsProblem(fields) : t('mobile.travel.field.unknown')),
  need(({ end }) => end, 'mobile.module.onbusiness.noenddatetimeprompttext'),
  orderProblem,
];

/**
 * Lines are held against whole days, so a trip that starts at "2026-03-02 09:00" allows a line
 * dated "2026-03-02". Each line must have an end date here, while its start date may stay empty.
 */
export const checksAfterHours: Check<Trip>[] = [
  need(({ reason }) => reason.trim(), 'mobile.module.onbusiness.notravelreasonprompttext'),
  need(({ itinerary }) => itinerary.trim(), 'mobile.module.onbusiness.notraveldetailinfoprompttext'),
  ({ lines, start, end }) =>
    linesProblem(lines, { startDate: dayOf(start), endDate: dayOf(end), needsEndDate: true }),
];
