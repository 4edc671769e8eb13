/*
 * Answers with the unread messages from a fixed table, one entry for each source, in the reader's
 * language. Ages are kept in hours and counted back from the given time, so the messages stay
 * recent.
 */
import type { Language, Text } from './text';
import { dateTimeText } from './times';

/** The last unread message of each source. */
const sources: { id: string; unread: number; hoursAgo: number; title: Text; content: Text }[] = [
  {
    id: 'announcement',
    unread: 1,
    hoursAgo: 3,
    title: { en: 'Announcements', zh: '公告' },
    content: {
      en: 'Stocktaking on Saturday: please come half an hour early.',
      zh: '本周六盘点，请提前半小时到店。',
    },
  },
  {
    id: 'notice',
    unread: 2,
    hoursAgo: 20,
    title: { en: 'Work notices', zh: '工作通知' },
    content: { en: 'Your annual leave has been approved.', zh: '您的年假申请已通过。' },
  },
];

/**
 * The total adds up the unread counts, not the entries: 1 + 2 = 3 for a list of two. `status` is
 * JSON as text, not an object.
 */
export function unreadMessages(now: Date, language: Language) {
  return {
    totalCount: sources.reduce((sum, { unread }) => sum + unread, 0),
    list: sources.map(({ id, unread, hoursAgo, title, content }) => ({
      agentId: id,
      num: unread,
      title: title[language],
      msgContent: content[language],
      createTime: dateTimeText(new Date(now.getTime() - hoursAgo * 3_600_000)),
      picUrl: '',
      status: '{"remove":false,"top":false,"blacklist":false}',
    })),
  };
}
