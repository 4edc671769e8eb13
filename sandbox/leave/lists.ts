/*
 * Turns the tenant's leave types and the reasons into the records that the leave forms read.
 * `typeList` picks between two shapes: a flat list of `typeRecord` for older forms, and for the
 * newest form `fullRecord`, with grouped types nested under one parent. Both shapes take their
 * texts in the caller's language. `fullRecord` builds on `typeRecord`, so a change to the older
 * record reaches both.
 */
import type { SignedInCall } from '../wire/endpoint';
import { unitCode } from './balances';
import { customFieldRecord } from './customFields';
import { defaultShiftQuestion } from './kind';
import { codeOf, type LeaveType, type Mode, reasons, typesAt, wireIdOf } from './types';

const yesNo = (flag: unknown) => (flag ? 'Y' : 'N');

function typeRecord(type: LeaveType, { tenant, language }: SignedInCall) {
  const offers = (mode: Mode) => yesNo(type.modes.includes(mode));
  return {
    LeaveType: type.name[language],
    LeaveId: wireIdOf(type, tenant),
    LeaveCode: codeOf(type),
    LeaveModeUnit: unitCode(type.unit),
    LeaveDescription: type.description?.[language] ?? '',
    CalendarType: 1,
    OVERDRAWN: type.photoAbove ?? 0,
    IsNeedAttchment: yesNo(type.photoAbove !== undefined),
    IsMultiFiles: yesNo(!type.takesOnePhoto),
    IsNeedReason: yesNo(type.needsReason),
    IsStartRepeat: yesNo(type.mayRepeat),
    IsHiddenRepeat: type.mayRepeat ? 0 : 1,
    IsHiddenReason: type.isPrivate ? 1 : 0,
    FullDayAvailable: offers('day'),
    FirstHalfAvailable: offers('firstHalf'),
    SecondHalfAvailable: offers('secondHalf'),
    FlexibleTimeAvailable: offers('range'),
  };
}

/**
 * Spreads the older record first and then overrides some of its fields with other wire types:
 * `LeaveModeUnit` becomes a number, and the two hidden flags become booleans instead of 0 or 1.
 * The spread has to stay first.
 */
const fullRecord = (type: LeaveType, call: SignedInCall) => ({
  ...typeRecord(type, call),
  LeaveModeUnit: Number(unitCode(type.unit)),
  IsHiddenRepeat: !type.mayRepeat,
  IsHiddenReason: type.isPrivate ?? false,
  IsHiddenLeaveDetail: type.isPrivate ?? false,
  IsRequiredLeaveDetail: false,
  IsBreastfeedingLeave: type.birthdays ? 1 : 0,
  BirthdayFields: type.birthdays ?? [],
  IsReplaceClassLanguage: defaultShiftQuestion[call.language],
  AttendanceClassGroupName: type.group?.[call.language] ?? '',
  CustomFields: (type.customFields ?? []).map((field) => customFieldRecord(field, call.language)),
  childrenTypes: null,
});

/** Only the newest form, which names its language, is offered second-level types and breastfeeding leave. */
export function typeList(call: SignedInCall) {
  const types = call.state.scenario.empty ? [] : typesAt(call.tenant);
  if (!call.query.IsReplaceClassLanguage) {
    // At brevik a type that offers whole days but no free range is left out, such as marriage
    // leave with only `day`. A type without whole days stays.
    const isOffered = ({ birthdays, modes }: LeaveType) =>
      !birthdays && (call.tenant.code !== 'brevik' || modes.includes('range') || !modes.includes('day'));
    return types.filter(isOffered).map((type) => typeRecord(type, call));
  }
  // Late start is kept here only for types with birthdays, so breastfeeding leave stays and the
  // carer's hour drops out.
  const offered = types.filter(({ birthdays, modes }) => birthdays || !modes.includes('lateStart'));
  return offered.flatMap<object>((type) => {
    const { group } = type;
    if (!group) return [fullRecord(type, call)];
    // Groups are matched by object identity, so types of one group must share the same `Text`
    // object. The first child stands for the group and the others yield nothing: marriage leave
    // brings out the parent with both family types, and bereavement leave adds no second one.
    const children = offered.filter((other) => other.group === group);
    if (children[0] !== type) return [];
    const name = group[call.language];
    const childrenTypes = children.map((child) => fullRecord(child, call));
    // The parent has an empty `LeaveId`; the ids to apply with are those of its children.
    return [{ LeaveType: name, LeaveId: '', AttendanceClassGroupName: name, childrenTypes }];
  });
}

export const reasonList = ({ language }: SignedInCall) =>
  reasons.map(({ id, text, needsRemark }) => ({
    ReasonId: id,
    Reason: text[language],
    IsNeedRemark: yesNo(needsRemark),
  }));
