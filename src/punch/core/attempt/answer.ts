import { RequestError } from '@/core/net';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { aheadBy, HOUR, phoneClock, phoneOffset, runningFrom, wallTime } from '../time/clock';
import { getEffectiveUtcOffset } from '../time/daylight';
import { serverNow } from '../time/serverClock';
import { matchValidity } from '../time/timers';
import type { ClockCheckResult, PunchTypeConfig } from '../types';
import type { Attempt } from './attempt';
import type { Found, Search } from './method';

export type Answer = Pick<Found, 'match' | 'clock'>;

/** Back ends of generations 2 and 4 have a protocol of their own. */
export const isOlder = () => new CompanyHelper().hasOlderPunchPage();

/** 2: field punches are allowed. */
export const locationFlag = (config: PunchTypeConfig | undefined) => (config?.isAllowOutWork ? 2 : 1);

/** The same for the back end; older ones have one for the whole company. */
export const sentLocationFlag = (config: PunchTypeConfig | undefined) =>
  (isOlder() ? session.companyResponseData?.verSeven?.mobileLocationLimitFlag : undefined) ??
  locationFlag(config);

const text = (value: unknown) => (value === undefined || value === null ? '' : String(value));

/** Back ends and phones don't agree on numbers and texts. */
function readMatch(reply: ClockCheckResult | null): ClockCheckResult {
  // An answer without any would look like one that has nothing against a punch.
  if (!reply?.InRestricted && !reply?.CouldClockNow) throw new Error('No match in the answer');
  const { InRestricted, Flag, IsThisDep, CouldClockNow } = reply;
  return {
    ...reply,
    InRestricted: text(InRestricted),
    Flag: text(Flag),
    IsThisDep: text(IsThisDep),
    CouldClockNow: text(CouldClockNow),
  };
}

function answerHere(match: ClockCheckResult): Answer {
  const offset = () => getEffectiveUtcOffset(match.match_config) ?? phoneOffset();
  return { match, clock: () => wallTime(serverNow() + offset() * HOUR) };
}

/** What may be done at a punch place, by the back end. Where that fails the phone says so itself. */
export async function findMatch(
  { isOffline }: Pick<Search, 'isOffline'>,
  ask: () => Promise<ClockCheckResult | null>,
  matchHere: () => ClockCheckResult,
): Promise<Answer> {
  if (isOffline) return answerHere(matchHere());
  const sent = phoneClock.now();
  const begun = phoneClock.ticks();
  try {
    const match = readMatch(await ask());
    const received = sent + phoneClock.ticks() - begun;
    const ahead = aheadBy(match.localTime || match.ServerTime || '', sent, received);
    return { match, clock: runningFrom(received + (Number.isNaN(ahead) ? phoneOffset() * HOUR : ahead)) };
  } catch (error) {
    if (error instanceof RequestError && error.useCache) return answerHere(matchHere());
    throw error;
  }
}

/** Nobody can read an address with holes; the coordinates can be looked up. */
export const readable = (
  address: string,
  { Longitude, Latitude }: Pick<ClockCheckResult, 'Longitude' | 'Latitude'>,
) =>
  address.includes('null')
    ? `${isOlder() ? '' : '接口返回数据，'}解析异常,经纬:“${Number(Longitude).toFixed(2)}, ${Number(Latitude).toFixed(2)}”`
    : address;

/** The address that a punch is sent with: the punch place's, or the phone's own. Older back ends only want the latter. */
function addressOf({ match, isField }: Attempt, address: string): string {
  const isOwn = session.companyResponseData?.verNine?.enableGPSAddress || isField || isOlder();
  return (!isOwn && match.Address) || readable(address, match);
}

/** What a punch is sent with wherever it was made, whatever it goes by. */
export function commonFields(
  attempt: Attempt,
  address: string,
  config: PunchTypeConfig | undefined,
): Record<string, unknown> {
  const { match, picture, reason } = attempt;
  return {
    personId: session.loginResponseData?.PersonID,
    Longitude: match.Longitude,
    Latitude: match.Latitude,
    serverTime: match.ServerTime,
    Address: addressOf(attempt, address),
    hasImage: picture ? '1' : '0',
    Remark: reason,
    MachineID: match.MachineID,
    overTime: matchValidity(),
    locationFlag: sentLocationFlag(config),
  };
}
