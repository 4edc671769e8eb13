/*
 * Defines leave as a kind of form: how a stored leave is shown in lists and in detail, and which
 * sample forms exist at the start. The common fields come from the leave data alone, while the
 * detail also works out the applicant's balance from the state. Leave data keeps just the id and
 * name of its type, so rules such as privacy, repeating and allowance are looked up in the current
 * list of types.
 */
import type { Language, Text } from '../data/text';
import { sample as samples } from '../files';
import { defineKind, inEveryState } from '../forms/kind';
import { usesNewWorkflow } from '../forms/settings';
import type { SignedInCall } from '../wire/endpoint';
import { balanceOf } from './balances';
import { customFieldRecord } from './customFields';
import { amountOf, type Leave, periodsOf } from './leave';
import { leaveTypes, type Mode } from './types';

export type { Leave } from './leave';

/**
 * Late start and early leave share code 4, so the code alone can't tell them apart; only the names
 * do.
 */
const modes: Record<Mode, { code: string; name: Text }> = {
  day: { code: '0', name: { en: 'Whole day', zh: '全天' } },
  firstHalf: { code: '1', name: { en: 'First half', zh: '上半天' } },
  secondHalf: { code: '2', name: { en: 'Second half', zh: '下半天' } },
  range: { code: '3', name: { en: 'Custom time', zh: '弹性时间' } },
  lateStart: { code: '4', name: { en: 'Late start', zh: '推迟上班' } },
  earlyLeave: { code: '4', name: { en: 'Early leave', zh: '提前下班' } },
};

export const defaultShiftQuestion: Text = { en: 'By the default shift', zh: '按默认班次请假' };

/**
 * Undefined when the id is no longer in the list, which is why callers read the result with a
 * fallback.
 */
const typeOf = ({ type }: Leave) => leaveTypes.find(({ id }) => id === type.id);

function fields(data: Leave, { language, tenant }: SignedInCall) {
  // Leave without a mode, like the samples below, counts as whole days. Moments are text such as
  // "2024-05-06 09:00", which the slices below cut into the date (first 10 characters) and the
  // time (from 11).
  const { code, name } = modes[data.mode ?? 'day'];
  const isPrivate = typeOf(data)?.isPrivate ?? false;
  return {
    LeaveId: data.type.id,
    LeaveName: data.type.name[language],
    // In child forms of the new workflow, the clients' services word the mode themselves.
    LeaveMode:
      tenant.versions?.S010030 && usesNewWorkflow(tenant, 'PROCESSLEAVEFORM') ? name[language] : code,
    LeaveModel: code,
    IsShowLeaveMode: 1,
    StartDate: data.from.slice(0, 10),
    StartTime: data.from.slice(11),
    EndDate: data.to.slice(0, 10),
    EndTime: data.to.slice(11),
    LeaveUnit: data.unit ?? 'H',
    LeaveHours: amountOf(periodsOf(data), data.unit ?? 'H'),
    FixedCount: data.repeat?.count ? String(data.repeat.count) : '',
    RepeatEndDate: data.repeat?.until ?? '',
    Reason: data.reason[language],
    ReasonDetail: data.remark[language],
    IsHiddenReason: isPrivate,
    IsHiddenLeaveDetail: isPrivate,
  };
}

/**
 * Called once for the notices and once for the rest, so each value lands in exactly one of the two
 * lists.
 */
const customFields = ({ custom = [] }: Leave, language: Language, areNotices: boolean) =>
  custom
    .filter(({ field }) => (field.type === '8') === areNotices)
    .map(({ field, value }) => ({ ...customFieldRecord(field, language), FieldValue: value[language] }));

/**
 * From 09:00 to 18:00 is nine hours by the clock, but the cost is given as 8. Mode and unit are
 * left out, so the defaults of whole day and hours apply.
 */
const sample = (date: string, nth: number): Leave => {
  // Goes round the first three types: 0, 3 and 6 give the first, 2 and 5 the third. The seeds rely
  // on the order of that list, which must have three entries at least.
  const { id, name } = leaveTypes[nth % 3]!;
  return {
    type: { id, name },
    from: `${date} 09:00`,
    to: `${date} 18:00`,
    hours: 8,
    reason: { en: 'Family matters', zh: '家中有事' },
    remark: { en: 'My parents are coming to visit.', zh: '父母来探望。' },
  };
};

/**
 * The balances find leave forms by this type code, written out there as text. If it changed here
 * alone, no leave would be found and nothing would count as used.
 */
export const leave = defineKind<Leave>({
  type: 'PROCESSLEAVEFORM',
  name: { en: 'Leave', zh: '请假' },
  prefix: 'LV',
  record: 'history',
  fields: ({ data }, call) => fields(data, call),
  detail({ data, applicant }, { state, language }) {
    const [type, unit] = [typeOf(data), data.unit ?? 'H'];
    // The balance is the applicant's, not that of whoever is looking, and is converted to the unit
    // of this leave. It is worked out afresh from the forms, so a form in approval is itself part
    // of ApprovingHours, but doesn't lower RemainHours yet. Without a known type or a limit it is
    // undefined: the quota is hidden and the three amounts are 0.
    const balance = type && balanceOf(state, applicant, type, unit);
    return {
      IsReplaceClass: data.byDefaultShift ? 1 : 0,
      IsReplaceClassLanguage: defaultShiftQuestion[language],
      IsHiddenRepeat: !type?.mayRepeat,
      ClassHours: data.teaching?.classHours ?? 0,
      AdministrativeOffice: data.teaching?.officeHours ?? 0,
      CustomFields: customFields(data, language, false),
      CustomFieldsForExplain: customFields(data, language, true),
      LeaveFormDetail: periodsOf(data).map((period) => ({
        startTime: period.from,
        endTime: period.to,
        hours: amountOf([period], unit),
      })),
      isShowQuota: balance ? 1 : 0,
      UsedHours: balance?.used ?? 0,
      ApprovingHours: balance?.approving ?? 0,
      RemainHours: balance?.remain ?? 0,
    };
  },
  // The second argument of `sample` picks the type, so 2 stands for the third one. In the last
  // form the seven children fall on days 35 to 41; the first is approved, and the last two belong
  // to the colleague.
  seeds: ({ day, colleague, manager, director }) => [
    ...inEveryState((nth) => sample(day(21 + nth), nth), [samples.note, samples.pdf]),
    { stage: 'secondLevel', daysAgo: 2, data: sample(day(28), 0) },
    { stage: 'transferred', daysAgo: 3, data: sample(day(29), 2) },
    { stage: 'approved', daysAgo: 4, data: sample(day(30), 0), levels: [{ all: [manager, director] }] },
    // A day shift in each of the two pay periods, of a type without an allowance.
    { stage: 'approved', daysAgo: 17, data: sample(day(-14), 2) },
    { stage: 'approved', daysAgo: 27, data: sample(day(-35), 2) },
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
