/*
 * Builds the work messages with which a person's mailbox starts. Decided forms from the book give
 * the personal ones, fixed notes follow, and numbered bulletins fill up to the count a scenario
 * asks for. A message's place in the finished list sets its default id, its age and whether it was
 * read, so inserting one shifts all that come after it.
 */
import type { Person } from '../data/people';
import { itemsOf } from '../forms/book';
import type { Item, Status } from '../forms/form';
import { ownForms } from '../forms/queries';
import { leave } from '../leave/kind';
import { leaveTypes } from '../leave/types';
import type { State } from '../state';
import { outcomeMessage } from './formTexts';
import type { WorkMessage } from './mailbox';

declare module '../scenarios' {
  interface Scenario {
    /** So many work messages for everybody. */
    messageCount?: number;
  }
}

/**
 * The id and date are given at the end, by position. A seed brings its own id only if something
 * else refers to it, as richMessageId does.
 */
type Seed = Omit<WorkMessage, 'id' | 'at'> & { id?: string };

export const richMessageId = 'RICH1';

const note = (type: number, en: string, zh: string, more?: Partial<Seed>): Seed => ({
  type,
  text: { en, zh },
  ...more,
});

const notes: Seed[] = [
  note(10, 'Next week’s shifts are ready to confirm.', '下周班次已发布，请确认。'),
  note(19, 'What changes for the holiday week.', '节日周安排有调整。', {
    id: richMessageId,
    title: { en: 'A word from the store manager', zh: '店长寄语' },
  }),
  note(13, 'You have earned points for being early.', '您获得了早到打卡积分。'),
  note(1, 'Fire drill on Thursday.', '本周四消防演习。'),
  note(22, 'Last month’s attendance is ready to confirm.', '上月考勤已生成，请确认。'),
  note(7, 'Your contract is ready to sign.', '您的合同待签署。'),
  note(14, 'Your year in numbers is here.', '您的年度报告已生成。'),
  note(2, 'A blue umbrella is waiting at the staff entrance.', '员工入口处有一把蓝色雨伞待认领。', {
    title: { en: 'Lost and found', zh: '失物招领' },
  }),
  note(16, 'Please fill in today’s health report.', '请填写今日健康打卡。'),
  note(20, 'Your manager has agreed to next week’s shifts.', '下周排班已审批通过。', {
    title: { en: 'Shifts approved', zh: '排班已审批' },
  }),
  note(4, 'Your expense claim has been approved.', '您的报销单已通过。', { formType: 'PROCESSEXPENSEFORM' }),
];

/** A person's work messages at the start, newest first. Only the newest is unread. */
export function seededMessages(state: State, person: Person, ago: (hours: number) => Date): WorkMessage[] {
  if (state.scenario.empty) return [];
  // An outcome message is made from a single item, so forms with several items are left out.
  const own = ownForms(state, person).flatMap(({ items }) => (items.length === 1 ? items : []));
  // The first leave type is taken to be annual leave, since the text below calls it that.
  // Reordering leaveTypes would make that text untrue.
  const annual = itemsOf(state, leave, person).filter(({ data }) => data.type.id === leaveTypes[0]!.id);
  const decided = (
    status: Status,
    type: string,
    outcome: Parameters<typeof outcomeMessage>[1],
    among: Item[] = own,
  ) => {
    // Takes the first match. Without one the result is an empty list, so spreading it into the
    // seeds leaves no gap.
    const item = among.find((one) => one.status === status && one.form.kind.type === type);
    return item ? [outcomeMessage(item, outcome)] : [];
  };
  const seeds: Seed[] = [
    ...decided('COMPLETED', 'PROCESSLEAVEFORM', 'approved', annual).map((message) => ({
      ...message,
      text: { en: 'Your annual leave has been approved.', zh: '您的年假申请已通过。' },
    })),
    ...decided('REJECT', 'PROCESSOVERTIMEFORM', 'rejected'),
    ...notes,
    ...(person.manager ? [note(11, 'You may set up punch devices.', '您获得了设置打卡设备的授权。')] : []),
    ...decided('REFUSE', 'PROCESSLEAVEFORM', 'refused'),
  ];
  // The count is a minimum and never cuts the list. Eleven seeds and a messageCount of 13 add
  // "Store bulletin 12" and "Store bulletin 13".
  while (seeds.length < (state.scenario.messageCount ?? 0)) {
    seeds.push(note(2, `Store bulletin ${seeds.length + 1}`, `门店简报 ${seeds.length + 1}`));
  }
  // Ages run 20, 29, 38 hours and so on. The default id stands before the spread so that a seed's
  // own id wins; wasRead stands after it so that position decides.
  return seeds.map((seed, age) => ({ id: `S${age}`, ...seed, at: ago(20 + age * 9), wasRead: age > 0 }));
}
