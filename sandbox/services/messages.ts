/*
 * Answers an app's requests for messages: unread ones, announcements, the company notice and a few
 * hints. What is shown depends on the scenario and the language of the call. The state kept here
 * is the set `readMessages`: marking adds keys to it, and the two listings get a `reader` that
 * looks into it.
 */
import { announcementsFor, companyNotice, sourceIds, unreadMessages } from '../data/messages';
import { type Endpoints, type SignedInCall, text } from '../wire/endpoint';

/**
 * The tenant is part of the key, so equal person ids at two tenants don't share what was read.
 * Marking twice changes nothing in a set.
 */
const keyOf = ({ person }: SignedInCall, id: string) => `${person.tenant} ${person.personId} ${id}`;
const reader = (call: SignedInCall) => (id: string) => call.state.readMessages.has(keyOf(call, id));

function markRead(call: SignedInCall, ids: string[]): true {
  for (const id of ids) call.state.readMessages.add(keyOf(call, id));
  return true;
}

export const messages: Endpoints<SignedInCall> = {
  'POST /push/v2/message/getUnreadInfo': (call) =>
    call.state.scenario.empty
      ? { totalCount: 0, list: [] }
      : unreadMessages(call.at, call.language, reader(call)),
  'POST /push/v1/message/updateNotice': (call) => {
    // Without an `agentId` all of `sourceIds` are marked at once.
    const source = text(call, 'agentId');
    return markRead(call, source ? [source] : sourceIds);
  },
  'GET /noticecentre/v1/noticeCenter/app/popupMessage': (call) =>
    call.state.scenario.notice === 'once' ? announcementsFor(call.at, call.language, reader(call)) : [],
  'POST /noticecentre/v1/noticeCenter/app/popupMessage/:type/:id': (call) =>
    markRead(call, [call.path.id ?? '']),
  'GET /tenantcare/tms/tenant_manage/saas/announcement': ({ state, language }) =>
    companyNotice(state.scenario.notice, language),
  'GET /mobilesaas/v1/version/getSystemHintInfo': ({ state }) => {
    const hint = {
      sysVersion: state.scenario.notice === 'once' ? '9999' : '',
      chinesePromptMessage: '您的手机系统版本较旧，扫码打卡可能无法使用。',
      englishPromptMessage: 'Your phone’s system is old. Punching by code may not work on it.',
    };
    return { iOSInfo: hint, androidInfo: hint };
  },
  'GET /noticecentre/v1/noticeCenter/zarn-ai-assistant/messages/statistic': ({ state, query }) => {
    // Any `startDateTime` gives 0 and false, whatever time it names.
    const lumoAiMessageCount = state.scenario.help && !query.startDateTime ? 2 : 0;
    return { newLumoAiMessage: lumoAiMessageCount > 0, lumoAiMessageCount };
  },
};
