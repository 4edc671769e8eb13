/*
 * Holds the texts of two kinds of pop-up and shapes them for the app: announcements that go away
 * once read, and one company notice picked by kind. It keeps no state, so the caller passes in the
 * language and, for announcements, the time and the test for what was read.
 */
import type { Language, Text } from '../data/text';
import { dateTimeText } from '../data/times';

/**
 * The app reports a seen announcement by its id. Changing an id makes that announcement count as
 * unread again.
 */
const announcements: { id: string; title: Text; content: Text }[] = [
  {
    id: 'A1',
    title: { en: 'New opening hours', zh: '营业时间调整' },
    content: {
      en: '<p>From Monday on the market opens at <b>8:00</b>. Early shifts start half an hour earlier.</p>',
      zh: '<p>自下周一起，超市于<b>8:00</b>开始营业，早班提前半小时上班。</p>',
    },
  },
  {
    id: 'A2',
    title: { en: 'Summer party', zh: '夏日聚会' },
    content: {
      en: '<p>Friday at 19:00 behind the warehouse. Bring your family!</p><ul><li>Grill</li><li>Music</li><li>Games</li></ul>',
      zh: '<p>周五19:00在仓库后院，欢迎带上家人！</p><ul><li>烧烤</li><li>音乐</li><li>游戏</li></ul>',
    },
  },
];

/**
 * Each announcement carries the time passed in, not one of its own. With A1 read, only A2 is left.
 */
export const announcementsFor = (now: Date, language: Language, isRead: (id: string) => boolean) =>
  announcements
    .filter(({ id }) => !isRead(id))
    .map(({ id, title, content }) => ({
      id,
      type: 'notice',
      TITLE: title[language],
      DETAILED_CONTENT: content[language],
      TIME: dateTimeText(now),
    }));

const notices: Record<'once' | 'closed', { displayType: number; contents: Text }> = {
  once: {
    displayType: 1,
    contents: {
      en: '<h3>Maintenance tonight</h3><p>Between 2:00 and 4:00 forms and approvals pause. You can punch as usual.</p>',
      zh: '<h3>今晚系统维护</h3><p>2:00至4:00期间暂停表单与审批，打卡不受影响。</p>',
    },
  },
  closed: {
    displayType: 0,
    contents: {
      en: '<h2>We are moving house</h2><p>Our servers are being moved until noon. Your punches are kept and counted.</p>',
      zh: '<h2>系统搬迁中</h2><p>服务器搬迁将持续到中午，您的打卡会照常保存并计入。</p>',
    },
  },
};

/**
 * Without a kind the answer is isDisplay false and nothing else. The kind also forms the id:
 * "once" gives "notice-once".
 */
export function companyNotice(kind: 'once' | 'closed' | undefined, language: Language) {
  if (!kind) return { isDisplay: false };
  const { displayType, contents } = notices[kind];
  return { isDisplay: true, displayType, announcementId: `notice-${kind}`, contents: contents[language] };
}
