/*
 * Checks how appeals, punches and leave change a day of the timesheet. Each test builds a new
 * State, so none sees the forms or punches of another. Most start from a missed punch that the
 * sandbox already contains and work the day out again after every step. The tests therefore depend
 * on the seeded roster and punches as well as on the code.
 */
import type { Punch } from '../data/punches';
import { addDays } from '../data/times';
import { decide, file } from '../forms/book';
import { leave } from '../leave/kind';
import { leaveTypes } from '../leave/types';
import { plan } from '../schedule/roster';
import { timeClasses } from '../schedule/shifts';
import { State } from '../state';
import { exceptionKinds, reasons } from './catalogue';
import { exceptionBadge } from './exceptions';
import { exception } from './kind';
import { payPeriods } from './periods';
import { exceptionsIn, timesheet } from './timesheet';
import '../services';

/**
 * Sets up an employee with a missed punch in the current period, and the manager who signs. If the
 * seeds held no such punch, the destructuring of "missed" would fail, and with it each test that
 * calls this.
 */
function world() {
  const state = new State();
  const as = (name: string) => ({ state, person: state.person('sandbox', name)!, at: new Date() });
  const own = as('nophone');
  const missed = exceptionsIn(state, own.person, payPeriods(state).current).find(
    ({ fault }) => fault === 'M',
  )!;
  const { date, planned } = missed;
  // The correction equals the planned time, so an approved appeal must make the actual punch equal
  // to the planned one.
  const data = {
    name: exceptionKinds.M.name,
    date,
    planned,
    actual: '',
    corrected: planned,
    reason: reasons[0]!.text,
  };
  return {
    state,
    own,
    missed,
    // A function and not a value, because the timesheet is a snapshot: a day fetched before a
    // signature wouldn't show its effect.
    day: () => timesheet(state, own.person, [date, date])[0]!,
    appeal: () => file(own, exception, { data: { ...data, remark: { en: '', zh: '' } } }),
    sign: (workItemId: string, type: 'A' | 'R') => decide(as('manager'), [{ workItemId, type }]),
  };
}

test('an appeal holds the exception, a rejection frees it, and an approval takes it off the badge', () => {
  const { state, own, missed, day, appeal, sign } = world();
  const before = exceptionBadge(state, own.person);
  const first = appeal();
  expect(day().exceptions).toMatchObject([{ isAppealed: true }]);
  sign(first.workItemId, 'R');
  expect(day().exceptions).toMatchObject([{ isAppealed: false }]);
  // Files a second appeal for the same exception, which has to be possible once the first is
  // rejected.
  sign(appeal().workItemId, 'A');
  // The approved slot carries no fault any more, which is why the badge below goes down by exactly
  // one.
  expect(day().slots.at(-1)).toEqual({ planned: missed.planned, actual: missed.planned });
  expect(exceptionBadge(state, own.person)).toBe(before - 1);
});

test.each([
  ['06:05:00', []],
  ['05:30:00', [{ fault: 'G', hours: 0.5 }]],
])('a punch at %s on the next morning ends a night shift', (time, exceptions) => {
  const { state, own, missed, day } = world();
  // The night shift ends at 06:00 on the next day. Leaving at 06:05 is no fault, while 05:30 is
  // half an hour early. Both punches bear the next day's date, yet belong to the planned day, as a
  // morning counts for the night before until 10:00 at the latest: 360 + 240 = 600 minutes.
  plan(state, own.person, missed.date, timeClasses.night);
  plan(state, own.person, addDays(missed.date, 1), timeClasses.off);
  // Only the fields that matter here are given, hence the cast.
  state.punches.take({
    id: 'a',
    tenant: 'sandbox',
    personId: own.person.personId,
    date: addDays(missed.date, 1),
    time,
  } as Punch);
  expect(day().exceptions).toMatchObject(exceptions);
});

test('approved leave excuses the day, and its hours are not worked', () => {
  const { own, missed, day, sign } = world();
  // The leave spans the whole day, so it covers every planned punch and not just the missed one.
  const [from, to] = [`${missed.date} 00:00`, `${missed.date} 23:59`];
  const none = { en: '', zh: '' };
  const data = { type: leaveTypes[0]!, from, to, hours: 8, reason: none, remark: none };
  sign(file(own, leave, { data }).workItemId, 'A');
  expect(day()).toMatchObject({ exceptions: [], workedHours: 0, entries: [{ type: 'A' }] });
});

test.each(['current', 'last'] as const)('the employee has a day of leave in the %s period', (period) => {
  const state = new State();
  const days = timesheet(state, state.person('sandbox', 'employee')!, payPeriods(state)[period]);
  // Leave on days that aren't counted yet is passed over. The array below has one element, so
  // exactly one day of leave must remain in each period.
  const away = days.filter(({ entries, isCounted }) => isCounted && entries.some(({ type }) => type === 'A'));
  expect(away).toMatchObject([{ exceptions: [], workedHours: 0 }]);
});
