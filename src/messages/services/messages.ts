import { listOf, toCount } from '@/core/common';
import { get, post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';

/** The latest message of one source, and how many are unread. */
export interface AgentEntry {
  agentId: string;
  title?: string;
  msgContent?: string;
  num?: number;
  createTime?: string;
  /** The source's own picture. */
  picUrl?: string;
  /** JSON of `AgentStatus`. */
  status?: string;
}

/** What the person has set for a source. */
export interface AgentStatus {
  top?: boolean;
  /** Muted. */
  blacklist?: boolean;
}

export interface UnreadInfo {
  totalCount: number;
  list: AgentEntry[];
}

const who = () => {
  const { PersonID: personId, userInfo } = session.loginResponseData ?? {};
  return { personId, companyCode: new CompanyHelper().getCompanyCode(), userName: userInfo?.LoginName };
};

export async function getAllDataFromServer(flag = true, tag = 'getAllDataFromServer'): Promise<UnreadInfo> {
  const { shiftUnreadFlag, annualReportSwitch, showZarnPay } = session.companyResponseData?.verNine ?? {};
  const person = who();
  const answer = await post<Partial<UnreadInfo> | '' | null>(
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
  const { totalCount, list } = answer || {};
  return { totalCount: toCount(totalCount), list: listOf(list) };
}

/** Marks the messages of one source as read; without a name those of all. */
export async function updateNotice(agentId = ''): Promise<void> {
  const deptId = session.loginResponseData?.userInfo?.DeptId || '';
  await post(UrlCatalog.updateNotice(), { ...who(), deptId, agentId }, 'updateNotice');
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
  const answer = await get<PopupMessage[] | null>(UrlCatalog.popupMessage({ personId }), 'popupMessage');
  return Array.isArray(answer) ? answer.slice(0, MOST_POPUPS) : [];
}

export async function updatePopupMessage(id: string, type: string): Promise<void> {
  const { personId = '' } = who();
  await post(UrlCatalog.updatePopupMessage({ id, type, personId }), {}, 'updatePopupMessage');
}
