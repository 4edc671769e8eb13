/*
 * Serves a fixed set of bilingual notices and one longer formatted message. Each notice stores its
 * age in hours, which becomes a date when a call reads it. What has been read is kept in the
 * mailbox and reached through isRead and markRead, so the notices here stay unchanged. sources.ts
 * uses noticesOf too, for its announcements, and passes the same ids to the same two functions.
 */
import type { Text } from '../data/text';
import { dateText, timeText } from '../data/times';
import { fileOf, fileUrl, sample } from '../files';
import { type Endpoints, refuse, type SignedInCall, text } from '../wire/endpoint';
import { checkNames, hoursAgo, isRead, markRead } from './mailbox';
import { richMessageId } from './seeds';

interface Notice {
  id: string;
  hours: number;
  title: Text;
  text: Text;
  html: Text;
  /**
   * File ids as fileOf and fileUrl take them. The part after the last dot is sent as fileType, so
   * an id needs its extension.
   */
  files: string[];
  isTop?: boolean;
  wasRead?: boolean;
}

/**
 * Keep the newest first, by rising hours: the summary in sources.ts takes the first entry as the
 * latest without sorting.
 */
const all: Notice[] = [
  {
    id: 'N1',
    hours: 3,
    isTop: true,
    title: { en: 'Stocktaking', zh: '盘点通知' },
    text: {
      en: 'Stocktaking on Saturday: please come half an hour early.',
      zh: '本周六盘点，请提前半小时到店。',
    },
    html: {
      en: '<p>We count the <b>whole store</b> before opening. It’s quickest in pairs:</p><ul><li>7:30 cold store</li><li>8:15 shelves</li></ul><p>Questions? <a href="mailto:office@example.com">Write to the office</a> or read <a href="https://example.com/stocktaking">the guide</a>.</p>',
      zh: '<p>开门前盘点<b>全店</b>，两人一组：</p><ul><li>7:30 冷库</li><li>8:15 货架</li></ul><p>如有疑问请<a href="mailto:office@example.com">联系办公室</a>或查看<a href="https://example.com/stocktaking">指南</a>。</p>',
    },
    files: [sample.photo, sample.pdf],
  },
  {
    id: 'N2',
    hours: 47,
    wasRead: true,
    title: { en: 'Fire drill', zh: '消防演习' },
    text: { en: 'Fire drill on Thursday.', zh: '本周四消防演习。' },
    html: {
      en: '<p>The alarm sounds at 10:00. We meet in the car park.</p>',
      zh: '<p>10:00 鸣警，请到停车场集合。</p>',
    },
    files: [],
  },
  {
    id: 'N3',
    hours: 300,
    wasRead: true,
    title: { en: 'Staff outing', zh: '员工出游' },
    text: { en: 'The itinerary is attached.', zh: '行程见附件。' },
    html: { en: '', zh: '' },
    files: [sample.pdf],
  },
];

/**
 * Copies each notice and adds its date, leaving the shared list alone. It does not look at the
 * empty scenario; list does that before calling it.
 */
export const noticesOf = ({ state }: SignedInCall) =>
  all.map((notice) => ({ ...notice, at: hoursAgo(state, notice.hours) }));

function list(call: SignedInCall) {
  checkNames(call, 'personId');
  const { language, state } = call;
  // Flags leave as texts, and Boolean turns a missing isTop into "false" instead of "undefined".
  // N2 has no files, so it gets hasAttach "false" and an empty NotificationList.
  return (state.scenario.empty ? [] : noticesOf(call)).map((notice) => ({
    niId: notice.id,
    title: notice.title[language],
    info: notice.text[language],
    abstracts: notice.text[language],
    Content: notice.html[language],
    dep: { en: 'Store office', zh: '门店办公室' }[language],
    date: dateText(notice.at),
    time: timeText(notice.at),
    isTop: String(Boolean(notice.isTop)),
    hasAttach: String(notice.files.length > 0),
    SW_CLICK: isRead(call, notice) ? '1' : '0',
    NotificationList: notice.files.map((id) => ({
      fileName: fileOf(state, id)?.name,
      fileType: id.split('.').at(-1),
      fileUrl: fileUrl(call, id),
    })),
  }));
}

const gone = () => refuse('This message no longer exists.', '该消息已不存在。');

/**
 * The seeded work message with the id richMessageId repeats this title and abstract in both
 * languages, so change them together.
 */
const richMessage = {
  en: {
    title: 'A word from the store manager',
    abstracts: 'What changes for the holiday week.',
    content: '<p>Dear all,</p><p>next week we open until <b>22:00</b>. Late\nshifts get a taxi home.</p>',
  },
  zh: {
    title: '店长寄语',
    abstracts: '节日周安排有调整。',
    content: '<p>各位同事：</p><p>下周营业至<b>22:00</b>，晚班可报销打车费。</p>',
  },
};

export const notices: Endpoints<SignedInCall> = {
  'GET /noticecentre/v1/v5/Notice/GetNoticeList': list,
  'POST /noticecentre/v1/v5/Notice/updateNoticeStatus': (call) => {
    checkNames(call, 'personId');
    // An unknown nicid is refused while the argument is being built, before markRead runs, so
    // nothing gets marked.
    return markRead(call, [all.find(({ id }) => id === text(call, 'nicid')) ?? gone()]);
  },
  'GET /noticecentre/v1/noticeCenter/app/customMessage/:id': ({ path, language, state }) =>
    path.id === richMessageId ? { ...richMessage[language], date: dateText(hoursAgo(state, 47)) } : gone(),
};
