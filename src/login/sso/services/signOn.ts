import { CompanyHelper } from '@/core/tenant';
import { isOwnAddress } from '@/web';

/** What the company's sign-in ends with: who it was, and a proof that is good for one login. */
export interface SignOnResult {
  loginName: string;
  uuid: string;
}

function decoded(address: string): string {
  try {
    return decodeURIComponent(address);
  } catch {
    return address;
  }
}

/** The name stands right before the proof, which ends the address. */
export function readResult(address: string): SignOnResult | undefined {
  const text = decoded(address);
  const name = text.lastIndexOf('loginName=');
  const proof = text.lastIndexOf('uuid=');
  if (name < 0 || proof <= name) return undefined;
  const result = {
    loginName: text.slice(name + 'loginName='.length, proof - 1),
    uuid: text.slice(proof + 5),
  };
  return result.loginName && result.uuid ? result : undefined;
}

/** The back end's last page. One of that name on another host proves nothing. */
export const isResultPage = (address: string): boolean =>
  address.includes('adfsLogin/blank-pages') && isOwnAddress(address);

export const isAccessDenied = (address: string): boolean => address.includes('error=access_denied');

/** Some companies' pages refuse to be shown inside an app. */
export function isUsedExternalBrowser(appExternalBrowser = false): boolean {
  const company = new CompanyHelper();
  return company.getCompanyCode() !== '' && (appExternalBrowser || company.isOneOf('quarn', 'quarntest'));
}
