import { addUrlParams } from '@/core/common';
import { settings } from '@/core/config';
import { decrypt, encrypt } from '@/core/crypto';
import { post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { readText } from '@/core/read';
import { session } from '@/core/session';

/** The address of the learning platform, at which the person is signed in already. */
export async function learningAddress(tag: string): Promise<string> {
  const { EmpID, phoneNumber } = session.loginResponseData?.userInfo ?? {};
  const data = await encrypt(JSON.stringify({ employeeId: EmpID ?? '', phoneNum: phoneNumber }));
  const cipher = readText(await post(UrlCatalog.magicCollegeLogin(), { data }, tag));
  return cipher && decrypt(cipher);
}

/** The speech coach is visited under one account for all, and learns nothing of the person. */
export function coachAddress(template?: string): string {
  const account = settings.coachAccount;
  const query = addUrlParams('', {
    userid: account,
    username: account,
    useravatar: settings.coachAvatar,
    businessunitidname: 'Zarn',
    nocenter: 'true',
    hiddenback: 'true',
  }).slice(1);
  if (template) return template.replace(/\$\{tenantcode}/, () => account).replace(/\$\{str}/, () => query);
  return settings.coachUrl && `${settings.coachUrl}?${query}`;
}
