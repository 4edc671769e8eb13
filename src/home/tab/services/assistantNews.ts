import dayjs from 'dayjs';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { session, whenUserLeaves } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';

export interface AssistantNews {
  isNew: boolean;
  count: number;
}

export const noNews: AssistantNews = { isNew: false, count: 0 };

/** Each question is about what came since the one before. */
let askedAt: string | undefined;
whenUserLeaves(() => {
  askedAt = undefined;
});

/** What the assistant has written to the person; after a login all that is unread. */
export async function getLumoAiMessage(isHomeLogin: boolean): Promise<AssistantNews> {
  const personId = session.loginResponseData?.PersonID;
  const tenantCode = new CompanyHelper().getCompanyCode();
  if (!personId || !tenantCode) return noNews;
  let startDateTime: string | undefined;
  if (!isHomeLogin) {
    const now = dayjs().format('YYYY-MM-DD HH:mm:ss');
    startDateTime = askedAt ?? now;
    askedAt = now;
  }
  try {
    const answer = await get<{ newLumoAiMessage?: boolean; lumoAiMessageCount?: number } | null>(
      UrlCatalog.getZarnAssitantMessage({ tenantCode, personId, startDateTime }),
      'getZarnAssitantMessage',
    );
    return { isNew: Boolean(answer?.newLumoAiMessage), count: Number(answer?.lumoAiMessageCount) || 0 };
  } catch {
    return noNews;
  }
}
