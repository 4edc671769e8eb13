/*
 * Checks the time rules of a punch from the offset of a device to the wait between two punches.
 * The tests of offsets and clock correction work on fixed instants, so their results don't depend
 * on when they run. The timer tests share the one `PunchTimerService` of the app; fake timers,
 * company settings and listeners are therefore put in place before each of them.
 */
import { session } from '@/core/session';
import { getTimeZone, setTimeZone } from '@/host/locale/index.testing';
import { aheadBy, HOUR, phoneClock, phoneDate, SECOND } from './clock';
import { getEffectiveUtcOffset } from './daylight';
import { ServerClock } from './serverClock';
import { isPreviousStepExpired, PunchTimerService } from './timers';

/**
 * In 2026 this is summer from 8 March to 1 November. Both hours are read as winter time, so at -5
 * both changes fall at 07:00 UTC.
 */
const north = '3_2_2;11_1_2';
/**
 * The start, 4 October 2026, comes after the end, 5 April, so summer is whatever lies after the
 * one or before the other.
 */
const south = '10_1_2;4_1_3';

test.each([
  [north, -5, '2026-03-08T06:59:59Z', -5],
  [north, -5, '2026-03-08T07:00:00Z', -4],
  [north, -5, '2026-11-01T06:59:59Z', -4],
  [north, -5, '2026-11-01T07:00:00Z', -5],
  [south, 10, '2026-12-24T12:00:00Z', 11],
  [south, 10, '2026-01-15T12:00:00Z', 11],
  [south, 10, '2026-07-15T12:00:00Z', 10],
  // A February with four Sundays, an incomplete rule, a fourth field, an hour that no day has.
  ['2_5_2;10_4_3', 1, '2026-06-15T12:00:00Z', 1],
  ['3_2_2;', 1, '2026-06-15T12:00:00Z', 1],
  ['3_2_2_0;11_1_2', 1, '2026-06-15T12:00:00Z', 1],
  ['3_2_24;11_1_2', 1, '2026-06-15T12:00:00Z', 1],
  [north, '0', '2026-01-15T12:00:00Z', 0],
  [north, null, '2026-06-15T12:00:00Z', undefined],
])('by the rule %s a device at %s is, on %s, %s hours ahead', (dstConfig, utcOffset, now, offset) => {
  const device = { utcOffset, openDst: true, dstConfig };
  expect(getEffectiveUtcOffset(device, Date.parse(now))).toBe(offset);
  // With `openDst` off the rule has no say and the winter offset comes back as a number. Null
  // needs its own case, because `Number(null)` would be 0.
  expect(getEffectiveUtcOffset({ ...device, openDst: false }, Date.parse(now))).toBe(
    utcOffset === null ? undefined : Number(utcOffset),
  );
});

// `wrongBy` is added to the true time to get the phone's; the last column is the error allowed, in
// milliseconds.
test.each([
  ['right, the answer quick', 0, 100, 0],
  ['right, the answer slow', 0, 29_000, 0],
  ['an hour late', -HOUR, 100, 0],
  ['20 minutes late', -HOUR / 3, 100, SECOND],
  ['40 minutes fast', (HOUR * 2) / 3, 100, SECOND],
])('the time at the punch place is known on a phone whose clock is %s', (_, wrongBy, roundTrip, error) => {
  // The server's text has whole seconds, so it lacks these 400 ms even when the answer is quick.
  const asked = Date.parse('2026-05-04T08:59:30.400Z');
  // Answered at once, in a place 8 hours ahead; the answer was slow on its way.
  const ahead = aheadBy('2026-05-04 16:59:30', asked + wrongBy, asked + wrongBy + roundTrip);
  const pressed = asked + 31_000;
  // `pressed` cancels out: what counts is that `ahead` makes up for `wrongBy` and adds the place's
  // 8 hours.
  expect(Math.abs(pressed + wrongBy + ahead - (pressed + 8 * HOUR))).toBeLessThanOrEqual(error);
});

test('a punch without the back end goes by the time of where the phone is now', async () => {
  // 22:59 UTC is 07:59 in Tokyo and 06:59 in Shanghai, in both on the next day. The offset is
  // looked up at each call, so a change of zone shows at once.
  const now = jest.spyOn(phoneClock, 'now').mockReturnValue(Date.parse('2026-12-26T22:59:00Z'));
  const home = getTimeZone();
  setTimeZone('Asia/Tokyo');
  expect(ServerClock.changePhoneTimeToDeviceTime()).toBe('07:59:00');
  setTimeZone('Asia/Shanghai');
  expect(ServerClock.changePhoneTimeToDeviceTime()).toBe('06:59:00');
  expect(phoneDate()).toBe('2026-12-27');
  setTimeZone(home);
  now.mockRestore();
});

describe('the timers', () => {
  const told: string[] = [];
  const screen = {
    pastDueAndReClock: () => told.push('expired'),
    notifyWithAnimationStop: () => told.push('again'),
  };

  beforeEach(() => {
    jest.useFakeTimers();
    // Emptied in place, because the listeners in `screen` hold this very array.
    told.length = 0;
    session.companyResponseData = { punchTime: 10, verSix: { attendanceTermOfValidity: '30' } };
    PunchTimerService.setNotifyCountListener(screen);
    PunchTimerService.addAnimatorListener(screen);
  });
  afterEach(() => {
    jest.useRealTimers();
    session.companyResponseData = undefined;
  });

  test('of two searches only the newer one expires, and nobody hears of it once the screen is gone', () => {
    PunchTimerService.clockEnableTimer();
    jest.advanceTimersByTime(20_000);
    PunchTimerService.clockEnableTimer();
    // The first search would have expired at 30 s. The second began at 20 s and so lasts until 50
    // s; this stops 1 ms short of it.
    jest.advanceTimersByTime(29_999);
    expect(told).toEqual([]);
    jest.advanceTimersByTime(1);
    expect(told).toEqual(['expired']);

    PunchTimerService.clockEnableTimer();
    PunchTimerService.setNotifyCountListener(undefined);
    jest.advanceTimersByTime(60_000);
    expect(told).toEqual(['expired']);
  });

  test('one wait runs at a time and can begin anew', () => {
    PunchTimerService.startTimer();
    jest.advanceTimersByTime(5000);
    // This call leaves the running wait alone, so the end comes at 10 s and not at 15.
    PunchTimerService.startTimer();
    jest.advanceTimersByTime(5000);
    expect(told).toEqual(['again']);
    PunchTimerService.startTimer();
    PunchTimerService.cancelstartTimer();
    jest.advanceTimersByTime(60_000);
    expect(told).toEqual(['again']);
  });

  test.each([
    [{ punchTime: 10 }, 5, false],
    [{ punchTime: 10 }, 11, true],
    [{}, 5, false],
    [{}, 11, true],
    // The phone's clock was set back since.
    [{ punchTime: 10 }, -3600, true],
  ])('with %j a punch %d s after the last is allowed: %s', (company, seconds, allowed) => {
    session.companyResponseData = company;
    PunchTimerService.lastClockTime = phoneClock.now() - seconds * SECOND;
    expect(PunchTimerService.canClockNow()).toBe(allowed);
    // The validity is given as 10 here, so the company's settings don't matter. A time in the
    // future has not expired, though `canClockNow` allows the punch.
    expect(isPreviousStepExpired(Math.floor(phoneClock.now() / SECOND) - seconds, 10)).toBe(seconds > 10);
  });
});
