import { decrypt } from '@/core/crypto';
import { LocalStore } from '@/core/db';
import { writeToShowNewConfig } from '@/core/db/localCaches';
import { get, post, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { OfflineUrlConfig } from '@/core/net/offline';
import type { CompanyResponse } from '@/core/session';
import { sessionExp } from '@/core/session/records';
import { CompanyHelper } from '@/core/tenant';
import { soonOr } from './patience';
import { readConfiguration } from './readReplies';

const companyHelper = new CompanyHelper();
const offlineUrls = new OfflineUrlConfig();

async function opened<T>(cipher: Promise<string>): Promise<T> {
  return JSON.parse(await decrypt(await cipher));
}

/** When the back end itself fails, the request layer lets the caller use a copy. */
export async function orCopy<T>(answer: Promise<T>, copy: T | undefined): Promise<T> {
  try {
    return await answer;
  } catch (error) {
    if (copy && error instanceof RequestError && error.useCache) return copy;
    throw error;
  }
}

// --- Logins ---

/** The last accepted login of this person on this phone, as the back end answered it and still valid. */
function keptReply(loginName: string): string | undefined {
  const companyCode = companyHelper.getCompanyCode();
  const user = LocalStore.first('User', { name: loginName });
  const kept = user && LocalStore.first('LoginReply', { companyCode, user_id: user.user_id });
  return kept?.reply && !sessionExp(kept.sessionId) ? kept.reply : undefined;
}

/**
 * Sends a login. `remembered` is the account that the app signs in by itself: only that one may go on with its last
 * reply when the back end fails. Whoever types a password must have it checked.
 */
export function loginWithCache(
  loginName: string,
  body: { data: string },
  remembered: boolean,
): Promise<string> {
  const copy = remembered ? keptReply(loginName) : undefined;
  offlineUrls.setLoginConfig(copy !== undefined);
  return orCopy(post(UrlCatalog.login(), body, 'login'), copy);
}

export function ADFSloginWithCache(
  loginName: string,
  body: { data: string },
  remembered: boolean,
): Promise<string> {
  const copy = remembered ? keptReply(loginName) : undefined;
  offlineUrls.setSsoLoginConfig(copy !== undefined);
  const url = remembered ? UrlCatalog.ssoLoginByToken() : UrlCatalog.ssoLogin();
  return orCopy(post(url, body, 'ADFSlogin'), copy);
}

// --- The tenant's configuration ---

export function keptConfiguration(companyCode: string): CompanyResponse | undefined {
  const row = LocalStore.first('ShowNewConfig', { companyCode });
  return row?.data ? JSON.parse(row.data) : undefined;
}

export async function getShowNewConfigDESFromServer(
  companyCode: string,
  language: string,
): Promise<CompanyResponse> {
  const configuration = await opened<unknown>(
    get<string>(UrlCatalog.getShowNewConfigDES({ companyCode, language }), 'getShowNewConfigDES'),
  );
  return readConfiguration(configuration);
}

export async function getShowNewConfigDESWithCache(
  companyCode: string,
  language: string,
): Promise<CompanyResponse> {
  const kept = keptConfiguration(companyCode);
  offlineUrls.setShowNewConfigEncryptConfig(kept !== undefined);
  const load = async () => {
    const configuration = await getShowNewConfigDESFromServer(companyCode, language);
    const text = JSON.stringify(configuration);
    // An empty answer takes away nothing that was known.
    if (kept && text === '{}') return kept;
    // Not every company numbers its configurations.
    if (text !== JSON.stringify(kept)) writeToShowNewConfig(companyCode, configuration, text);
    return configuration;
  };
  return orCopy(kept ? soonOr(load(), kept) : load(), kept);
}
