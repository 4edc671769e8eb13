/*
 * Defines the form that corrects a punch time. `fields` renders one appeal, while `reply` rebuilds
 * the detail so that `data` holds all appeals of the form beside one common set of attachments.
 * The seeds add an unsent form and a batch to the usual states.
 */
import type { Text } from '../../data/text';
import { attachmentLists, sample as samples } from '../../files';
import { defineKind, inEveryState } from '../kind';
import { itemFields } from '../replies';

export interface Appeal {
  name: Text;
  date: string;
  planned: string;
  /** Empty: there was no punch. */
  actual: string;
  /**
   * A bare time, or a date and time if the punch falls on the next day, as for the seeded shift
   * that ends at 23:30 and is corrected to 00:10.
   */
  corrected: string;
  reason: Text;
  remark: Text;
}

const sample = (date: string): Appeal => ({
  name: { en: 'Missing punch', zh: '漏打卡' },
  date,
  planned: '18:00',
  actual: '',
  corrected: '18:05',
  reason: { en: 'Forgot to punch', zh: '忘记打卡' },
  remark: { en: 'I helped a customer to her car.', zh: '送顾客去停车场。' },
});

export const exception = defineKind<Appeal>({
  type: 'ExceptionHandlingprocess',
  name: { en: 'Exception appeal', zh: '异常申诉' },
  prefix: 'EX',
  record: 'history',
  fields: ({ data }, { language }) => ({
    ExceptionName: data.name[language],
    ExceptionDate: data.date,
    PlanPunchTime: data.planned,
    ActualPunchTime: data.actual,
    ModifiedPunchTime: data.corrected,
    Reason: data.reason[language],
    ReasonDetail: data.remark[language],
  }),
  reply(usual, { items }, call) {
    if (usual.formDetail.List) return usual;
    const data = items.map((item) => itemFields(item, call, false));
    // The set lists a file once even if several items share it.
    const files = attachmentLists(call, [...new Set(items.flatMap((item) => item.files))]);
    // Order matters: the attachment fields and `data` replace any of the same name in the usual
    // detail.
    return { ...usual, formDetail: { ...usual.formDetail, ...files, data } };
  },
  seeds: ({ day }) => [
    ...inEveryState((nth) => sample(day(-2 - nth * 5)), [samples.photo]),
    { stage: 'unsent', daysAgo: 2, data: sample(day(-3)) },
    {
      stage: 'approved',
      daysAgo: 24,
      children: [
        { data: sample(day(-27)), files: [samples.photo] },
        { data: { ...sample(day(-26)), planned: '23:30', corrected: `${day(-25)} 00:10` } },
      ],
    },
  ],
});
