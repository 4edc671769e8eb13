/*
 * Handles the lending of an employee to another unit, from the request to the correction of its
 * hours. A request is checked against the staff, the units and the system parameters and then
 * filed. Its approval marks the employee as lent for those days, and a completed form can have its
 * hours corrected. Parameters decide which fields are accepted, so a body that passes under one
 * set may be refused under another.
 */
import { expectValue, matching, requiredDay } from '../client/saveData';
import { findTenant } from '../data/tenants';
import type { Text } from '../data/text';
import { dateText } from '../data/times';
import { file, findForm, onKindEvent } from '../forms/book';
import type { Form } from '../forms/form';
import { defineKind, inEveryState } from '../forms/kind';
import { unitNameOf } from '../forms/replies';
import { type CustomValue, customFieldRecord, customValuesFrom } from '../leave/customFields';
import { staffOf, type Unit } from '../schedule/staff';
import { systemParameters } from '../services/session';
import { decrypt } from '../wire/ciphers';
import { bare, type Fields, fields, refuse, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { type Helper, helpersOf, supportFieldsOf, supportTypes, unitOf } from './supportLists';
import { typed } from './typed';

interface Support {
  helper: Helper;
  unit: Unit;
  from: string;
  to: string;
  type?: Text;
  hours?: number;
  /**
   * Text with two decimals, absent until someone corrects the hours. The hours first asked for
   * stay beside it.
   */
  correctedHours?: string;
  custom: CustomValue[];
  remark: Text;
}

const REMARK = /^.{1,40}$/su;

const storeSupport = defineKind<Support>({
  type: 'Others',
  flag: '6',
  code: 'PROCESSSUPPORTREQUESTFORM',
  name: { en: 'Store support', zh: '门店支援' },
  prefix: 'SP',
  record: 'list',
  // This kind spells the state with a small first letter. The undefined value replaces the common
  // field, and JSON then leaves it out.
  fields: ({ data, status }, { language }) => ({
    ApproveState: undefined,
    approveState: status,
    supportName: data.helper.name[language],
    supportEmployeeId: data.helper.employeeId,
    supportOriginUnitName: unitOf(data.helper.department)?.name[language],
    supportUnitName: data.unit.name[language],
  }),
  // Withdrawing is offered to the applicant while the form is active, and correcting once it is
  // completed, the status that `correctHours` asks for. A corrected value is shown as soon as
  // there is one.
  detail: ({ id, data, status, applicant, form }, call) => ({
    id,
    personID: applicant.personId,
    applicant: applicant.name[call.language],
    applicantPosition: applicant.position[call.language],
    applicantUnitName: unitNameOf(applicant, call),
    applyTime: dateText(form.appliedAt),
    supportStartDate: data.from,
    supportEndDate: data.to,
    supportType: data.type?.[call.language],
    supportHours: data.hours,
    changeSupportHours: data.correctedHours,
    canShowNewValue: data.correctedHours !== undefined,
    CustomFields: data.custom.map(({ field, value }) => ({
      ...customFieldRecord(field, call.language),
      FieldValue: value[call.language],
    })),
    remark: data.remark[call.language],
    isCanCanelSupportForm: status === 'ACTIVE' && applicant === call.person,
    supportCorrect: status === 'COMPLETED',
  }),
  // Single days, five apart: index 0 lies three days ahead, index 1 two days back and index 2
  // seven days back.
  seeds: ({ day, employee }) =>
    inEveryState((nth) => ({
      helper: employee,
      unit: unitOf('S07')!,
      from: day(3 - nth * 5),
      to: day(3 - nth * 5),
      type: supportTypes[1]!.name,
      hours: 8,
      custom: [],
      remark: { en: 'They are two people short.', zh: '对方缺两名人手。' },
    })),
});

// Approval takes effect on the staff list, where the employee is looked up again by id. Someone no
// longer on it is passed over. There is room for one loan, so a later approval replaces an earlier
// one.
onKindEvent(storeSupport, ({ what, item: { data }, by: { state, person } }) => {
  if (what !== 'approved') return;
  const staff = staffOf({ state, tenant: findTenant(person.tenant)! });
  const member = staff.find(({ personId }) => personId === data.helper.personId);
  if (member) member.lent = { unit: data.unit.id, from: data.from, to: data.to };
});

const isOn = (call: SignedInCall, parameter: string) => fields(systemParameters(call))[parameter] === 'Y';

/**
 * Lists of any other length, or values that aren't lists, give undefined, which matches no
 * employee.
 */
const only = (list: unknown) => (Array.isArray(list) && list.length === 1 ? list[0] : undefined);

function hoursFrom(hours: unknown): number {
  // Both ends count, and so do fractions: 0, 7.5 and 24 pass. NaN is a number by type but fails
  // the comparisons.
  const isPossible = typeof hours === 'number' && hours >= 0 && hours <= 24;
  return isPossible ? hours : refuse('These hours are not possible.', '时数有误。');
}

function typeFrom(call: SignedInCall, { supportType }: Fields): Text | undefined {
  // The type may stay blank unless the parameters both show the field and require it. A type that
  // is given must be a known one, whatever they say.
  if (supportType === '' && !(isOn(call, 'SupportType') && isOn(call, 'SupportTypeRequired')))
    return undefined;
  return supportTypes.find(({ id }) => id === supportType)?.name ?? refuse('No such type.', '该类型不存在。');
}

export function applyForSupport(call: SignedInCall) {
  const sent = fields(call.body);
  // Person and unit must belong to the same entry, so nobody can be named under a unit that isn't
  // theirs.
  const helper =
    helpersOf(call).find(
      ({ personId, department }) =>
        personId === only(sent.persionIdList) && department === only(sent.unitIdList),
    ) ?? refuse('No such employee.', '该员工不存在。');
  const unit = unitOf(sent.supportUnitId) ?? refuse('No such unit.', '该部门不存在。');
  if (unit.id === helper.department)
    refuse('This is the employee’s own unit.', '不能支援员工本人所属的部门。');
  const [from, to] = [requiredDay(sent, 'supportStartDate'), requiredDay(sent, 'supportEndDate')];
  if (from > to) refuse('The dates are out of order.', '日期顺序有误。');
  // With the parameter off, hours must not be sent at all, and the form is stored without them.
  if (!isOn(call, 'SupportHours')) expectValue(sent, 'supportHours', undefined);
  const data = {
    helper,
    unit,
    from,
    to,
    type: typeFrom(call, sent),
    hours: isOn(call, 'SupportHours') ? hoursFrom(sent.supportHours) : undefined,
    custom: customValuesFrom(supportFieldsOf(call), fields(sent.customFields)),
    remark: typed(matching(sent, 'remark', REMARK)),
  };
  file(call, storeSupport, { data });
  // A start in the past doesn't stop the request: the form is already filed here, and the answer
  // merely adds a warning. Today still counts as in time.
  if (from >= dateText(call.at)) return true;
  const warning = {
    en: 'Saved, but the support begins in the past.',
    zh: '已保存，但支援开始日期早于今天。',
  };
  return bare({ result: true, data: true, warnMsg: warning[call.language] });
}

/** Comes through the cloud's relay, which names the resource in a header. */
export function correctHours(call: SignedInCall) {
  const { headers, query, person } = call;
  const sent = fields(call.body);
  if (headers.url !== '/v4.1.1/Support/saveSupportPerson')
    throw new Intruder(`The relay has no ${headers.url}`);
  // A value that can't be deciphered ends up here as well, since the optional call then gives
  // undefined.
  if (!decrypt(query.forwardUrl)?.endsWith('/attendance/')) {
    throw new Intruder('"forwardUrl" is not the enciphered address of the attendance service');
  }
  if ('companyCode' in sent) throw new Intruder('A forwarded body carries no fields of the caller');
  const form = findForm(call, text(call, 'id'));
  // The kind is compared as an object, which is what makes the cast hold. A form of another kind
  // gives no item and is refused below.
  const item = form.kind === storeSupport ? (form as Form<Support>).items[0] : undefined;
  // The parameter must be on, the form completed and the caller someone other than the applicant.
  if (!isOn(call, 'SupportUpdate') || item?.status !== 'COMPLETED' || item.applicant === person) {
    return refuse('You can’t correct the hours of this form.', '不能修正该表单的时数。');
  }
  // Exactly two decimals are needed: 7.50 passes, 7.5 doesn't. The call below serves for its range
  // check alone, so 24.00 passes and 24.01 is refused.
  const correctedHours = matching(sent, 'newValue', /^\d+\.\d\d$/);
  hoursFrom(Number(correctedHours));
  matching(sent, 'remark', REMARK);
  // Puts a new object in place of the old data, with the other values carried over. A second
  // correction replaces the first.
  item.data = { ...item.data, correctedHours };
  return true;
}
