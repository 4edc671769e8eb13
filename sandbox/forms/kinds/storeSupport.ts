/*
 * Defines the request to send a helper to another store. It shares the type 'Others' with the
 * to-dos, so the flag '6' ends its work item ids, and `code` is what the list's type filter and
 * `cancel` compare with.
 */
import type { Person } from '../../data/people';
import type { Text } from '../../data/text';
import { dateText } from '../../data/times';
import { defineKind, inEveryState } from '../kind';
import { unitNameOf } from '../replies';

export interface Support {
  helper: Pick<Person, 'name' | 'employeeId'>;
  fromUnit: Text;
  toUnit: Text;
  from: string;
  to: string;
  hours: number;
}

export const storeSupport = defineKind<Support>({
  type: 'Others',
  flag: '6',
  code: 'PROCESSSUPPORTREQUESTFORM',
  name: { en: 'Store support', zh: '门店支援' },
  prefix: 'SP',
  record: 'list',
  // JSON leaves out a key whose value is undefined, so of these fields only the lower-case
  // approveState carries the status.
  fields: ({ data, status }, { language }) => ({
    ApproveState: undefined,
    approveState: status,
    supportName: data.helper.name[language],
    supportEmployeeId: data.helper.employeeId,
    supportOriginUnitName: data.fromUnit[language],
    supportUnitName: data.toUnit[language],
  }),
  // The form can be cancelled only while it is ACTIVE, and only by its applicant. That test
  // compares objects, not ids, so a copy of the same person would fail it. supportCorrect turns
  // true only at COMPLETED.
  detail: ({ id, data, status, applicant, form }, call) => ({
    id,
    personID: applicant.personId,
    applicant: applicant.name[call.language],
    applicantPosition: applicant.position[call.language],
    applicantUnitName: unitNameOf(applicant, call),
    applyTime: dateText(form.appliedAt),
    supportStartDate: data.from,
    supportEndDate: data.to,
    supportHours: data.hours,
    isCanCanelSupportForm: status === 'ACTIVE' && applicant === call.person,
    supportCorrect: status === 'COMPLETED',
  }),
  // The employee is the helper in these samples. Start and end are the same day, and nth moves it
  // back by five: day(3), day(-2), day(-7).
  seeds: ({ day, employee: { name, employeeId } }) =>
    inEveryState((nth) => ({
      helper: { name, employeeId },
      fromUnit: { en: 'Riverside store', zh: '滨江店' },
      toUnit: { en: 'Lakeside store', zh: '湖畔店' },
      from: day(3 - nth * 5),
      to: day(3 - nth * 5),
      hours: 8,
    })),
});
