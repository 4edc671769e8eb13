import dayjs from 'dayjs';
import { getSignWithParams } from '.';

/** The fields that have a value, with the signature that covers them. */
export async function signed<T extends object>(
  fields: T,
  timeStamp = dayjs().format('YYYYMMDDHHmmss'),
): Promise<T & { sign: string; timeStamp: string }> {
  const set = Object.fromEntries(Object.entries(fields).filter(([, value]) => value != null));
  return { ...(set as T), sign: await getSignWithParams(set, timeStamp), timeStamp };
}
