import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { fieldsOf } from '@/core/read';
import { asFigure } from '@/core/read/shapes';
import { HOUR, phoneClock, phoneOffset, readWallTime, SECOND, type WallTime, wallTime } from './clock';
import { getEffectiveUtcOffset } from './daylight';

export interface TimeRecord extends WallTime {
  /** Hours ahead of UTC where this is the time. */
  offSet: number | string;
}

/** What the phone's clock may lack, by all answers of this run. An answer tells whole seconds, and may be slow. */
let atLeast = Number.NEGATIVE_INFINITY;
let atMost = Number.POSITIVE_INFINITY;

function learn(server: number, sent: number, received: number): void {
  const [from, to] = [server - received, server + SECOND - sent];
  const agrees = Math.max(atLeast, from) <= Math.min(atMost, to);
  // Otherwise the phone's clock was set since.
  atLeast = agrees ? Math.max(atLeast, from) : from;
  atMost = agrees ? Math.min(atMost, to) : to;
}

/** The phone's clock as far as the server's answers agree with it, else put right by the least that they ask for. */
export function serverNow(): number {
  return phoneClock.now() + Math.min(Math.max(0, atLeast), atMost);
}

async function ask(): Promise<TimeRecord | undefined> {
  const sent = phoneClock.now();
  try {
    const answer = fieldsOf(await get(UrlCatalog.getServerTimeNew(), 'getServerTimeNew'));
    const [date, time] = [answer.day('date'), answer.text('time')];
    if (!date || !answer.time('time')) return undefined;
    const offset = Number.parseFloat(answer.text('offSet'));
    const server = readWallTime(`${date} ${time}`) - offset * HOUR;
    if (!Number.isNaN(server)) learn(server, sent, phoneClock.now());
    return { date, time, offSet: asFigure(answer.raw('offSet')) ?? answer.text('offSet') };
  } catch {
    return undefined;
  }
}

const timeAt = (offSet: number): TimeRecord => ({ ...wallTime(serverNow() + offSet * HOUR), offSet });
const phoneTimeAt = (offset = phoneOffset()) => wallTime(phoneClock.now() + offset * HOUR);

/** The time that punches go by. Nothing here ever fails: where the server doesn't answer, the phone's clock counts. */
export const ServerClock = {
  getEffectiveUtcOffset,
  getTime: async (): Promise<TimeRecord> => (await ask()) ?? timeAt(phoneOffset()),
  /** The time at a place so many hours ahead of UTC; the phone's own without an offset. */
  async getTimeByDeviceOffset(offset: number | undefined): Promise<TimeRecord> {
    if (offset !== undefined) await ask();
    return timeAt(offset ?? phoneOffset());
  },
  changePhoneDateToDeviceData: (offset?: number) => phoneTimeAt(offset).date,
  changePhoneTimeToDeviceTime: (offset?: number) => phoneTimeAt(offset).time,
};
