import { t } from '@/core/i18n';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { orUnclear } from '@/core/outcome';
import { fieldsOf } from '@/core/read';
import '../texts';

export const CHECK = 'AbortRequestCheckQRLogin';

/**
 * The id of the login that waits on a web page; undefined for any other code. The back end takes all that follows the
 * address, without the name of the id.
 */
export function webLoginId(code: string): string | undefined {
  const [, query = '', ...more] = code.split('?');
  return more.length === 0 && query.includes('UID=') ? query.replace('UID=', '') || undefined : undefined;
}

async function ask(UId: string, State: 0 | 1 | 2): Promise<number | undefined> {
  return fieldsOf(await get(UrlCatalog.requestCheckQRLogin({ UId, State }), CHECK)).number('state');
}

/** Whether the page still waits for an answer. */
export const isWaiting = async (id: string): Promise<boolean> => (await ask(id, 0)) === 0;

/** Signs the person in on the page, or turns it down. False: it didn't, such as when the login was cancelled there. */
export async function answerWebLogin(id: string, isAccepted: boolean): Promise<boolean> {
  const state = await orUnclear(ask(id, isAccepted ? 1 : 2), t('mobile.module.mine.qr.unclear'));
  return state === 1 || (state === 2 && !isAccepted);
}
