import { AppConfig } from '@/core/config';
import { device } from '@/core/device';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { fetchRequest } from '@/host/http';
import { getLocationByAmapConvertBaidu } from '@/host/location';
import type { LocationFix } from '@/host/location/types';
import { UrlCatalog } from './catalogue';

/** What the back end answers to a punch, as far as the log tells it. */
interface PunchAnswer {
  punchTime?: string;
  address?: string;
  code?: string;
  longitude?: string | number;
  latitude?: string | number;
  allowDistance?: string | number;
  state?: string | number;
}

/** The kind of a punch by its address; the older addresses end in "NEW". */
const kinds = ['BHT', 'WIFI', 'MAP', 'QR'];

function cardTypeOf(url: string): string | undefined {
  const at = kinds.findIndex((kind) => url.toUpperCase().includes(`SUBMITEMPLOYEEATTENDANCEDATABY${kind}`));
  return at < 0 ? undefined : String(at);
}

function cardLogRecord(cardType: string, punch: PunchAnswer, position: LocationFix) {
  const { LoginName, EmpID, EmpName } = session.loginResponseData?.userInfo ?? {};
  return {
    loginName: LoginName,
    personCode: EmpID,
    personName: EmpName,
    tenantCode: new CompanyHelper().getCompanyCode(),
    cardTime: punch.punchTime,
    cardPhysicalAddress: position.address || undefined,
    devicePhysicalAddress: punch.address || undefined,
    deviceName: punch.code || undefined,
    cardType,
    cardAddressLongitude: position.lng || undefined,
    cardAddressLatitude: position.lat || undefined,
    deviceLongitude: punch.longitude || undefined,
    deviceLatitude: punch.latitude || undefined,
    errorDistance: punch.allowDistance || undefined,
    cardMode: String(punch.state) === '0' ? '0' : '1',
    phoneType: device.isAndroid ? 1 : 2,
    infoSource: '0',
  };
}

/** Tells the data-analysis service of a punch that the back end has taken. Nobody waits for it. */
export async function postCardLog(url: string, punch: unknown): Promise<void> {
  const cardType = cardTypeOf(url);
  if (!cardType || !AppConfig.dataAnalysisUrl) return;
  const address = AppConfig.dataAnalysisUrl + UrlCatalog.cardInfoToDataAnalysis();
  const position = await getLocationByAmapConvertBaidu();
  const body = JSON.stringify(cardLogRecord(cardType, (punch ?? {}) as PunchAnswer, position));
  const options = { method: 'POST', timeOut: 30_000, body } as const;
  await fetchRequest(address, options, '', 3, 'com.saveCardInfo.dispatchQueue');
}
