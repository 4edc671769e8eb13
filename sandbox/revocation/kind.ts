/*
 * Defines the form for revoked leave: what an item holds, how it is written out in lists and
 * details, and which examples the book starts with. The dates stay one text per moment and are cut
 * into day and time on the way out. One company gets a different detail and reply, decided by
 * isKelDor, which the submitting code also asks in order to split forms.
 */
import type { Tenant } from '../data/tenants';
import type { Text } from '../data/text';
import { sample as samples } from '../files';
import { defineKind, inEveryState } from '../forms/kind';
import { approvalList } from '../forms/records';
import { usesNewWorkflow } from '../forms/settings';
import { leaveTypes } from '../leave/types';

/** One revoked stretch of leave. A form that revokes several has an item for each. */
export interface Revocation {
  type: { id: string; name: Text };
  /** "YYYY-MM-DD HH:mm". */
  from: string;
  /**
   * In the same form as "from". The first ten characters are the day and those from the twelfth on
   * the time, which is how fields and detail cut it.
   */
  to: string;
  /**
   * Filled for leave in days too, but "days" is shown instead wherever it is present.
   */
  hours: number;
  /** Only of leave that is counted in days. */
  days?: number;
  remark: Text;
}

export const isKelDor = ({ code }: Tenant) => code === 'tamsel';

/**
 * "0" means days and "1" hours. The test is for undefined, so an amount of 0 days would still
 * count as days.
 */
const unitOf = ({ days }: Revocation) => (days === undefined ? '1' : '0');

/**
 * Four hours without "days", so each example is shown in hours, with unit "1".
 */
function sample(date: string, type = leaveTypes[0]!): Revocation {
  return {
    type: { id: type.id, name: type.name },
    from: `${date} 09:00`,
    to: `${date} 13:00`,
    hours: 4,
    remark: { en: 'The appointment was moved.', zh: '预约已改期。' },
  };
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
    Hours: data.days ?? data.hours,
    leaveUnit: unitOf(data),
    Remark: data.remark[language],
  }),
  // Lists all items of the form, not just the one that was opened. The company of isKelDor gets no
  // list, only the approvals.
  detail(item, call) {
    if (isKelDor(call.tenant)) return { IsFixed: 0, ApprovalInfoList: approvalList(item, call) };
    return {
      LeaveDeclineList: item.form.items.map(({ workItemId, data }) => ({
        workItemId,
        className: data.type.name[call.language],
        beginDate: data.from.slice(0, 10),
        beginTime: data.from.slice(11),
        endDate: data.to.slice(0, 10),
        endTime: data.to.slice(11),
        hours: data.days ?? data.hours,
        leaveUnit: unitOf(data),
      })),
      ...(usesNewWorkflow(call.tenant, 'PROCESSCANCELFORM') && {
        ApprovalInfoList: approvalList(item, call),
      }),
    };
  },
  // Setting ProcessHistory to undefined drops the key once the reply is turned into JSON, while
  // the rest of the usual detail stays.
  reply: (usual, _, { tenant }) =>
    isKelDor(tenant) ? { ...usual, formDetail: { ...usual.formDetail, ProcessHistory: undefined } } : usual,
  // The approved form revokes two leaves of different types, except at the company of isKelDor,
  // where a form holds a single period.
  seeds: ({ day, tenant }) => [
    ...inEveryState((nth) => sample(day(-40 - nth))),
    {
      stage: 'approved',
      daysAgo: 23,
      children: [
        { data: sample(day(-46)), files: [samples.note] },
        ...(isKelDor(tenant) ? [] : [{ data: sample(day(-47), leaveTypes[2]) }]),
      ],
    },
  ],
});
