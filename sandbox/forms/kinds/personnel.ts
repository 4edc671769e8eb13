/*
 * Defines four staff forms over one data shape and one builder. They differ in type code, number
 * prefix, name and the wire field that carries the date, so a change in `personnelKind` reaches
 * all four.
 */
import type { Text } from '../../data/text';
import { defineKind, inEveryState } from '../kind';

/** Whom the form is about, and from when it holds. */
export interface PersonnelChange {
  name: Text;
  employeeId: string;
  date: string;
}

const personnelKind = (type: string, prefix: string, name: Text, dateField: string) =>
  defineKind<PersonnelChange>({
    type,
    name,
    prefix,
    record: 'list',
    // The computed key sends the same date under another name for different kinds: `entry` has it
    // as AttendonDate, `dismissal` as EffectDate.
    fields: ({ data }, { language }) => ({
      TrueName: data.name[language],
      EmployeeId: data.employeeId,
      [dateField]: data.date,
    }),
    // `nth` goes into both the id and the date, so nth 2 gives M9021 and day(12).
    seeds: ({ day }) =>
      inEveryState((nth) => ({
        name: { en: 'Nina Zhou', zh: '周宁' },
        employeeId: `M90${nth}1`,
        date: day(10 + nth),
      })),
  });

export const entry = personnelKind(
  'PROCESSENTRYAPPLICATIONFORM',
  'EN',
  { en: 'Onboarding', zh: '入职' },
  'AttendonDate',
);
export const dismissal = personnelKind(
  'PROCESSDISMISSIONFORM',
  'DM',
  { en: 'Departure', zh: '离职' },
  'EffectDate',
);
export const confirmation = personnelKind(
  'PROCESSTRANSFERFORM',
  'TF',
  { en: 'End of probation', zh: '转正' },
  'ProBationDate',
);
export const adjustment = personnelKind(
  'PROCESSADJUSTFORM',
  'AD',
  { en: 'Personnel change', zh: '人事异动' },
  'EffectDate',
);
