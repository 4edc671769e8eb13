/*
 * Answers what the app asks for to show unprompted: announcements, a company notice, a system hint
 * and a count of assistant messages. The scenario decides what there is to show. Only the
 * announcements remember being seen, through the read set of the mailbox.
 */
import type { Endpoints, SignedInCall } from '../wire/endpoint';
import { mailboxOf } from './mailbox';
import { announcementsFor, companyNotice } from './promptTexts';

/** What the app shows by itself once the person is in. */
export const prompts: Endpoints<SignedInCall> = {
  'GET /noticecentre/v1/noticeCenter/app/popupMessage': (call) =>
    call.state.scenario.notice === 'once'
      ? announcementsFor(call.at, call.language, (id) => mailboxOf(call).read.has(id))
      : [],
  'POST /noticecentre/v1/noticeCenter/app/popupMessage/:type/:id': (call) => {
    // The id alone is recorded, whatever the type in the path. The popupMessage call above tests
    // the same set, so the announcement is gone from its next answer.
    mailboxOf(call).read.add(call.path.id ?? '');
    return true;
  },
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
    // A call with a startDateTime gets 0 and false, even where the scenario has help.
    const lumoAiMessageCount = state.scenario.help && !query.startDateTime ? 2 : 0;
    return { newLumoAiMessage: lumoAiMessageCount > 0, lumoAiMessageCount };
  },
};
