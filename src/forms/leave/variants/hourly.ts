/*
 * Builds the variants tarvo and vornel on a shared base that counts in hours. An edit passes
 * through edited, which mostly starts from a draft with its hours cleared, and through adjusted,
 * which fits the dates to the mode. Then asks decides whether the service is questioned, while
 * ownDuration answers without it once the person has given the hours and the shift's times are
 * known. The flags needsShiftTimes and awaitsHours carry this state from one edit to the next, so
 * whoever takes over a duration must clear needsShiftTimes.
 */
import { t } from '@/core/i18n';
import { UrlCatalog } from '@/core/net/catalogue';
import { alwaysAPhoto, olderChecks, orderProblem, reasonNeedsRemark, unlessVornel } from '../services/checks';
import type { Draft, Duration, Edit, Filled } from '../services/draft';
import { getLeaveTypes, getOlderDuration, meetsLeaveHours, type Query } from '../services/LeaveFormService';
import { isHalfDay, isLateOrEarly, type LeaveType, type Mode } from '../services/records';
import {
  firstDay,
  hoursAfter,
  isForward,
  midnight,
  onOneDay,
  type Span,
  shiftOf,
  withDatesInOrder,
  withEnd,
} from '../services/span';
import { isNewWorkflow, tenant } from '../services/tenant';
import { clientModeNames } from './modes';
import { modeNameOf, olderBody, olderPhotoLimit, olderRemark } from './olderForms';
import type { Layout, Variant } from './Variant';
import '../texts';

// The forms of Vornel and Tarvo: always in hours, which the person picks in three of the six modes.

const modes: Mode[] = ['day', 'firstHalf', 'secondHalf', 'lateStart', 'earlyLeave', 'hours'];

/**
 * The place in the list is the id, counted from 1: day is 1, secondHalf 3 and hours 6. Another
 * order would change what is sent, and a mode outside the list gives 0.
 */
const idOf = (mode: Mode) => modes.indexOf(mode) + 1;
const picksHours = (mode: Mode) => isLateOrEarly(mode) || mode === 'hours';
const isOneDay = (mode: Mode) => isHalfDay(mode) || mode === 'hours';
/**
 * Hours picked for a custom time don't count here: they are sent to the service, which still gives
 * the duration.
 */
const isOwnDuration = ({ mode, pickedHours }: Draft) => isLateOrEarly(mode) && pickedHours !== undefined;

/** Half a day, a custom time and a late start without hours are answered with other times than the shift's. */
const lacksShiftTimes = ({ mode, needsShiftTimes, awaitsHours, pickedHours }: Draft) =>
  needsShiftTimes || isOneDay(mode) || (isLateOrEarly(mode) && !awaitsHours && !pickedHours);

function edited(draft: Draft, edit: Edit): Draft {
  const { mode, span, pickedHours } = draft;
  // What most edits start from. The flag is worked out from the draft before the edit, because it
  // depends on which times the last answer left in the span.
  const next = {
    ...draft,
    askedHours: 0,
    pickedHours: undefined,
    awaitsHours: false,
    needsShiftTimes: lacksShiftTimes(draft),
  };
  switch (edit.is) {
    case 'type': {
      const { group, type } = edit;
      // The service would take the mode's id for the hours that the person wants.
      if (mode === 'hours' && pickedHours) return { ...draft, group, type };
      // The new type is asked about with the mode's id as its hours, so secondHalf sends 3. A late
      // start or an early leave has just lost its hours and waits for new ones.
      return { ...next, group, type, askedHours: idOf(mode), awaitsHours: isLateOrEarly(mode) };
    }
    case 'mode':
      return { ...next, mode: edit.mode, awaitsHours: picksHours(edit.mode) };
    case 'start':
    case 'end':
      // Another date may have another shift, so its times are wanted whatever the mode.
      return { ...next, span: withEnd(span, edit.is, edit.value), needsShiftTimes: true };
    case 'startTime':
      return { ...next, span: { ...span, startTime: edit.value } };
    case 'hours':
      // As next has cleared awaitsHours, this edit is what ends the waiting.
      return { ...next, askedHours: edit.value, pickedHours: edit.value };
    default:
      return draft;
  }
}

const adjusted = (draft: Draft): Draft => ({
  ...draft,
  span: isOneDay(draft.mode) ? onOneDay(draft.span) : withDatesInOrder(draft.span),
});

/** A late start or an early leave is as long as the person says, but its times are those of the shift. */
const asks = (draft: Draft) =>
  !draft.awaitsHours && (!isOwnDuration(draft) || draft.needsShiftTimes === true);

const ownDuration = ({ pickedHours }: Draft, span: Span): Duration => ({
  amount: Number(pickedHours),
  hours: Number(pickedHours),
  span,
});

async function measure(draft: Draft, tag: string, more?: Query): Promise<Duration> {
  const { type, mode, span } = draft;
  // The whole day has the shift's times.
  const [asked, hours] = isOwnDuration(draft) ? (['day', 0] as const) : [mode, draft.askedHours];
  const leaveMode = modeNameOf(idOf(asked));
  // The extra fields come last, so a variant can add to the query or replace a part of it.
  const query = { leaveId: type.id, leaveMode, ...span, hours, isFixedPeriod: 0, ...more };
  const { amount, startTime, endTime } = await getOlderDuration(query, tag);
  const hasTimes = startTime !== '' && endTime !== '';
  // A custom time keeps its start and takes only the end from the answer; if a time is missing
  // there, it ends where it starts. In the other modes one missing time turns both into midnight.
  const times =
    mode === 'hours'
      ? { endTime: hasTimes ? endTime : span.startTime }
      : hasTimes
        ? { startTime, endTime }
        : midnight;
  const settled = { ...span, ...times };
  // The person's hours win over the amount in the answer, which is that of a whole day: 1.5 stays
  // 1.5.
  return isOwnDuration(draft) ? ownDuration(draft, settled) : { amount, hours: amount, span: settled };
}

const layout = ({ mode }: Filled): Layout => ({
  modes,
  dates: 'date',
  endDate: !isOneDay(mode),
  startTime: mode === 'hours' ? 'picked' : isHalfDay(mode) ? 'shown' : undefined,
  endTime: isOneDay(mode) ? 'shown' : undefined,
  isInDays: false,
  picksHours: picksHours(mode),
  reason: true,
});

/**
 * Only the presence of a threshold counts here, not its size, so even a short leave needs the
 * photo.
 */
const photoRule = unlessVornel(({ type }) => (type.photoFrom === undefined ? undefined : alwaysAPhoto()));

const shared = {
  loadTypes: getLeaveTypes,
  open: (type, params) => ({
    group: type,
    type,
    mode: 'day',
    span: shiftOf(params) ?? firstDay(params),
    askedHours: 0,
    needsShiftTimes: true,
  }),
  spanProblem: orderProblem,
  ownDuration: (draft) =>
    isOwnDuration(draft) && !draft.needsShiftTimes ? ownDuration(draft, draft.span) : undefined,
  modeNames: clientModeNames,
  photos: () => ({ limit: olderPhotoLimit() }),
  photoRule,
  // The last two fields must follow olderBody to replace its own; the unit is 1 even for a type
  // counted in days.
  request: (filled, photos) => ({
    url: UrlCatalog.SubmitEmployeeLeaveFormRequest(tenant.getPrefix()),
    body: { ...olderBody(filled, idOf(filled.mode), photos), LeaveCode: undefined, LeaveUnit: 1 },
  }),
} satisfies Partial<Variant>;

export const tarvo: Variant = {
  ...shared,
  edit(draft, edit) {
    const next = adjusted(edited(draft, edit));
    // The end is the service's to say.
    return isOneDay(next.mode) ? { ...next, span: { ...next.span, endTime: next.span.startTime } } : next;
  },
  asks,
  measure: (draft, tag) => measure(draft, tag, { leaveCode: draft.type.code }),
  layout,
  checks: olderChecks(photoRule, () => false),
  balance: () => 'credits',
};

/**
 * A late start at 09:00 with '1.5' hours ends at 10:30. An early leave has its end put on its
 * start instead.
 */
const withOwnEnd = (span: Span, mode: Mode, hours: string): Span => ({
  ...span,
  endTime: mode === 'earlyLeave' ? span.startTime : hoursAfter(span, hours),
});

const hasCustomTime = ({ id }: LeaveType) => id !== '1';
/**
 * Fits one of the four codes, a space and a rest without spaces: "A03 Sick" fits, "A03 Sick leave"
 * doesn't.
 */
const takesNoHours = ({ name }: LeaveType) => /^(B01|A03|A09|A10) [^ ]*$/.test(name);

export const vornel: Variant = {
  ...shared,
  edit(draft, edit) {
    // A text in place of a draft refuses the edit, so callers must tell the two apart before they
    // store the result.
    if (edit.is === 'type' && draft.mode === 'hours' && !hasCustomTime(edit.type))
      return t('mobile.module.leaveapply.leaveapplytypemodalnotmatch');
    const next = adjusted(edited(draft, edit));
    // Takes back the mode's id that edited has put in askedHours, but leaves hours that the person
    // picked.
    if (edit.is === 'type' && takesNoHours(edit.type) && !next.pickedHours) return { ...next, askedHours: 0 };
    if (edit.is !== 'hours') return next;
    return { ...next, span: withOwnEnd(next.span, next.mode, edit.value) };
  },
  // Four hours from 22:00 pass midnight while the date stays the same, so the end lies before the
  // start and the service isn't asked.
  asks: (draft) => asks(draft) && (draft.mode !== 'hours' || isForward(draft.span)),
  async measure(draft, tag) {
    const { mode, pickedHours } = draft;
    const duration = await measure(draft, tag);
    // The answer brings the times of the whole shift, so the end is counted again from its start.
    // The picked hours are certain to exist here, as isOwnDuration has tested them.
    return isOwnDuration(draft)
      ? { ...duration, span: withOwnEnd(duration.span, mode, pickedHours!) }
      : duration;
  },
  layout: (filled) => ({
    ...layout(filled),
    ...(filled.pickedHours && { endTime: 'shown' }),
    description: isNewWorkflow() ? 'page' : 'text',
    modes: modes.filter((mode) => mode !== 'hours' || hasCustomTime(filled.type)),
    remark: olderRemark(filled),
  }),
  checks: olderChecks(photoRule, reasonNeedsRemark),
  caution: async ({ type, span }) =>
    (await meetsLeaveHours(type.name, span.startDate))
      ? undefined
      : t('mobile.module.leaveapply.leaveapplymodaltoast'),
  balance: () => 'vornel',
};
