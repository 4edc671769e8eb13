import { encrypt } from '@/core/crypto';
import { getUTCTime } from '@/core/dates';
import { t } from '@/core/i18n';
import { get, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { readNumber, readText } from '@/core/read';
import { type LoginResponse, session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { isAccepted } from './afterLogin';
import { areaCodeOf, getOwnEmployee, readUserCentre } from './people';

export function isLogin(): boolean {
  const reply = session.loginResponseData;
  return !!reply?.SessionId && isAccepted(reply);
}

/** Always the back end's answer: a code may be sent to this number. */
export async function getUserPhoneNum(
  userName: string,
): Promise<{ email: string; phoneNumber: string; areaCode: string }> {
  const record = await readUserCentre({ tenant: new CompanyHelper().getCompanyCode(), userName });
  return { email: record?.email ?? '', phoneNumber: record?.mobile ?? '', areaCode: areaCodeOf(record) };
}

/** Whose phone number it is; empty when nobody's. */
export async function getUserNameByMobile(mobile: string, areaCode: string): Promise<string> {
  const owner = await get(UrlCatalog.getUserNameByMobile({ mobile, areaCode }), 'gainUserNameByPhone');
  return readText(owner);
}

/** A password as one customer's own system takes it over. */
export const passwordEncryption = encrypt;

/** Brings the signed-in employee's name up to date. */
export async function getLoginUserName(loginName: string): Promise<LoginResponse | undefined> {
  const reply = session.loginResponseData;
  const { EmpName } = await getOwnEmployee(loginName);
  if (reply?.userInfo) reply.userInfo.EmpName = EmpName;
  return reply;
}

/** Signed requests carry the back end's clock: without it nothing can be sent. */
export function readClock(reply: unknown): number {
  const time = readNumber(reply);
  if (time === undefined) throw new RequestError({ text: t('mobile.module.network.common.error') });
  return time;
}

/** The back end's clock in milliseconds. */
export const getUnixTimeStampFormCloud = (): Promise<number> =>
  get(UrlCatalog.getCloudServerUnixTime()).then(readClock);

/** The same as the time stamp of signed requests. */
export async function getMobileTimeFormService(): Promise<string> {
  return getUTCTime(readClock(await get(UrlCatalog.getMobileServerTime())));
}
