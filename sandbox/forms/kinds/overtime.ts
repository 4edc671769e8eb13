/*
 * Defines the overtime form: the shape of its data, the wire fields made from it, and the forms it
 * is seeded with. The seeds write `from` and `to` as one text of date and time, and `fields` cuts
 * that text apart again by position, so the two must keep the same format.
 */
import type { Text } from '../../data/text';
import { defineKind, inEveryState } from '../kind';

export const overtimeTypes = [
  { id: 'PAID', name: { en: 'Paid overtime', zh: '计薪加班' } },
  { id: 'TOIL', name: { en: 'Overtime for time off', zh: '调休加班' } },
];

export interface Overtime {
  type: { id: string; name: Text };
  /** "YYYY-MM-DD HH:mm". */
  from: string;
  to: string;
  hours: number;
  reason: Text;
  remark: Text;
}

/**
 * `nth` picks the type by remainder: 0 gives PAID, 1 gives TOIL, 2 gives PAID again. The hours are
 * fixed, so they must be changed along with the times.
 */
const sample = (date: string, nth: number): Overtime => ({
  type: overtimeTypes[nth % overtimeTypes.length]!,
  from: `${date} 18:30`,
  to: `${date} 21:00`,
  hours: 2.5,
  reason: { en: 'Stocktaking', zh: '盘点' },
  remark: { en: 'Counted the cold store after closing.', zh: '闭店后清点冷库。' },
});

export const overtime = defineKind<Overtime>({
  type: 'PROCESSOVERTIMEFORM',
  name: { en: 'Overtime', zh: '加班' },
  prefix: 'OT',
  record: 'history',
  fields: ({ data }, { language }) => ({
    OverTimeType: data.type.id,
    OverTimeName: data.type.name[language],
    SchduleDate: data.from.slice(0, 10),
    ActualStartDate: data.from.slice(0, 10),
    StartTime: data.from.slice(11),
    ActualEndDate: data.to.slice(0, 10),
    EndTime: data.to.slice(11),
    TotalHours: data.hours,
    Hours: data.hours,
    Reason: data.reason[language],
    ReasonDetail: data.remark[language],
  }),
  // With nth 2 a sample falls on day(-12). Of the six children, nth 4 and 5 belong to the
  // colleague; the others leave the applicant undefined, which `newForm` fills with the creator.
  seeds: ({ day, colleague, manager, director }) => [
    ...inEveryState((nth) => sample(day(-2 - nth * 5), nth)),
    { stage: 'secondLevel', daysAgo: 2, data: sample(day(-3), 0) },
    { stage: 'transferred', daysAgo: 3, data: sample(day(-4), 1) },
    { stage: 'delegated', daysAgo: 4, data: sample(day(-5), 0) },
    { stage: 'approved', daysAgo: 7, data: sample(day(-8), 0), levels: [[manager, director]] },
    {
      stage: 'waiting',
      daysAgo: 5,
      children: Array.from({ length: 6 }, (_, nth) => ({
        data: sample(day(-28 - nth), 0),
        applicant: nth > 3 ? colleague : undefined,
      })),
    },
  ],
});
