/*
 * Defines the forms that move or replace shifts: a swap between two people, an offer to the pool,
 * and two kinds of change to one person's shift. The seeds read the roster in `state`, so the
 * samples agree with what is planned there. An approved sample has its two shifts turned round,
 * because the roster already holds the result. Swap and offer share `sideFields`, the two changes
 * share `changeFields`.
 */
import type { Text } from '../../data/text';
import { shiftOn, type Worker } from '../../schedule/roster';
import { hoursOf, type Shift, timeClasses, timesOf } from '../../schedule/shifts';
import type { State } from '../../state';
import type { SignedInCall } from '../../wire/endpoint';
import { type Cast, defineKind, inEveryState } from '../kind';

export interface ShiftOfDay {
  date: string;
  name: Text;
  from: string;
  to: string;
  hours?: number;
  reason?: string;
}

/**
 * Without a shift the name is empty in both languages, so callers can index it by language without
 * a check of their own.
 */
function described(shift: Shift | undefined, date: string): ShiftOfDay {
  const { startTime: from, endTime: to } = timesOf(shift);
  return { date, name: shift?.name ?? { en: '', zh: '' }, from, to, hours: hoursOf(shift) };
}

/** As the roster has it now. */
export const shiftOfDay = (state: State, worker: Worker, date: string) =>
  described(shiftOn(state, worker, date), date);

/** The first day from `ahead` on that fits; the rotation repeats after a week. */
const dayFrom = ({ day }: Cast, ahead: number, fits: (date: string) => unknown) =>
  [0, 1, 2, 3, 4, 5, 6].map((more) => day(ahead + more)).find(fits) ?? day(ahead);

/** Of `inEveryState`, the one that is approved: the roster already shows its outcome. */
const APPROVED = 1;

const reason = { en: 'Doctor’s appointment', zh: '预约就诊' };

/**
 * `side` becomes part of the keys, so 'My' gives MyShiftFrom and 'Other' gives OtherShiftFrom, and
 * both sides fit in one flat object. The 7 hours and the sample reason stand in only for null or
 * undefined: 0 hours or an empty reason is sent as it is.
 */
const sideFields = (side: 'My' | 'Other', name: Text, shift: ShiftOfDay, { language }: SignedInCall) => ({
  [`${side}Name`]: name.zh,
  [`${side}EnglishName`]: name.en,
  [`${side}ShiftName`]: shift.name[language],
  [`${side}ShiftDate`]: shift.date,
  [`${side}ShiftFrom`]: shift.from,
  [`${side}ShiftTo`]: shift.to,
  [`${side}ShiftHours`]: shift.hours ?? 7,
  [`${side}ShiftType`]: '1',
  [`${side}Reason`]: shift.reason ?? reason[language],
});

interface Swap {
  mine: ShiftOfDay;
  other: Worker & { name: Text };
  theirs: ShiftOfDay;
  /** The entry of the pool that it takes up. */
  offerId?: string;
}

/**
 * Each `nth` starts a week further on, at day 15, 22, 29 and so on. As `dayFrom` looks at seven
 * days only, the samples never compete for the same date.
 */
function sampleSwap(cast: Cast, nth: number): Swap {
  const { state, employee, colleague: other } = cast;
  const date = dayFrom(cast, 15 + nth * 7, (day) => {
    const [own, theirs] = [shiftOn(state, employee, day), shiftOn(state, other, day)];
    // Both people need a shift with a code, and the shifts must differ, or the swap would change
    // nothing. If no day of the week fits, `dayFrom` falls back to the first one.
    return own?.code && theirs?.code && own.id !== theirs.id;
  });
  const [own, theirs] = [shiftOfDay(state, employee, date), shiftOfDay(state, other, date)];
  // Once approved, what the colleague has on the roster is what the applicant had before, so the
  // sides are exchanged to show the state before the swap.
  return nth === APPROVED ? { mine: theirs, other, theirs: own } : { mine: own, other, theirs };
}

export const shiftSwap = defineKind<Swap>({
  type: 'PROCESSTRANSFERSHIFTFORM',
  name: { en: 'Shift swap', zh: '换班' },
  prefix: 'SW',
  record: 'history',
  fields: ({ data, applicant }, call) => ({
    ...sideFields('My', applicant.name, data.mine, call),
    ...sideFields('Other', data.other.name, data.theirs, call),
  }),
  seeds: (cast) => inEveryState((nth) => sampleSwap(cast, nth)),
});

/** A shift offered to whoever wants it: open ("0") or over ("1"). */
export const shiftOffer = defineKind<ShiftOfDay>({
  type: 'PROCESSDEMANDPOOLFORM',
  name: { en: 'Shift offer', zh: '换班池' },
  prefix: 'SO',
  record: 'none',
  // Any status other than ACTIVE counts as over, an approved offer as much as a withdrawn one.
  fields: ({ data, applicant, status }, call) => ({
    ...sideFields('My', applicant.name, data, call),
    ApproveState: status === 'ACTIVE' ? '0' : '1',
  }),
  seeds: ({ state, day, employee, colleague }) => [
    { stage: 'waiting', daysAgo: 2, data: shiftOfDay(state, employee, day(12)), levels: [[colleague]] },
    { stage: 'withdrawn', daysAgo: 12, data: shiftOfDay(state, employee, day(-6)), levels: [[colleague]] },
  ],
});

export interface ShiftChange {
  date: string;
  /** None: nothing was planned. */
  before?: Shift;
  after: Shift;
  reason: Text;
}

/**
 * `before` may be missing and is then sent as null, whereas `after` is required and always gives
 * an object. The one reason fills both ReasonName and Reason.
 */
function changeFields({ date, before, after, reason }: ShiftChange, { language }: SignedInCall) {
  const side = (shift: Shift) => ({
    TimeClassDate: date,
    TimeClassName: shift.name[language],
    StartTime: timesOf(shift).startTime,
    EndTime: timesOf(shift).endTime,
  });
  return {
    TimeClassDate: date,
    OriginalTimeClassInfo: before ? side(before) : null,
    AdjustedTimeClassDate: side(after),
    ReasonName: reason[language],
    Reason: reason[language],
  };
}

/**
 * With `ahead` 8, nth 0, 1 and 2 search from day 8, 10 and 12. These weeks overlap, so two samples
 * may land on the same date.
 */
function sampleChange(cast: Cast, ahead: number, nth: number): ShiftChange {
  const shift = (day: string) => shiftOn(cast.state, cast.employee, day);
  const date = dayFrom(cast, ahead + nth * 2, (day) => shift(day)?.code);
  // The day shift stands in when the date that `dayFrom` fell back to has no shift at all.
  const planned = shift(date) ?? timeClasses.day;
  // Late is the counterpart unless late is what is planned, in which case it is early, so before
  // and after always differ.
  const other = planned.id === timeClasses.late.id ? timeClasses.early : timeClasses.late;
  // For the approved one the roster's shift is the outcome, so it belongs in `after`.
  const [before, after] = nth === APPROVED ? [other, planned] : [planned, other];
  return { date, before, after, reason };
}

export const shiftUpdate = defineKind<ShiftChange>({
  type: 'ChangeShiftForm',
  name: { en: 'Shift change', zh: '调班' },
  prefix: 'SC',
  record: 'history',
  fields: ({ data }, call) => changeFields(data, call),
  seeds: (cast) => inEveryState((nth) => sampleChange(cast, 8, nth)),
});

export const shiftAdjustment = defineKind<ShiftChange>({
  type: 'PROCESSSHIFTADJUSTMENTFORM',
  name: { en: 'Shift adjustment', zh: '班次调整' },
  prefix: 'SA',
  record: 'history',
  fields: ({ data }, call) => ({ ...changeFields(data, call), ChangeShiftId: '1' }),
  // Searches ten days later than `shiftUpdate` does: nth 3 starts from day(24) instead of day(14).
  seeds: (cast) => inEveryState((nth) => sampleChange(cast, 18, nth)),
});
