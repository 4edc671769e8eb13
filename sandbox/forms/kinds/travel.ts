/*
 * Defines two kinds of travel form over one Trip shape. `tripFields` makes the part they have in
 * common, and each kind adds its own names for the type and the hours, so a change to the common
 * part reaches both.
 */
import type { Text } from '../../data/text';
import { sample as samples } from '../../files';
import type { SignedInCall } from '../../wire/endpoint';
import { defineKind, inEveryState } from '../kind';

export interface Trip {
  type: Text;
  /** "YYYY-MM-DD HH:mm". */
  from: string;
  to: string;
  hours: number;
  destination: Text;
  project: string;
  reason: Text;
  remark: Text;
}

const sample = (date: string): Trip => ({
  type: { en: 'Domestic', zh: '国内出差' },
  from: `${date} 09:00`,
  to: `${date} 18:00`,
  hours: 8,
  destination: { en: 'Hangzhou', zh: '杭州' },
  project: 'P-2041',
  reason: { en: 'Supplier visit', zh: '拜访供应商' },
  remark: { en: 'Tasting of the spring teas.', zh: '品鉴春茶。' },
});

/**
 * Characters 0 to 9 are the date and those from 11 on the time; the blank at 10 is dropped. The
 * project code goes out as Customer, and the remark as ReasonDetail.
 */
const tripFields = (trip: Trip, { language }: SignedInCall) => ({
  StartDate: trip.from.slice(0, 10),
  StartTime: trip.from.slice(11),
  EndDate: trip.to.slice(0, 10),
  EndTime: trip.to.slice(11),
  Destination: trip.destination[language],
  Customer: trip.project,
  Reason: trip.reason[language],
  ReasonDetail: trip.remark[language],
});

export const trip = defineKind<Trip>({
  type: 'PROCESSBUSINESSTRAVELFORM',
  name: { en: 'Business trip', zh: '出差' },
  prefix: 'BT',
  record: 'list',
  fields: ({ data }, call) => ({
    ...tripFields(data, call),
    TravelName: data.type[call.language],
    Duration: data.hours,
  }),
  // The extra form at the second level lies on day(56), one day before the samples of `olderTrip`
  // begin.
  seeds: ({ day }) => [
    ...inEveryState((nth) => sample(day(50 + nth)), [samples.receipt]),
    { stage: 'secondLevel', daysAgo: 2, data: sample(day(56)) },
  ],
});

/** Runs on the pattern of leave. */
export const olderTrip = defineKind<Trip>({
  type: 'processTravelForm',
  name: { en: 'Official travel', zh: '公出' },
  prefix: 'TR',
  record: 'history',
  // The hours that `trip` sends as Duration are LeaveHours here, with their unit beside them.
  fields: ({ data }, call) => ({
    ...tripFields(data, call),
    LeaveName: data.type[call.language],
    LeaveUnit: 'H',
    LeaveHours: data.hours,
  }),
  seeds: ({ day }) => inEveryState((nth) => sample(day(57 + nth))),
});
