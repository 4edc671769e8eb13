/*
 * Brings all kinds of messages together into one inbox: a row for each source with its latest
 * message and unread count, pages of a source's messages, and the flags set on a source. The
 * sources work out their messages on each call, while the mailbox keeps what the person did with
 * them. The agentId ties it together: it is the key in the table, in the stored settings and in
 * the app's requests.
 */
import type { Text } from '../data/text';
import { dateTimeText } from '../data/times';
import { authorizationsOf } from '../devices';
import { shiftNoticesOf } from '../schedule/confirmations';
import { type Endpoints, fields, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { checkNames, hoursAgo, isRead, type Message, mailboxOf, markRead, pageOf } from './mailbox';
import { noticesOf } from './notices';
import { todosOf } from './work';

/**
 * The order of messages matters: summary shows the first one as the latest and compares its date
 * with the time of removal.
 */
interface Source {
  title: Text;
  /** Newest first. */
  messages(call: SignedInCall): Message[];
  /** The field by which the app asks for it. */
  wantedBy?: string;
}

/**
 * The keys go to the app as agentId and come back in its requests. Their order shows in the
 * summary only where its sort finds two rows equal.
 */
const sources: Record<string, Source> = {
  todo: { title: { en: 'To do', zh: '待办' }, messages: todosOf },
  notice: { title: { en: 'Work notices', zh: '工作通知' }, messages: (call) => mailboxOf(call).work },
  announcement: { title: { en: 'Announcements', zh: '公告' }, messages: noticesOf },
  scheduleConfirm: {
    title: { en: 'Shift confirmation', zh: '班次确认' },
    // A notice sent more than 24 hours ago starts as read: one from 30 hours ago does, one from 5
    // hours ago does not.
    messages: ({ state, person }) =>
      shiftNoticesOf(state, person).map(({ id, sent, days }) => ({
        id,
        at: sent,
        wasRead: sent < hoursAgo(state, 24),
        text: { en: `Shifts to confirm: ${days.length}`, zh: `您有 ${days.length} 个班次待确认` },
      })),
  },
  tempAuthor: {
    title: { en: 'Temporary permissions', zh: '临时授权' },
    // The date comes from the place in the list: 24 hours ago for the first, 48 for the second. An
    // authorization that has an end starts as read.
    messages: (call) =>
      authorizationsOf(call).map(({ token, name, endsAt }, age) => ({
        id: token,
        at: hoursAgo(call.state, 24 * (age + 1)),
        wasRead: endsAt !== undefined,
        text: {
          en: `You may set up the punch devices of ${name.en}.`,
          zh: `您可以设置${name.zh}的打卡设备。`,
        },
      })),
  },
  learning: {
    title: { en: 'Learning centre', zh: '学习中心' },
    messages: ({ state }) => [
      {
        id: 'L1',
        at: hoursAgo(state, 30),
        title: { en: 'New course', zh: '新课程' },
        text: {
          en: '“Food safety” is open until the end of the month.',
          zh: '《食品安全》课程本月底前开放。',
        },
      },
      {
        id: 'L2',
        at: hoursAgo(state, 200),
        title: { en: 'Well done', zh: '恭喜' },
        text: { en: 'You have passed “First aid”.', zh: '您已通过《急救》课程。' },
      },
    ],
  },
  personalAnnualReport: {
    title: { en: 'Annual report', zh: '年度报告' },
    wantedBy: 'annualReportSwitch',
    messages: ({ state }) => [
      {
        id: 'ANNUAL',
        at: hoursAgo(state, 80),
        wasRead: true,
        text: { en: 'Your year in numbers is here.', zh: '您的年度报告已生成。' },
      },
    ],
  },
  trvmInfo: {
    title: { en: 'Wallet', zh: '钱包' },
    wantedBy: 'zarnPayFlag',
    messages: ({ state }) => [
      {
        id: 'WALLET',
        at: hoursAgo(state, 50),
        text: { en: 'You have a red packet.', zh: '您收到一个红包。' },
      },
    ],
  },
};

/**
 * The defaults are not stored; a source gets an entry only when updateStatus sets a flag.
 */
const settingsOf = (call: SignedInCall, agentId: string) =>
  mailboxOf(call).settings.get(agentId) ?? { top: false, blacklist: false };

function summary(call: SignedInCall) {
  const entries = Object.entries(call.state.scenario.empty ? {} : sources)
    .flatMap(([agentId, { title, messages, wantedBy }]) => {
      // A source with wantedBy is asked only if the body has a truthy value in that field.
      // Otherwise its list is empty and its row drops out below.
      const all = !wantedBy || fields(call.body)[wantedBy] ? messages(call) : [];
      // removedAt is split off so that it stays out of the status sent to the app.
      const { removedAt, ...status } = settingsOf(call, agentId);
      const [latest] = all;
      // A removed source comes back with the first message newer than its removal. Removed at
      // 12:00, it stays away with a latest message of 12:00 and returns with one of 12:01.
      if (!latest || (removedAt && latest.at <= removedAt)) return [];
      return [{ agentId, title, latest, status, num: all.filter((one) => !isRead(call, one)).length }];
    })
    .sort(
      (a, b) => Number(b.status.top) - Number(a.status.top) || b.latest.at.getTime() - a.latest.at.getTime(),
    );
  // The Work tab counts the waiting forms already.
  const counted = entries.filter(({ agentId, status }) => agentId !== 'todo' && !status.blacklist);
  return {
    totalCount: counted.reduce((sum, { num }) => sum + num, 0),
    list: entries.map(({ agentId, title, latest, status, num }) => ({
      agentId,
      num,
      title: title[call.language],
      msgContent: latest.text[call.language],
      createTime: dateTimeText(latest.at),
      picUrl: '',
      status: JSON.stringify({ remove: false, ...status }),
    })),
  };
}

function namedSource(call: SignedInCall): Source {
  checkNames(call, 'companyCode', 'personId', 'userName');
  const agentId = text(call, 'agentId');
  // Object.hasOwn keeps inherited names such as "toString" from passing as a source.
  if (!Object.hasOwn(sources, agentId)) throw new Intruder(`No source is named "${agentId}"`);
  return sources[agentId]!;
}

function updateStatus(call: SignedInCall) {
  const source = namedSource(call);
  // The default [] lets a status without entries reach the check below with an undefined flag,
  // where it is turned away, instead of failing in the destructuring.
  const [[flag, value] = [], ...more] = Object.entries(fields(fields(call.body).status));
  if (more.length > 0 || !['remove', 'top', 'blacklist'].includes(flag ?? '') || typeof value !== 'boolean') {
    throw new Intruder('"status" holds exactly one flag');
  }
  const agentId = text(call, 'agentId');
  // Removal is kept as a time, not a flag, so that summary can tell newer messages from older
  // ones. Sending false clears it.
  const change = flag === 'remove' ? { removedAt: value ? call.at : undefined } : { [flag!]: value };
  // Merging into the present settings keeps the other flags: a source on top stays there when it
  // is blacklisted.
  mailboxOf(call).settings.set(agentId, { ...settingsOf(call, agentId), ...change });
  // Removing a source also marks its messages as read. The other flags mark none.
  return markRead(call, flag === 'remove' ? source.messages(call) : []);
}

export const summaries: Endpoints<SignedInCall> = {
  'POST /push/v2/message/getUnreadInfo': summary,
  'POST /push/v1/message/updateStatus': updateStatus,
  'POST /push/v1/message/updateNotice': (call) => {
    checkNames(call, 'companyCode', 'personId', 'userName');
    // Where all sources are taken, wantedBy is not consulted, so those that the summary left out
    // are marked as well.
    const named = fields(call.body).agentId === '' ? Object.values(sources) : [namedSource(call)];
    return markRead(
      call,
      named.flatMap(({ messages }) => messages(call)),
    );
  },
  'GET /push/v1/message/getAgentMessage': (call) =>
    pageOf(call, namedSource(call).messages(call), ({ title, at, text: content }) => ({
      title: title?.[call.language],
      createTime: dateTimeText(at),
      msgContent: content[call.language],
    })),
};
