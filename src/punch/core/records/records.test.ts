/*
 * Checks three pure steps of the punch page: merging the phone's rows with the back end's list
 * into one history, counting today's punches, and wording today's shift. Small builders make rows
 * and replies, and tables feed them to the functions with the expected outcome. The tests under
 * 'today' also steer shared state, the company settings in `session` and the clock in
 * `phoneClock`, so these are set before the call and put back afterwards.
 */
import type { Row } from '@/core/db';
import '@/punch/texts';
import { session } from '@/core/session';
import { phoneClock } from '../time/clock';
import { countedPunches, summarize } from './count';
import { getPunchRecordResult } from './history';
import { describeShift, type Schedule } from './shift';

const DAY = '2026-05-04';

/**
 * The cast hides that fields such as `offlineresult` and `upload` are undefined unless `more`
 * gives them.
 */
const row = (cardtime: string, more: Partial<Row<'CardRecord'>> = {}) =>
  ({ carddate: DAY, cardtime, cardtype: 'APP_GPS', clockpicture: '', ...more }) as Row<'CardRecord'>;
const listed = (punchTime: string, more: object = {}) => ({
  punchDate: DAY,
  punchTime,
  fPunchtype: 'APP_GPS',
  ...more,
});
const reply = (...punchRecordList: ReturnType<typeof listed>[]) => ({ data: [{ punchRecordList }] });

// A matched pair shows once, with the back end's time. In the case of three late answers, 08:02:00
// lies only 5 seconds from 08:01:55, yet that entry belongs to 08:01:00: pairing by the smallest
// gap would leave 08:01:00 facing 08:04:55.
test.each([
  ['one that both know', [row('08:00:00')], reply(listed('08:00:00')), ['08:00:00']],
  [
    'one whose day came with a time',
    [row('08:00:00')],
    reply(listed('08:00:00', { punchDate: `${DAY}T00:00:00` })),
    ['08:00:00'],
  ],
  ['one whose answer was lost', [row('08:00:00')], reply(listed('08:00:31')), ['08:00:31']],
  [
    'one that was tried by code first',
    [row('08:03:00', { upload: '1' })],
    reply(listed('08:00:00', { fPunchtype: 'APP_QR' })),
    ['08:00:00'],
  ],
  [
    'three whose answers were late',
    [row('08:01:00'), row('08:02:00'), row('08:03:00')],
    reply(listed('08:01:55'), listed('08:02:55'), listed('08:04:55')),
    ['08:01:55', '08:02:55', '08:04:55'],
  ],
  ['two in a row', [row('08:00:00'), row('08:00:15')], reply(listed('08:00:00')), ['08:00:00', '08:00:15']],
  ['one on another device', [row('08:00:10')], reply(listed('08:00:00', { fPunchtype: '考勤机' })), 2],
  ['a refused one', [row('08:00:10', { offlineresult: '2' })], reply(listed('08:00:00')), 2],
  ['the same time a day later', [row('08:00:00', { carddate: '2026-05-05' })], reply(listed('08:00:00')), 2],
  ['those of the phone alone', [row('09:00:00'), row('08:00:00')], undefined, ['08:00:00', '09:00:00']],
])('the history shows %s as often as it was made', (_, rows, server, times) => {
  const entries = getPunchRecordResult(rows, server);
  // A number stands for cases where nothing may merge, so counting the entries is enough.
  if (typeof times === 'number') expect(entries).toHaveLength(times);
  else expect(entries.map(({ cardtime }) => cardtime)).toEqual(times);
});

test('the history tells where a punch stands', () => {
  const rows = [row('08:00:00'), row('09:00:00', { offlineresult: '2' })];
  const entries = getPunchRecordResult(
    rows,
    reply(listed('10:00:00', { punchStatus: 8, fPunchtype: 'APP_QR' })),
  );
  // In order of time: 99 for the row known only to the phone, 7 for the refused one, and 8 passed
  // on from the reply.
  expect(entries.map(({ punchStatus }) => punchStatus)).toEqual([99, 7, 8]);
  expect(entries[2]?.cardtype).toBe('SCAN');
});

describe('today', () => {
  beforeEach(() => {
    session.companyResponseData = {};
  });
  // The clock is replaced by plain assignment, which no test runner undoes; without this, later
  // tests would run at a frozen time.
  afterEach(() => {
    session.companyResponseData = undefined;
    phoneClock.now = () => Date.now();
  });

  const shift: Schedule = {
    shiftDate: DAY,
    startTime: '09:00',
    endTime: '18:00',
    shiftName: 'Early',
    hours: 8,
  };

  // The period is 2.5 hours. Rule 1 starts afresh at 09:00 less 2.5 hours, 06:30: at 08:00 the
  // punch at 1:00 is gone, at 06:00 all still count. Rule 2 starts afresh at 18:00 plus 2.5 hours,
  // 20:30: at 20:00 all count, at 20:31 none.
  test.each([
    ['1', '08:00', ['06:31:00', '07:59:00']],
    ['1', '06:00', ['01:00:00', '06:31:00', '07:59:00']],
    ['2', '20:00', ['01:00:00', '06:31:00', '07:59:00']],
    ['2', '20:31', []],
  ])(
    'with the rule %s at %s, of the punches at 1:00, 6:31 and 7:59 count %j',
    (refreshType, now, counted) => {
      session.companyResponseData = { appPunchRecord: { refreshType, refreshPeriod: '2.5' } };
      phoneClock.now = () => new Date(`${DAY}T${now}:00`).getTime();
      const punches = [row('01:00:00'), row('06:31:00'), row('07:59:00')];
      expect(countedPunches(punches, shift).map(({ cardtime }) => cardtime)).toEqual(counted);
      expect(countedPunches(punches)).toHaveLength(3);
      session.companyResponseData = {};
      // Without a rule, a shift that ends after midnight drops nothing either.
      expect(countedPunches(punches, { ...shift, endTime: '02:00' })).toHaveLength(3);
    },
  );

  test('the last punch is the latest, wherever it stands', () => {
    expect(summarize([row('17:30:05'), row('08:00:00')])).toEqual({ count: 2, last: '17:30:05' });
    expect(summarize([])).toEqual({ count: 0, last: '' });
  });

  const split = { ...shift, startTime1: '12:00', endTime1: '13:00' };
  const off = { ...shift, hours: 0, shiftName: 'Off' };
  test.each<[string, Schedule[], string[], string, string]>([
    ['a shift', [shift], [], 'Early', '09:00-18:00'],
    ['a shift with a break', [split], [], 'Early', '09:00-12:00 | 13:00-18:00'],
    ['only its starts', [split], ['isShowClassEndDate'], 'Early', '09:00 | 13:00'],
    ['no name', [shift], ['isShowClassName'], 'Working hours today', '09:00-18:00'],
    ['nothing', [shift], ['isShowClassName', 'isShowClassStartDate', 'isShowClassEndDate'], '', ''],
    ['a day off', [off], [], 'Off', '09:00-18:00'],
    ['a day off without times', [{ hours: 0 }], [], 'No work today', ''],
    ['a day without a shift', [], [], 'No work today', ''],
    ['a day with nothing planned', [{ hours: -1, shiftName: '' }], [], 'No work today', ''],
    ['a day without a shift, silently', [], ['isDisplaySchedule'], '', ''],
  ])('the page shows %s', (_, schedules, hidden, title, times) => {
    // Only the hidden settings get an entry; the expected texts rely on a missing one counting as
    // shown.
    const originConfig = Object.fromEntries(hidden.map((name) => [name, { configEnable: false }]));
    session.companyResponseData = { originConfig };
    // With no schedule, `Number(undefined)` is NaN, and NaN > 0 is false, as it is for 0 and -1
    // hours.
    const isWork = Number(schedules[0]?.hours) > 0;
    expect(describeShift(schedules)).toMatchObject({ title, times, hasSchedule: isWork });
  });
});
