import { getSignWithParams } from '@/core/crypto';
import { digitsOf, HOUR, joined, phoneOffset, wallTime } from '../time/clock';
import { serverNow } from '../time/serverClock';

/** Signs the fields; those in `unsigned` come after the signature and are not covered by it. */
export async function signedBody(
  fields: Record<string, unknown>,
  unsigned: Record<string, unknown> = {},
): Promise<Record<string, unknown>> {
  // What has no value doesn't travel, so it isn't signed either.
  const signed = Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined));
  const timeStamp = digitsOf(joined(wallTime(serverNow() + phoneOffset() * HOUR)));
  const sign = await getSignWithParams(signed, timeStamp);
  return { ...signed, sign, timeStamp, ...unsigned };
}
