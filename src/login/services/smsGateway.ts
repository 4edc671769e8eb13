import { getSignWithParams } from '@/core/crypto';
import { t } from '@/core/i18n';
import { get, post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { orUnclear } from '@/core/outcome';
import { readRecord } from '@/core/read';
import { CompanyHelper } from '@/core/tenant';
import { readClock } from './lookups';

/** Numbers of the home country travel without their calling code, all others without the "+". */
export function gatewayNumber(phone: string | number): string {
  const text = String(phone);
  const number = text.includes('+86') ? text.slice(3) : text;
  return number.includes('+') ? number.slice(1) : number;
}

/** Sends a code by SMS through the message gateway, which signs with its own clock. */
export async function sendSMSGateWay(
  phone: string,
  msgType: number,
  templateId: string | number,
): Promise<unknown> {
  const { timestamp } = readRecord(await get(UrlCatalog.getTimeStampByGateWay()));
  // It goes back as it came.
  readClock(timestamp);
  const message = {
    phone: gatewayNumber(phone),
    templateId,
    msgType,
    timestamp,
    companyCode: new CompanyHelper().getCompanyCode(),
    source: 4,
    codeType: 2,
    codeLength: 6,
    validTime: 5,
  };
  const signature = await getSignWithParams(message, String(timestamp), true);
  const sent = post(UrlCatalog.sendSMSByGateWay(), { ...message, signature }, 'sendSMSByGateWay');
  return orUnclear(sent, t('mobile.code.unclear'));
}
