/*
 * Defines the form that takes back leave, with its list fields, its detail reply and its seeds.
 * Both `fields` and `detail` cut the date and the time out of one text by position, so a change of
 * format has to be made in both.
 */
import type { Text } from '../../data/text';
import { leaveTypes } from '../../leave/types';
import { defineKind, inEveryState } from '../kind';
import { approvalList } from '../records';
import { usesNewWorkflow } from '../settings';

export interface Revocation {
  type: { id: string; name: Text };
  /** "YYYY-MM-DD HH:mm". */
  from: string;
  to: string;
  hours: number;
  remark: Text;
}

export const revocation = defineKind<Revocation>({
  type: 'PROCESSCANCELFORM',
  name: { en: 'Revoked leave', zh: '销假' },
  prefix: 'RV',
  record: 'history',
  fields: ({ data }, { language }) => ({
    LeaveId: data.type.id,
    className: data.type.name[language],
    BeginDate: data.from.slice(0, 10),
    BeginTime: data.from.slice(11),
    EndDate: data.to.slice(0, 10),
    EndTime: data.to.slice(11),
    Hours: data.hours,
    leaveUnit: '1',
    Remark: data.remark[language],
  }),
  // Goes through the items of the whole form, not just the one asked for, so children filed
  // together are listed side by side, told apart by workItemId. Where the company does not use the
  // new workflow for this type, spreading false adds no ApprovalInfoList key.
  detail: (item, call) => ({
    LeaveDeclineList: item.form.items.map(({ workItemId, data }) => ({
      workItemId,
      className: data.type.name[call.language],
      beginDate: data.from.slice(0, 10),
      beginTime: data.from.slice(11),
      endDate: data.to.slice(0, 10),
      endTime: data.to.slice(11),
      hours: data.hours,
      leaveUnit: '1',
    })),
    ...(usesNewWorkflow(call.tenant, 'PROCESSCANCELFORM') && { ApprovalInfoList: approvalList(item, call) }),
  }),
  // With nth 2 the sample runs from 09:00 to 13:00 on day(47), which gives the 4 hours.
  seeds: ({ day }) =>
    inEveryState((nth) => ({
      type: leaveTypes[0]!,
      from: `${day(45 + nth)} 09:00`,
      to: `${day(45 + nth)} 13:00`,
      hours: 4,
      remark: { en: 'The appointment was moved.', zh: '预约已改期。' },
    })),
});
