import { AppState } from 'react-native';
import { checkHttp } from '@/core/common';
import { AppConfig, EnvConfig } from '@/core/config';
import { device } from '@/core/device';
import { session, whenTenantLeaves, whenUserLeaves } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { fetchRequest } from '@/host/http';
import { pauseAfter } from '../pauses';
import { type RemoteRecord, sendRecordsTo } from './store';

const EVERY_MS = 30_000;
const BATCH = 50;
/** While the service is down the oldest give way; the day's log on the phone still has them. */
const MOST_WAITING = 300;

interface LogUser {
  companyCode: string;
  personId: string;
}

let user: LogUser | undefined;
let waiting: (RemoteRecord & Partial<LogUser>)[] = [];
let isSending = false;
/** In a row. */
let failures = 0;

whenUserLeaves(() => {
  user = undefined;
});
// The next company may have another log service.
whenTenantLeaves(() => {
  waiting = [];
});

sendRecordsTo((record) => {
  waiting.push({ ...record, ...user });
  if (waiting.length > MOST_WAITING) waiting.shift();
});

/** From now on records say whose they are. */
export function setLogUserInfo(): void {
  const personId = session.loginResponseData?.PersonID;
  user = personId ? { companyCode: new CompanyHelper().getCompanyCode(), personId } : undefined;
}

/** Goes past the request layer, which would log its own failures. What doesn't get through waits for the next time. */
export async function uploadLogs(): Promise<void> {
  if (isSending || !checkHttp(EnvConfig.logUrl) || session.netinfo?.isConnected === false) return;
  isSending = true;
  try {
    while (user && waiting.length > 0) {
      const records = waiting.slice(0, BATCH);
      const phone = {
        appVersion: AppConfig.appVersion,
        phoneModel: device.mobileName,
        osVersion: device.mobileOS,
      };
      const body = JSON.stringify({ key: AppConfig.LogKey, ...phone, records });
      const headers = { 'Content-Type': 'application/json' };
      await fetchRequest(EnvConfig.logUrl, { method: 'POST', timeOut: EVERY_MS, headers, body });
      waiting = waiting.filter((record) => !records.includes(record));
      failures = 0;
    }
  } catch {
    // Nobody waits for a log.
    failures += 1;
  } finally {
    isSending = false;
  }
}

/** Only while somebody is signed in, who has accepted the privacy policy. Returns what ends it. */
export function startLogUpload(): () => void {
  let timer: ReturnType<typeof setTimeout>;
  const goOn = () => {
    const pause = failures > 0 ? pauseAfter(failures, EVERY_MS) : EVERY_MS;
    timer = setTimeout(() => {
      void uploadLogs();
      goOn();
    }, pause);
  };
  goOn();
  const states = AppState.addEventListener('change', (state) => state === 'background' && void uploadLogs());
  return () => {
    clearTimeout(timer);
    states.remove();
  };
}
