/*
 * Feeds the paged lists of work messages and to-dos from the back end, and deletes to-dos. Both
 * sources turn an answer into rows and a total through `readPage` and tell rows apart by `idOf`.
 * Loading also sets off `refreshUnread`, which is not awaited, so a slow or failing summary
 * doesn't hold up the rows.
 */
import { get, post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import type { Page, PageSource } from '@/core/paged';
import { fieldsOf } from '@/core/read';
import { session } from '@/core/session';
import { who } from './messages';
import { refreshUnread } from './unread';
import { readWorkMessage, type WorkMessage } from './workMessage';

function readPage(answer: unknown): Page<WorkMessage> {
  const reply = fieldsOf(answer);
  return { rows: reply.rows('data', readWorkMessage), total: reply.record('page').number('total') };
}

/** Not every message has an id, and a custom message keeps its own when it is sent again. */
export const idOf = ({ companyCode, messageType, messageId, pushTime, msgContent }: WorkMessage) =>
  [companyCode, messageType, messageId || msgContent, pushTime].join(' ');

export const workMessages: PageSource<null, WorkMessage> = {
  idOf,
  async load(_, { page: pageNum, tag }) {
    const { companyCode, personId } = who();
    const sessionId = session.loginResponseData?.SessionId;
    const query = { companyCode, sessionId, personId, pageNum, todoStrip: true };
    // Awaited before the refresh below, or the summary could be counted while these messages are
    // still unread.
    const page = readPage(await get(UrlCatalog.getWorkTypeData(query), tag));
    // The back end marks them as read when it serves the first page.
    if (pageNum === 1) void refreshUnread();
    return page;
  },
};

export const todos: PageSource<null, WorkMessage> = {
  idOf,
  async load(_, { page: pageNum, tag, isFresh }) {
    // Nothing here depends on the page being served first, so the summary is fetched alongside it,
    // and only for a fresh load.
    if (isFresh) void refreshUnread();
    return readPage(await get(UrlCatalog.getAgentTaskMessage({ ...who(), pageNum }), tag));
  },
};

export async function deleTask(tasks: readonly WorkMessage[]): Promise<void> {
  const own = who();
  // Gaps are filled before sending: type 0, which stands for none, goes out as -1, and an empty
  // company or person becomes the current one.
  const body = tasks.map(({ messageId, messageType, companyCode, personId }) => ({
    messageId,
    messageType: messageType || -1,
    companyCode: companyCode || own.companyCode,
    personId: personId || own.personId,
  }));
  // A failure rejects to the caller. The unread summary isn't refreshed here.
  await post(UrlCatalog.deleTask(), body, 'deleTask');
}
