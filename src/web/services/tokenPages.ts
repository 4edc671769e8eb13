import { getCompanyCode } from '@/core/common';
import { AppConfig } from '@/core/config';
import { encrypt, encryptAES } from '@/core/crypto';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { fieldsOf } from '@/core/read';
import { session } from '@/core/session';

interface TokenPage {
  code: string;
  hash: string;
  /** The end of its query, which differs from page to page. */
  rest: string;
  /** It gets the login record, and takes the token under the name that the tenant has set. */
  getsLogin?: true;
}

/** Pages of the H5 server that know the person by a token in their address. */
export const tokenPages = {
  BestSignOnLineNew: {
    code: 's010320',
    hash: 'electronic-signature',
    rest: 'v={v}&loadFrom=mobile',
    getsLogin: true,
  },
  UpdateShift: { code: 's010400', hash: 'request-change', rest: 'v={v}&loadFrom=mobile', getsLogin: true },
  EntryH5: { code: 's010230', hash: 'request-application-for-entry', rest: 'loadFrom=mobile&v={v}' },
  Dimission: { code: 's010250', hash: 'request-quit', rest: 'v={v}' },
  PersonnelFormH5: { code: 's010480', hash: 'entryForm', rest: 'v={v}' },
  PersonnelVerifyH5: { code: 's010490', hash: 'entryApprove', rest: 'v={v}' },
} satisfies Record<string, TokenPage>;

export type TokenRoute = keyof typeof tokenPages;

export const getsLogin = (route: TokenRoute) => 'getsLogin' in tokenPages[route];

function tokenOf(tokenType: string): string {
  const { LoginName = '', EmpID = '' } = session.loginResponseData?.userInfo ?? {};
  return { 'SECUSER|LOGINNAME': LoginName, 'PSNACCOUNT|EMPLOYEEID': EmpID }[tokenType] ?? '';
}

/** Empty when the back end doesn't say how the tenant wants people identified. */
export async function tokenPageAddress(route: TokenRoute, tag?: string): Promise<string> {
  const companyCode = getCompanyCode();
  const config = fieldsOf(await get(UrlCatalog.getH5TokenConfig({ companyCode }), tag));
  if (Object.keys(config.wire).length === 0) return '';
  const plain = tokenOf(config.text('tokenType'));
  const cipher = { 1: encrypt, 2: encryptAES }[config.text('encodeType')];
  const token = encodeURIComponent(cipher ? await cipher(plain) : plain);
  const name = encodeURIComponent((getsLogin(route) && config.text('tokenParam')) || 'token');
  const { rest, hash } = tokenPages[route];
  const visit = `companyCode=${companyCode}&language=${AppConfig.appLanguage}&${rest.replace('{v}', String(Date.now()))}`;
  return `${AppConfig.contractH5Url}?${name}=${token}&${visit}#/${hash}`;
}

export function isSubPageOf(route: TokenRoute, address: string): boolean | undefined {
  if (address.includes(tokenPages[route].hash)) return false;
  return route !== 'UpdateShift' || address.includes('change-choose-shift-list') || undefined;
}
