/*
 * Follows a newer trip from submission through approval to the roster, and checks that altered
 * bodies are refused. The handlers are called directly with calls made by hand, not over the wire.
 * The import of '.' is there for its side effect: it registers the callback that brings trips into
 * the roster. The clock is stopped before `today` is read, so the date cannot change during the
 * tests.
 */
import { stopClock } from '../../src/testing/clock';
import { findTenant } from '../data/tenants';
import { dateText } from '../data/times';
import { decide, formsOf } from '../forms/book';
import { entriesOn } from '../schedule/roster';
import { State } from '../state';
import type { SignedInCall } from '../wire/endpoint';
import '.';
import { submitTrip } from './newer';

stopClock();
const today = dateText(new Date());
/**
 * An empty startDate is valid, as the first test submits this line unchanged.
 */
const line = {
  costCategoryId: 'hotel',
  currenyId: 'currency-CNY',
  costAmount: '10.00',
  startDate: '',
  endDate: today,
};
/**
 * The times and totalHours belong together: 14:00 to 18:00 gives 4 hours on this employee's
 * roster, so changing one means changing the other.
 */
const valid = {
  id: 'domestic',
  custId: '',
  destination: 'Ningbo',
  purpose: 'Fair',
  tripDescription: 'By train',
  startDate: today,
  startTime: '14:00',
  endDate: today,
  endTime: '18:00',
  totalHours: '4.00',
  travelDetailList: [line],
  travelAdvanceList: [],
};

/**
 * The cast hides what is left out, such as `query` and `headers`, so handlers that read those need
 * a fuller call.
 */
const callOf = (state: State, login: string, body?: object) =>
  ({
    state,
    body,
    at: new Date(),
    tenant: findTenant('sandbox2'),
    person: state.person('sandbox2', login),
  }) as SignedInCall;

test('a trip stands in the roster once it is approved', () => {
  const state = new State();
  const call = callOf(state, 'employee', valid);
  const trips = () => entriesOn(state, call.person, today).filter(({ type }) => type === 'L');
  submitTrip(call);
  // Filing alone is not enough, since only completed trips reach the roster.
  expect(trips()).toEqual([]);
  const { workItemId } = formsOf(state, 'sandbox2').at(-1)!;
  decide(callOf(state, 'manager'), [{ workItemId, type: 'A' }]);
  expect(trips()).toMatchObject([{ name: { en: 'Domestic' }, span: ['14:00', '18:00'], hours: 4 }]);
});

// Each case changes one thing in the valid body. The second value has to occur in the error
// message, which shows that the form failed for the intended reason.
test.each([
  [{ totalHours: '8.00' }, 'hours'],
  [{ travelDetailList: [{ ...line, costAmount: '1,234.50' }] }, 'costAmount'],
  [{ travelDetailList: [{ ...line, startDate: '2020-01-01' }] }, 'startDate'],
])('%j is refused', (change, named) => {
  expect(() => submitTrip(callOf(new State(), 'employee', { ...valid, ...change }))).toThrow(named);
});
