import type { CustomFields } from '@/forms/common/custom';
import type { LeaveReason, LeaveType, Mode } from './records';
import type { Span } from './span';

/** The count is a text, since its field may be empty for a moment. */
export type Repeat = { count: string; until?: undefined } | { count?: undefined; until: string };

export const once: Repeat = { count: '1' };

/** What decides the duration. */
export interface Draft {
  /** The first-level type; the same as `type` unless it has second-level ones. */
  group: LeaveType;
  type: LeaveType;
  mode: Mode;
  span: Span;
  repeat?: Repeat;
  /** The query's `hours`, which each form fills in its own way. */
  askedHours: number | string;
  pickedHours?: string;
  /** There is nothing to ask before the person has picked the hours. */
  awaitsHours?: boolean;
  isFlexible?: boolean;
  byDefaultShift?: boolean;
  /** The times are still to be fetched from the schedule. */
  needsShiftTimes?: boolean;
  /** The shift that the form was opened for, until a date is picked. */
  shift?: Span;
}

export type Edit =
  | { is: 'type'; group: LeaveType; type: LeaveType }
  | { is: 'mode'; mode: Mode }
  /** A date, with a time where the row has one. */
  | { is: 'start' | 'end'; value: string }
  | { is: 'startTime' | 'endTime' | 'hours'; value: string }
  | { is: 'repeats' | 'flexible' | 'defaultShift'; isOn: boolean }
  | { is: 'repeat'; repeat: Repeat };

/** The back end's answer for one draft. */
export interface Duration {
  /** In the type's unit. */
  amount: number;
  /** The second figure, sent as `TotalHours`. */
  hours: number;
  span: Span;
}

/** All that the screen shows. Checks and body read nothing else. */
export interface Filled extends Draft {
  duration?: Duration;
  reason?: LeaveReason;
  remark: string;
  classHours: string;
  officeHours: string;
  custom: CustomFields;
  photos: number;
  photoLimit: number;
}
