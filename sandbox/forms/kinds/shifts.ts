import type { Text } from '../../data/text';
import { shiftOn, type Worker } from '../../schedule/roster';
import { hoursOf, timesOf } from '../../schedule/shifts';
import type { State } from '../../state';
import type { SignedInCall } from '../../wire/endpoint';
import { defineKind, inEveryState } from '../kind';

export interface ShiftOfDay {
  date: string;
  name: Text;
  from: string;
  to: string;
  hours?: number;
  reason?: string;
}

/** As the roster has it now. */
export function shiftOfDay(state: State, worker: Worker, date: string): ShiftOfDay {
  const shift = shiftOn(state, worker, date);
  const { startTime: from, endTime: to } = timesOf(shift);
  return { date, name: shift?.name ?? { en: '', zh: '' }, from, to, hours: hoursOf(shift) };
}

const early = (date: string) => ({
  date,
  name: { en: 'Early shift', zh: '早班' },
  from: '06:00',
  to: '14:00',
});
const late = (date: string) => ({ date, name: { en: 'Late shift', zh: '晚班' }, from: '14:00', to: '22:00' });
const reason = { en: 'Doctor’s appointment', zh: '预约就诊' };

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

export const shiftSwap = defineKind<Swap>({
  type: 'PROCESSTRANSFERSHIFTFORM',
  name: { en: 'Shift swap', zh: '换班' },
  prefix: 'SW',
  record: 'history',
  fields: ({ data, applicant }, call) => ({
    ...sideFields('My', applicant.name, data.mine, call),
    ...sideFields('Other', data.other.name, data.theirs, call),
  }),
  seeds: ({ day, colleague }) =>
    inEveryState((nth) => ({ mine: early(day(14 + nth)), other: colleague, theirs: late(day(14 + nth)) })),
});

/** A shift offered to whoever wants it: open ("0") or over ("1"). */
export const shiftOffer = defineKind<ShiftOfDay>({
  type: 'PROCESSDEMANDPOOLFORM',
  name: { en: 'Shift offer', zh: '换班池' },
  prefix: 'SO',
  record: 'none',
  fields: ({ data, applicant, status }, call) => ({
    ...sideFields('My', applicant.name, data, call),
    ApproveState: status === 'ACTIVE' ? '0' : '1',
  }),
  seeds: ({ state, day, employee, colleague }) => [
    { stage: 'waiting', daysAgo: 2, data: shiftOfDay(state, employee, day(12)), levels: [[colleague]] },
    { stage: 'withdrawn', daysAgo: 12, data: early(day(-6)), levels: [[colleague]] },
  ],
});

export interface ShiftChange {
  /** None: nothing was planned. */
  before?: ShiftOfDay;
  after: ShiftOfDay;
  reason: Text;
}

function changeFields({ before, after, reason }: ShiftChange, { language }: SignedInCall) {
  const shift = ({ date, name, from, to }: ShiftOfDay) => ({
    TimeClassDate: date,
    TimeClassName: name[language],
    StartTime: from,
    EndTime: to,
  });
  return {
    TimeClassDate: after.date,
    OriginalTimeClassInfo: before ? shift(before) : null,
    AdjustedTimeClassDate: shift(after),
    ReasonName: reason[language],
    Reason: reason[language],
  };
}

const change = (date: string): ShiftChange => ({ before: early(date), after: late(date), reason });

export const shiftUpdate = defineKind<ShiftChange>({
  type: 'ChangeShiftForm',
  name: { en: 'Shift change', zh: '调班' },
  prefix: 'SC',
  record: 'history',
  fields: ({ data }, call) => changeFields(data, call),
  seeds: ({ day }) => inEveryState((nth) => change(day(8 + nth))),
});

export const shiftAdjustment = defineKind<ShiftChange>({
  type: 'PROCESSSHIFTADJUSTMENTFORM',
  name: { en: 'Shift adjustment', zh: '班次调整' },
  prefix: 'SA',
  record: 'history',
  fields: ({ data }, call) => ({ ...changeFields(data, call), ChangeShiftId: '1' }),
  seeds: ({ day }) => inEveryState((nth) => change(day(16 + nth))),
});
