import { toCount } from '@/core/common';
import { get, post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { type Fields, fieldsOf, readJson, readRows } from '@/core/read';
import { asRecord, texts } from '@/core/read/shapes';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';

/** The latest message of one source, how many are unread, and what the person has set for it. */
export interface AgentEntry {
  agentId: string;
  title: string;
  msgContent: string;
  num: number;
  createTime: string;
  /** The source's own picture. */
  picUrl: string;
  top: boolean;
  /** Muted. */
  blacklist: boolean;
}

export interface UnreadInfo {
  totalCount: number;
  list: AgentEntry[];
}

export const who = () => {
  const { PersonID: personId = '', userInfo } = session.loginResponseData ?? {};
  return { personId, companyCode: new CompanyHelper().getCompanyCode(), userName: userInfo?.LoginName };
};

function readEntry(row: Fields): AgentEntry {
  const status = fieldsOf(readJson(row.text('status')));
  return {
    agentId: row.text('agentId'),
    title: row.text('title'),
    msgContent: row.text('msgContent'),
    num: toCount(row.raw('num')),
    createTime: row.text('createTime'),
    picUrl: row.text('picUrl'),
    top: status.flag('top'),
    blacklist: status.flag('blacklist'),
  };
}

export async function getAllDataFromServer(flag = true, tag = 'getAllDataFromServer'): Promise<UnreadInfo> {
  const { shiftUnreadFlag, annualReportSwitch, showZarnPay } = session.companyResponseData?.verNine ?? {};
  const person = who();
  const answer = await post(
    UrlCatalog.getMessageUnreadInfo(),
    {
      ...person,
      id: person.personId,
      sessionId: session.loginResponseData?.SessionId,
      flag,
      shiftUnreadFlag,
      annualReportSwitch,
      pageNum: true,
      zarnPayFlag: showZarnPay,
    },
    tag,
  );
  const reply = fieldsOf(answer);
  // Of a source that is sent twice the later entry counts.
  const entries = new Map(reply.rows('list', readEntry).map((entry) => [entry.agentId, entry]));
  entries.delete('');
  return { totalCount: toCount(reply.raw('totalCount')), list: [...entries.values()] };
}

async function postRead(agentId: string): Promise<void> {
  const deptId = session.loginResponseData?.userInfo?.DeptId || '';
  await post(UrlCatalog.updateNotice(), { ...who(), deptId, agentId }, 'updateNotice');
}

export const markAllRead = () => postRead('');

/** Marks one source as read. To the back end no name means all sources, so none is not sent. */
export async function updateNotice(agentId: string): Promise<void> {
  if (agentId) await postRead(agentId);
}

export type StatusKind = 'remove' | 'top' | 'blacklist';

export async function updateStatus(agentId: string, kind: StatusKind, value: boolean): Promise<void> {
  await post(UrlCatalog.updateStatus(), { ...who(), agentId, status: { [kind]: value } }, 'updateStatus');
}

export interface AgentMessage {
  id: string;
  title: string;
  createTime: string;
  msgContent: string;
}

/** The newest page of a source that has no list of its own. */
export async function getAgentMessage(agentId: string, tag = ''): Promise<AgentMessage[]> {
  const reply = await get(UrlCatalog.getAgentMessage({ ...who(), pageNum: 1, agentId }), tag);
  return fieldsOf(reply).rows('data', (row, at) => ({
    id: String(at),
    title: row.text('title'),
    createTime: row.text('createTime'),
    msgContent: row.text('msgContent'),
  }));
}

/** A message of the notice centre that the person should see as soon as he is in. */
export interface PopupMessage {
  id: string;
  type: string;
  TITLE?: string;
  /** HTML. */
  DETAILED_CONTENT?: string;
  TIME?: string;
}

const MOST_POPUPS = 5;

export async function getpopupMessage(): Promise<PopupMessage[]> {
  const { personId } = who();
  const answer = await get(UrlCatalog.popupMessage({ personId }), 'popupMessage');
  return readRows(answer, (row) => ({
    ...asRecord(texts('TITLE', 'DETAILED_CONTENT', 'TIME'))(row.wire),
    id: row.text('id'),
    type: row.text('type'),
  })).slice(0, MOST_POPUPS);
}

export async function updatePopupMessage(id: string, type: string): Promise<void> {
  const { personId } = who();
  await post(UrlCatalog.updatePopupMessage({ id, type, personId }), {}, 'updatePopupMessage');
}
