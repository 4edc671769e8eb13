import type { AgentEntry, AgentStatus } from './messages';

interface Category {
  icon: string;
  color: string;
  /** For a source without a title of its own. */
  title?: string;
  /** Where its messages are read. */
  route: string;
}

const categories: Readonly<Record<string, Category | undefined>> = {
  todo: {
    icon: 'noti_todo',
    color: '#F2994A',
    title: 'mobile.module.notification.todo',
    route: 'ToDoList',
  },
  notice: {
    icon: 'noti_attendance',
    color: '#3D8BF2',
    title: 'mobile.module.notification.notinotification',
    route: 'WorkList',
  },
  announcement: {
    icon: 'noti_notice',
    color: '#14BE4B',
    title: 'mobile.module.notification.bulletin',
    route: 'NoticeList',
  },
  tempAuthor: {
    icon: 'token_flag',
    color: '#8E6BE8',
    title: 'mobile.module.temporaryauth.entry.title',
    route: 'AuthorizationType',
  },
  scheduleConfirm: {
    icon: 'shiftconf_notice',
    color: '#14B8A6',
    title: 'mobile.module.notification.shift.shiftconfirmation',
    route: 'ScheduleList',
  },
  personalAnnualReport: { icon: 'wallet_msg', color: '#E85D8A', route: 'AnnualReport' },
};

const other: Category = { icon: 'wallet_msg', color: '#6B7A90', route: 'NoticeNewList' };

export const categoryOf = (agentId: string): Category => categories[agentId] ?? other;

/** A source with settings that can't be read has none. */
export function statusOf({ status }: AgentEntry): AgentStatus {
  try {
    return JSON.parse(status ?? '') ?? {};
  } catch {
    return {};
  }
}
