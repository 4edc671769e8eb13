import { AppConfig } from '@/core/config';
import { encrypt } from '@/core/crypto';
import { useLatest } from '@/core/latest';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { isUnanswerable } from '@/core/outcome';
import { fieldsOf } from '@/core/read';

export async function getOverTimeReasonConfig(query: { employeeId?: string }, tag: string): Promise<boolean> {
  const forwardUrl = await encrypt(AppConfig.serverAttendanceWebJavaAdderss ?? '');
  const answer = get(UrlCatalog.getOverTimeResonIsShow({ ...query, forwardUrl }), tag);
  const config = await answer.catch((error) => {
    // A company without this service shows no reason.
    if (!isUnanswerable(error)) throw error;
  });
  return fieldsOf(config).flag('showReason');
}

/** Whether the company shows the reason for overtime. False until it has said so; a failure is silent. */
export const useShowsReason = (query: { employeeId?: string } = {}): boolean =>
  useLatest(query, { load: (asked, { tag }) => getOverTimeReasonConfig(asked, tag) }).data ?? false;
