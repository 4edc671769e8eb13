import { type Fields, readFlag, readRows } from '@/core/read';
import { type CustomFields, readCustomFields } from '@/forms/common/custom/customFields';

export type Mode = 'day' | 'firstHalf' | 'secondHalf' | 'range' | 'lateStart' | 'earlyLeave' | 'hours';

export const isHalfDay = (mode: Mode) => mode === 'firstHalf' || mode === 'secondHalf';
export const isLateOrEarly = (mode: Mode) => mode === 'lateStart' || mode === 'earlyLeave';

export interface LeaveType {
  id: string;
  code: string;
  name: string;
  description: string;
  isInDays: boolean;
  /** These two go back to the back end as they came. */
  unit: unknown;
  calendarType: unknown;
  /** Those that its flags offer; there may be none. */
  modes: Mode[];
  /** From which duration on a photo is needed; 0 means always. Undefined: never. */
  photoFrom?: number;
  takesOnePhoto: boolean;
  needsReason: boolean;
  hidesReason: boolean;
  hidesRemark: boolean;
  needsRemark: boolean;
  /** Each generation of the back end has a flag of its own for it. */
  startsRepeat: boolean;
  showsRepeat: boolean;
  isBreastfeeding: boolean;
  birthdays: string[];
  defaultShiftTitle: string;
  groupName: string;
  custom: CustomFields;
  children: LeaveType[];
}

const modeFlags: [Mode, string][] = [
  ['day', 'FullDayAvailable'],
  ['firstHalf', 'FirstHalfAvailable'],
  ['secondHalf', 'SecondHalfAvailable'],
  ['range', 'FlexibleTimeAvailable'],
];

function readLeaveType(row: Fields): LeaveType {
  return {
    id: row.text('LeaveId'),
    code: row.text('LeaveCode'),
    name: row.text('LeaveType'),
    description: row.text('LeaveDescription'),
    isInDays: row.text('LeaveModeUnit') === '0',
    unit: row.raw('LeaveModeUnit'),
    calendarType: row.wire.CalendarType,
    modes: modeFlags.filter(([, flag]) => row.flag(flag)).map(([mode]) => mode),
    photoFrom: row.flag('IsNeedAttchment') ? (row.number('OVERDRAWN') ?? 0) : undefined,
    takesOnePhoto: row.text('IsMultiFiles') === 'N',
    needsReason: row.flag('IsNeedReason'),
    hidesReason: row.flag('IsHiddenReason'),
    hidesRemark: row.flag('IsHiddenLeaveDetail'),
    needsRemark: row.flag('IsRequiredLeaveDetail'),
    startsRepeat: row.flag('IsStartRepeat'),
    showsRepeat: !readFlag(row.raw('IsHiddenRepeat'), true),
    isBreastfeeding: row.flag('IsBreastfeedingLeave'),
    birthdays: row.texts('BirthdayFields'),
    defaultShiftTitle: row.text('IsReplaceClassLanguage'),
    groupName: row.text('AttendanceClassGroupName'),
    custom: readCustomFields(row.raw('CustomFields')),
    children: row.rows('childrenTypes', readLeaveType),
  };
}

export const readLeaveTypes = (reply: unknown): LeaveType[] => readRows(reply, readLeaveType);

export interface LeaveReason {
  /** Goes back to the back end as it came. */
  id: unknown;
  text: string;
  needsRemark: boolean;
}

export const readLeaveReasons = (reply: unknown): LeaveReason[] =>
  readRows(reply, (row) => ({
    id: row.wire.ReasonId,
    text: row.text('Reason'),
    needsRemark: row.flag('IsNeedRemark'),
  }));
