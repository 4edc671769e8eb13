/** @jest-environment ./scripts/jest.node.js */
import type { Trouble } from './testing/network';
import type { Phone } from './testing/phone';
import { play } from './testing/story';

/**
 * `instead` replaces the body of the back end's reply, here with a success that carries the data.
 */
const answer = (data: unknown): Trouble => ({ instead: { result: true, data } });
/**
 * The back end answers, but says no. The message is what the person is expected to read.
 */
const refusal = (errorMsg: string): Trouble => ({ instead: { result: false, errorMsg } });
const outage: Trouble = { instead: {}, status: 500 };
/**
 * A schedule of one row. Hours of 0 make a day off and -1 a day with nothing planned; `answer([])`
 * stands for no row at all.
 */
const day = (shiftDate: string, hours: number, startTime = '', endTime = '') =>
  answer([{ shiftDate, hours, startTime, endTime }]);

const today = '2026-05-04';
const yesterday = '2026-05-03';
const [work, off] = [day(today, 8, '09:00', '18:00'), day(today, 0)];
/**
 * Ends on the clock before it starts, "06:00" against "22:00", which marks it as a shift that runs
 * into today. It counts at any hour of the morning.
 */
const night = day(yesterday, 7, '22:00', '06:00');
/**
 * Ends on its own day, so it counts for a punch just before six the next morning: at 00:04 it
 * does, at 06:00 it no longer does.
 */
const late = day(yesterday, 8, '15:00', '23:30');
const atNight = `${today}T00:04:00`;
const full = 'Enough for today';
/** Two of them in a row would take longer than the test waits. */
const slow = (told: Trouble): Trouble => ({ ...told, there: 3000, back: 0 });

/**
 * What the back end tells and what must follow. Without `told` a normal punch is expected, without
 * `asked` no request for the limit, and without `limit` the limit lets the person through.
 */
interface Case {
  at?: string;
  isUnlimited?: true;
  enableDayOff?: true;
  today?: Trouble;
  yesterday?: Trouble;
  limit?: Trouble;
  /** The day for which the limit was asked. */
  asked?: string;
  /** Why there can be no punch. */
  told?: string;
}

test.each<[string, Case]>([
  ['without the limit', { isUnlimited: true, today: answer([]) }],
  ['with a shift', { today: work, asked: today }],
  [
    'with a shift whose day came with a time',
    { today: day(`${today}T00:00:00`, 8, '09:00', '18:00'), asked: `${today}T00:00:00` },
  ],
  ['with a shift that is told late', { today: slow(work), asked: today }],
  ['with a shift that is full', { today: work, limit: refusal(full), asked: today, told: full }],
  ['without a shift', { today: answer([]), yesterday: answer([]), told: 'no shift' }],
  ['on a day off', { today: off, yesterday: day(yesterday, 8, '09:00', '18:00'), told: 'no shift' }],
  ['on a day off with work', { enableDayOff: true, today: off, yesterday: night }],
  ['after a night shift', { today: off, yesterday: night, asked: yesterday }],
  ['after a night shift that is told late', { today: slow(off), yesterday: slow(night), asked: yesterday }],
  [
    'after a night shift, with nothing planned',
    { today: day(today, -1), yesterday: night, asked: yesterday },
  ],
  [
    'after a shift that ended before midnight',
    { at: atNight, today: off, yesterday: late, asked: yesterday },
  ],
  [
    'after midnight, too long after a shift',
    { at: atNight, today: answer([]), yesterday: late, limit: refusal(full), asked: yesterday, told: full },
  ],
  [
    'the morning after a late shift',
    { at: `${today}T06:00:00`, today: off, yesterday: late, told: 'no shift' },
  ],
  ['after midnight, with a shift today', { at: atNight, today: work, yesterday: night, asked: today }],
  ['while nobody can tell today’s shift', { today: outage }],
  ['while nobody can tell yesterday’s', { today: off, yesterday: outage }],
])('a limit on overtime: %s', (_, { at, isUnlimited, enableDayOff, asked, told: reason, ...answers }) => {
  // The days for which the limit was asked, in order. Comparing the whole list also catches a
  // second request.
  const dates: string[] = [];
  const first = ({
    app: {
      session: { session },
    },
    network,
  }: Phone) => {
    // Without the parameter the check ends before it looks at any schedule, so the empty schedule
    // of the first case does no harm.
    session.loginResponseData!.SysParaInfo = isUnlimited ? {} : { IsUseOTCheckLimit: '1' };
    // Assigned even when undefined, so that a value already in the session can't decide the case.
    Object.assign(session.companyResponseData!.verNine!, { enableDayOff });
    network.meet = (url, body) => {
      // The date in the address tells the two schedule requests apart; one without today's date
      // gets yesterday's answer.
      if (url.includes('BasedScheduling')) return url.includes(today) ? answers.today : answers.yesterday;
      if (!url.includes('CheckOTLimitPunch')) return undefined;
      dates.push(JSON.parse(body!).scheduleDate);
      return answers.limit ?? answer(true);
    };
  };
  return play({ first, at }, async ({ page, time, told }) => {
    await time.sleep(5000);
    expect(page.state.offer).toBe(reason ? 'none' : 'normal');
    expect(told).toEqual(reason ? [expect.stringContaining(reason)] : []);
    expect(dates).toEqual(asked ? [asked] : []);
  });
});

// The known schedule is a day off and work on it is allowed, so the check must end without a new
// request. A request would take three seconds, and the test looks after one.
test('on a day off with work nobody waits for a schedule that is known', () => {
  let answered: Trouble = off;
  const first = ({
    app: {
      session: { session },
    },
    network,
  }: Phone) => {
    session.loginResponseData!.SysParaInfo = { IsUseOTCheckLimit: '1' };
    Object.assign(session.companyResponseData!.verNine!, { enableDayOff: true });
    network.meet = (url) => (url.includes('BasedScheduling') ? answered : undefined);
  };
  return play({ first }, async ({ page, phone, time }) => {
    // Fills the cache while the back end is still quick; the slow answer is put in place after
    // that.
    await phone.app.login.todayScheduleWithCache();
    answered = slow(off);
    page.rescan();
    await time.sleep(1000);
    expect(page.state.offer).toBe('normal');
  });
});

// Both troubles keep the punch from being offered but leave the search in different states: an
// error ends it as "failed", a refusal leaves it "waiting".
test.each([
  ['nobody could tell', { ...outage, status: 404 }, 'failed'],
  ['the person has reached', refusal(full), 'waiting'],
])('a limit that %s is asked again, without a press', (_, trouble, search) => {
  let isBarred = true;
  const first = ({
    app: {
      session: { session },
    },
    network,
  }: Phone) => {
    session.loginResponseData!.SysParaInfo = { IsUseOTCheckLimit: '1' };
    network.meet = (url) => (isBarred && url.includes('CheckOTLimitPunch') ? trouble : undefined);
  };
  return play({ first }, async ({ page, time, told }) => {
    // More than a minute without a press, so the check has had time to be repeated, and the
    // refusal must still have been told just once.
    await time.sleep(65_000);
    expect(page.state).toMatchObject({ search, offer: 'none' });
    // Who waits on the page reads a refusal there all the while.
    if (search === 'waiting') expect(told).toEqual([full]);
    // From here the limit is no longer in the way. The next minute must bring the offer with
    // nobody touching the page.
    isBarred = false;
    await time.sleep(60_000);
    expect(page.state.offer).toBe('normal');
  });
});

// The login said "Y", so the parameters are asked for anew. Another "Y" is the one answer that
// bars the punch; "N", an empty answer and an outage all let it through.
test.each<[string, Trouble | undefined, boolean]>([
  ['may punch by now', answer({ isPregnancyTimeControl: 'N' }), true],
  ['still may not', answer({ isPregnancyTimeControl: 'Y' }), false],
  ['may or may not: the answer is empty', answer(null), true],
  ['may or may not: nobody can tell', outage, true],
])('an expectant employee who could not punch at the login %s', (_, parameters, mayPunch) => {
  const first = ({
    app: {
      session: { session },
    },
    network,
  }: Phone) => {
    // Replaces all parameters, which also leaves out the limit on overtime: the expectant rule
    // alone decides here.
    session.loginResponseData!.SysParaInfo = { isPregnancyTimeControl: 'Y' };
    Object.assign(session.companyResponseData!.originConfig!, {
      pregnancyTimeControl: { configEnable: true },
    });
    network.meet = (url) => (url.includes('GetSysParaInfo') ? parameters : undefined);
  };
  return play({ first }, async ({ page, time, told }) => {
    await time.sleep(1000);
    expect(page.state.offer).toBe(mayPunch ? 'normal' : 'none');
    expect(told).toEqual(mayPunch ? [] : [expect.stringMatching(/shortened hours/)]);
  });
});
