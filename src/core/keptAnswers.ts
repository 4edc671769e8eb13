import { LocalStore, writeCopy } from '@/core/db';
import { session } from '@/core/session';
import { getHomeCompanyCode } from '@/core/tenant';

const own = (name: string) => ({
  name,
  companyCode: getHomeCompanyCode(),
  user_id: session.loginResponseData?.UserID ?? '',
});

/** The signed-in person's last answer of that name, when it was given for the same key. */
export function keptAnswer<T>(name: string, key: string): T | undefined {
  const row = LocalStore.first('Answer', { ...own(name), key });
  return row && JSON.parse(row.data);
}

/** One answer is kept per name. False when the phone has no room for it. */
export function keepAnswer(name: string, key: string, answer: unknown): boolean {
  const data = JSON.stringify(answer);
  return data !== undefined && writeCopy((tx) => tx.upsert('Answer', own(name), { key, data }));
}
