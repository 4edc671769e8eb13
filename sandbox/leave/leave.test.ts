/*
 * Files leave with a sandbox that is started once for all tests, through a client signed in as the
 * employee. The reset before each test keeps forms and balances from carrying over. `apply` sends
 * a valid one-day form with changes laid over it, and `annual` reads back the balance that the
 * form moves.
 */
import { stopClock } from '../../src/testing/clock';
import { addDays, dateText } from '../data/times';
import { type Sandbox, startSandbox } from '../server';
import { Client } from '../testing/client';

stopClock();
const today = dateText(new Date());
const day = (offset: number) => addDays(today, offset);

let sandbox: Sandbox;
let phone: Client;

beforeAll(async () => {
  sandbox = await startSandbox({ port: 0 });
});
afterAll(() => sandbox.close());
beforeEach(async () => {
  phone = new Client(sandbox.url);
  await phone.control('reset', {});
  await phone.login('employee');
});

const apply = (changed: object = {}) =>
  phone.post('/workforce/Leave/SubmitEmployeeLeaveFormRequestAddCustom', {
    SessionId: phone.token,
    LeaveId: 'ANNUAL',
    LeaveMode: 0,
    StartDate: today,
    EndDate: today,
    StartTime: '09:00',
    EndTime: '18:00',
    LeaveUnit: '0',
    TotalHour: 1,
    ReasonId: 'R1',
    AttachmentList: [],
    IsNewAttachment: true,
    ...changed,
  });

/**
 * Takes the first entry of the balance list: what remains, then what is in approval.
 */
async function annual() {
  const [{ creaditRemain, creaditApproving }] = (
    await phone.get('/workforce/Leave/GetEmployeeLeaveBalanceNew')
  ).data;
  return [creaditRemain, creaditApproving];
}

test('leave is in approval first, and lowers the balance once approved; days off cost nothing', async () => {
  expect(await annual()).toEqual([7.5, 2]);
  // Today to `day(3)` is four dates, of which three cost a day: 2 in approval become 5, and
  // deciding takes those 3 off the 7.5.
  expect(await apply({ IsFixedPeriod: 1, FixedCount: '0', RepeatEndDate: day(3) })).toMatchObject({
    result: true,
  });
  expect(await annual()).toEqual([7.5, 5]);
  await phone.control('forms/decide', {});
  expect(await annual()).toEqual([4.5, 2]);
});

test('the same time can be asked for again only after it was sent back', async () => {
  // Mode 1 blocks a whole day but leaves room for mode 2, as the two halves don't overlap.
  await apply({ LeaveMode: 1, TotalHour: 0.5 });
  expect((await apply()).errorMsg).toMatch(/already have leave/);
  expect((await apply({ LeaveMode: 2, TotalHour: 0.5 })).result).toBe(true);
  await phone.control('forms/decide', { type: 'R', comment: 'No' });
  expect((await apply({ LeaveMode: 2, TotalHour: 0.5 })).result).toBe(true);
});

// Each row breaks one rule. Six days fail because 7.5 remaining less 2 in approval leaves 5.5.
// Empty `customFields` are refused before the attachment is asked for.
test.each([
  [{ TotalHour: 2 }, /duration does not belong/],
  [{ EndDate: day(7), TotalHour: 6 }, /only 5.5 days/],
  [{ StartDate: day(2), EndDate: day(2) }, /no shift/],
  [{ LeaveMode: 'WholeDay' }, /in this way/],
  [{ LeaveId: 'MARRIAGE' }, /needs an attachment/],
  [{ LeaveId: 'MARRIAGE', customFields: {} }, /Wedding day/],
  [{ AttachmentList: ['/9j/4AAQ'] }, /expected form/],
  [{ IsFixedPeriod: 1, FixedCount: 'NaN' }, /repetition/],
])('%j is refused', async (changed, text) => {
  expect((await apply(changed)).errorMsg).toMatch(text);
});
