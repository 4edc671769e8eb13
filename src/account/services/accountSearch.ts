import dayjs from 'dayjs';
import { parseDate } from '@/core/dates';
import { LocalStore } from '@/core/db';
import { get, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { fieldsOf } from '@/core/read';
import { CompanyHelper } from '@/core/tenant';
import { areaCodeOf, readUserCentre } from '@/login';

/** So many names in a row that nobody has, whoever typed them; then no more for an hour. */
const MOST_MISSES = 3;
const LOCK_MINUTES = 60;
const FORMAT = 'YYYYMMDDHHmmss';

const misses = () => LocalStore.first('ErrNameNum')?.count ?? 0;

/** Only the back end's clock counts: the phone's can be set. */
async function serverTime(): Promise<dayjs.Dayjs | undefined> {
  const now = fieldsOf(await get(UrlCatalog.getServerTime(), 'getServerTime'));
  return parseDate(`${now.day('date')} ${now.text('time')}`);
}

function keep(count: number, serverTime: string): void {
  LocalStore.write((tx) => {
    tx.upsert('ErrNameNum', {}, { count });
    tx.upsert('ErrNameServerTime', {}, { serverTime });
  });
}

export const isSearchLocked = (): boolean => misses() >= MOST_MISSES;

/** Lifts the lock when its time is over. The time runs from the first answer of the back end's clock. */
export async function checkSearchLock(): Promise<boolean> {
  if (!isSearchLocked()) return false;
  const now = await serverTime();
  const since = LocalStore.first('ErrNameServerTime')?.serverTime;
  if (!since) keep(misses(), now?.format(FORMAT) ?? '');
  else if (now && now.diff(dayjs(since, FORMAT), 'minute') > LOCK_MINUTES) keep(0, '');
  return isSearchLocked();
}

interface FoundAccount {
  phoneNumber: string;
  areaCode: string;
  email: string;
}

/** Where codes for an account can go. Nothing: nobody has that name, and the miss has been counted. */
export async function findAccount(userName: string): Promise<FoundAccount | undefined> {
  const tenant = new CompanyHelper().getCompanyCode();
  const record = await readUserCentre({ tenant, userName }).catch((error) => {
    if (!(error instanceof RequestError && error.refused)) throw error;
  });
  if (!record || Object.keys(record).length === 0) {
    // An empty record is an answer as well: after it, the count begins again.
    keep(record ? 1 : misses() + 1, '');
    return undefined;
  }
  keep(0, '');
  const { mobile = '', email = '' } = record;
  return { phoneNumber: mobile, areaCode: areaCodeOf(record), email };
}
