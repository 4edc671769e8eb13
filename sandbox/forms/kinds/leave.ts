/*
 * Defines the leave form: the types to choose from, the record an item holds and its fields on the
 * wire. The record keeps its texts in both languages and each moment as one string; `fields` picks
 * the reader's language and splits the moments into date and time.
 */
import type { Text } from '../../data/text';
import { sample as samples } from '../../files';
import { defineKind, inEveryState } from '../kind';

export const leaveTypes = [
  { id: 'ANNUAL', name: { en: 'Annual leave', zh: '年假' } },
  { id: 'SICK', name: { en: 'Sick leave', zh: '病假' } },
  { id: 'PERSONAL', name: { en: 'Personal leave', zh: '事假' } },
];

export interface Leave {
  type: { id: string; name: Text };
  /** "YYYY-MM-DD HH:mm". */
  from: string;
  to: string;
  /**
   * Stored, not worked out from `from` and `to`: the sample runs from 09:00 to 18:00 but counts 8.
   */
  hours: number;
  reason: Text;
  remark: Text;
}

/**
 * The type goes round by `nth`: 0 to 4 give annual, sick, personal, annual, sick.
 */
const sample = (date: string, nth: number): Leave => ({
  type: leaveTypes[nth % leaveTypes.length]!,
  from: `${date} 09:00`,
  to: `${date} 18:00`,
  hours: 8,
  reason: { en: 'Family matters', zh: '家中有事' },
  remark: { en: 'My parents are coming to visit.', zh: '父母来探望。' },
});

export const leave = defineKind<Leave>({
  type: 'PROCESSLEAVEFORM',
  name: { en: 'Leave', zh: '请假' },
  prefix: 'LV',
  record: 'history',
  // The slices rely on the fixed format: ten characters of date, one space, then the time.
  fields: ({ data }, { language }) => ({
    LeaveId: data.type.id,
    LeaveName: data.type.name[language],
    LeaveMode: '0',
    LeaveModel: '0',
    StartDate: data.from.slice(0, 10),
    StartTime: data.from.slice(11),
    EndDate: data.to.slice(0, 10),
    EndTime: data.to.slice(11),
    LeaveUnit: 'H',
    LeaveHours: data.hours,
    Reason: data.reason[language],
    ReasonDetail: data.remark[language],
  }),
  // The leaves lie on separate days: 21 to 25 ahead for the usual states, 28 to 31 for the single
  // ones, 35 to 41 for the batch. In the batch the first child is already approved and the last
  // two are the colleague's.
  seeds: ({ day, colleague, manager, director }) => [
    ...inEveryState((nth) => sample(day(21 + nth), nth), [samples.note, samples.pdf]),
    { stage: 'secondLevel', daysAgo: 2, data: sample(day(28), 0) },
    { stage: 'transferred', daysAgo: 3, data: sample(day(29), 2) },
    { stage: 'approved', daysAgo: 4, data: sample(day(30), 0), levels: [{ all: [manager, director] }] },
    { stage: 'waiting', daysAgo: 2, data: sample(day(31), 0), by: manager },
    {
      stage: 'waiting',
      daysAgo: 3,
      children: Array.from({ length: 7 }, (_, nth) => ({
        data: sample(day(35 + nth), 2),
        applicant: nth > 4 ? colleague : undefined,
        stage: nth === 0 ? 'approved' : undefined,
      })),
    },
  ],
});
