import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { DES } from 'des.js';
import { AppConfig } from '@/core/config';
import { encodeBase64 } from '@/core/crypto';
import { session } from '@/core/session';
import type { SwitchUserData } from '@/core/session/records';
import { CompanyHelper } from '@/core/tenant';
import type { Cookie } from '@/host/cookies/types';
import { isInDomain, pageDomain } from './origin';

/** What browsers take in one cookie, less its name. */
const PIECE = 3500;

/** Enciphered here, because the key has no business in a page. */
function encipher(text: string): string {
  const cipher = DES.create({ type: 'encrypt', key: utf8ToBytes(AppConfig.desKey) });
  return bytesToHex(Uint8Array.from([...cipher.update(utf8ToBytes(text)), ...cipher.final()]));
}

/** The login as the company's own sign-on knows it, always of the signed-in company. */
const createCookie = () => ({
  cookieName: 'OAuth_Identity',
  cookieValue: JSON.stringify({
    accessToken: AppConfig.sessionId,
    loginName: session.loginResponseData?.userInfo?.LoginName ?? '',
    tenant: new CompanyHelper().getCompanyCode(),
  }),
  domain: pageDomain(),
});

export function adapterState(accessToken: string): [name: string, value: string][] {
  const name = 'KEYCLOAK_ADAPTER_STATE';
  const state = encodeBase64(JSON.stringify({ AccessToken: accessToken, IdToken: '', RefreshToken: '' }));
  if (state.length <= PIECE) return [[name, state]];
  const pieces = state.match(new RegExp(`.{1,${PIECE}}`, 'g')) ?? [];
  return [
    [name, `chunks-${pieces.length}`],
    ...pieces.map((piece, i): [string, string] => [`${name}C${i + 1}`, piece]),
  ];
}

/** The login for the pages of the back end's domain; nobody else gets it. */
export function loginCookies(address: string, tenant?: SwitchUserData): Cookie[] {
  const { cookieName, cookieValue, domain } = createCookie();
  if (!isInDomain(address, domain)) return [];
  const token = tenant?.sessionId ?? AppConfig.sessionId;
  const cookies: [string, string][] = [
    [cookieName, encipher(cookieValue)],
    ['KEYCLOAK_IDENTITY', token],
    ['KEYCLOAK_LOCALE', AppConfig.appLanguage],
    ['zarn_language', AppConfig.appLanguage],
    ['tenant', tenant?.companyCode ?? new CompanyHelper().getCompanyCode()],
    ...adapterState(token),
  ];
  return cookies.map(([name, value]) => ({ name, value, domain }));
}
