/*
 * Runs the overtime application from the first answer of the back end to the body that is sent.
 * The tests sign in at a company whose settings fit the case, change the times, wait for the hours
 * and then compare the recorded submissions. Failures, delays and lost answers are ordered from
 * the test back end beforehand, and some requests are held in the network layer. The last tests
 * cover the break editor and the panel with the amounts.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { session } from '@/core/session';
import { network } from '@/host/http/index.testing';
import { images, photo } from '@/host/images/index.testing';
import { command, renderScreen, requests, settle, signIn, withBackEnd } from '@/testing';
import { OvertimeAmountPanel } from '../components/OvertimeAmountPanel';
import { pickClock, press, row } from '../testing/rows';

withBackEnd();
// The hold is shared by all tests here, so one left behind would stall the requests of the next.
afterEach(() => {
  network.hold = undefined;
});

const SUCCESS = 'Your overtime request was handed in.';
const NO_HOURS = /^There are no overtime hours/;

async function open(route: 'OvertimeApply' | 'OvertimeApplyCloud', company: string) {
  await signIn('employee', company);
  const app = await renderScreen(route);
  // The start of 18:00 comes with the preset, so seeing it means the form can be filled in.
  await screen.findByLabelText(/^Start.*18:00$/);
  await settle();
  return app;
}
const hours = (total: string) => screen.findByLabelText(`Total hours, ${total}`);
/**
 * The bodies of all submissions so far; an empty list proves that nothing went out.
 */
const sent = async () =>
  (await requests('submitEmployeeOverTime')).map(({ body }) => body as Record<string, unknown>);

async function attach() {
  images.next = [photo('proof')];
  await press('Add attachment');
  await press('Choose from album');
}

test('after a failed rule nothing goes out with the old hours, until another try has worked', async () => {
  await open('OvertimeApplyCloud', 'sandbox4');
  await pickClock('End time', '20:00');
  await hours('1.50');
  await press('Deduct meal time', 'switch');
  // The meal time of half an hour accounts for the step from 1.50 to 2.00 when the deduction is
  // switched off.
  await hours('2.00');
  await command('fault', { match: 'OverTimeRule', kind: 'refuse', text: 'Busy', times: 1 });
  await pickClock('End time', '22:00');
  await screen.findByText('Busy');
  // The end is already 22:00 while the hours still belong to 20:00, so this press must be stopped.
  await press('Submit');
  await screen.findByText(NO_HOURS);
  expect(await sent()).toEqual([]);

  await press('Try again');
  // The repeated rule switches the deduction on again: four hours less half an hour makes 3.50,
  // and the body says so too.
  await hours('3.50');
  await press('Submit');
  await screen.findByText(SUCCESS);
  expect(await sent()).toMatchObject([{ endTime: '22:00', totalHours: '3.50', isDineFixed: true }]);
});

test('nothing goes out before the company has said whether there is a reason', async () => {
  const match = 'api/v2/GET?';
  await signIn('employee', 'sandbox4');
  await command('fault', { match, kind: 'status', status: 500, times: 1 });
  let answer = () => {};
  const answered = new Promise<void>((resolve) => (answer = resolve));
  // Holds back only the question about the reason; all other requests get undefined and go on.
  // That way the hours can be complete while this one answer is still open.
  network.hold = (url) => (url.includes(match) ? answered : undefined);
  await renderScreen('OvertimeApplyCloud');
  await screen.findByLabelText(/^Start.*18:00$/);
  await pickClock('End time', '20:00');
  await hours('1.50');
  expect(screen.getByRole('button', { name: 'Submit' })).toBeDisabled();

  // Lets the held request go, and it then meets the single status 500 ordered above. The form must
  // now offer another try instead of sending an application without a reason.
  answer();
  await screen.findByText('The form for this date couldn’t be loaded.');
  await press('Submit');
  expect(await sent()).toEqual([]);
  await press('Try again');
  await settle();
  await press('Submit');
  await screen.findByText(SUCCESS);
  // Any text that isn't empty will do; what matters is that a reason went along.
  expect(await sent()).toMatchObject([{ reasonId: expect.stringMatching(/./) }]);
});

// Unlike the status 500 above, these two failures count as "no such service". The switch then
// reads as off, and the form goes out with an empty reason.
test.each([{ kind: 'status', status: 404 }, { kind: 'refuse' }])(
  'overtime can be handed in where no service tells whether there is a reason (%j)',
  async (fault) => {
    await signIn('employee', 'sandbox4');
    await command('fault', { match: 'api/v2/GET?', ...fault });
    await renderScreen('OvertimeApplyCloud');
    await screen.findByLabelText(/^Start.*18:00$/);
    await pickClock('End time', '20:00');
    await hours('1.50');
    await press('Submit');
    await screen.findByText(SUCCESS);
    expect(await sent()).toMatchObject([{ reasonId: '' }]);
  },
);

test('late hours of an earlier end are dropped, and nothing can be handed in meanwhile', async () => {
  await open('OvertimeApply', 'sandbox');
  await command('fault', { match: 'ActualOTHours', kind: 'late', ms: 1200, times: 1 });
  await pickClock('End time', '20:00');
  // Gives the request for 20:00 time to start but not to finish, as its answer takes 1200 ms.
  await act(() => new Promise((resolve) => setTimeout(resolve, 300)));
  expect(screen.getByRole('button', { name: 'Submit' })).toBeDisabled();
  expect(row('Total hours')).toHaveTextContent(/Calculating/);
  await pickClock('End time', '21:00');
  await hours('3.00');
  // Waits past the moment when the late answer for 20:00 comes in. The hours must still be the
  // 3.00 of the later end.
  await act(() => new Promise((resolve) => setTimeout(resolve, 1200)));
  expect(row('Total hours')).toHaveTextContent(/3\.00/);
});

test('the back end’s question: "no" files nothing; "yes" sends the same body and photo again', async () => {
  const app = await open('OvertimeApply', 'sandbox2');
  // An end before the start lies on the next day: from 18:00 to 01:00 makes 7.00.
  await pickClock('End time', '01:00');
  await hours('7.00');
  await attach();
  await press('Submit');
  await press('Not now');
  expect(app.top().name).toBe('OvertimeApply');
  expect(screen.queryByText(SUCCESS)).toBeNull();

  await press('Submit');
  await press('Hand in');
  await screen.findByText(SUCCESS);
  // Three bodies have gone out: the one answered with "Not now", the second try and its
  // confirmation. The first is skipped, and the other two may differ in nothing but the flag.
  const [, asked, confirmed] = await sent();
  expect(asked).toMatchObject({ flag: 0, isNewAttachment: true, attachmentList: [expect.any(String)] });
  expect(confirmed).toEqual({ ...asked, flag: 1 });
  // One upload for three submissions: the photo's first upload is used again.
  expect(await requests('other/saveAttachment')).toHaveLength(1);
});

test('the back end’s question is no word on an earlier try', async () => {
  await open('OvertimeApply', 'sandbox2');
  await pickClock('End time', '01:00');
  await hours('7.00');
  const fault = { match: 'submitEmployeeOverTime', kind: 'status', status: 500, times: 1 };
  await command('fault', fault);
  // The first press runs into the status 500, which leaves open whether the form was filed. The
  // second one gets as far as the question.
  await press('Submit');
  await press('Submit');
  session.netinfo = { isConnected: false };
  // The fault works only once and was used up by the first press, so it is ordered again for the
  // confirmation.
  await command('fault', fault);
  await press('Hand in');
  expect(screen.getByText(/may have been handed in/)).toBeTruthy();
});

test('a typed meal time that can be read in two ways is refused and kept; an older back end gets the photo itself', async () => {
  await open('OvertimeApply', 'flexible');
  await pickClock('End time', '22:00');
  await hours('4.00');
  expect(row('Meal time')).toHaveDisplayValue('');
  // A group of three digits after the point could be decimals or thousands, so the text could mean
  // 1.25 or 1250.
  fireEvent.changeText(row('Meal time'), '1.250');
  await press('Submit');
  await screen.findByText(/^This can be read in two ways/);
  expect(row('Meal time')).toHaveDisplayValue('1.250');

  // A decimal comma is accepted and sent as a point. Four hours less 2.5 leave 1.50.
  fireEvent.changeText(row('Meal time'), '2,5');
  await hours('1.50');
  await attach();
  await press('Submit');
  await screen.findByText(SUCCESS);
  expect(await sent()).toMatchObject([
    {
      mealHours: '2.5',
      mealId: '',
      isNewAttachment: false,
      attachmentList: [expect.stringMatching(/^\/9j/)],
    },
  ]);
});

test('a warning is shown as one, and a locked deduction stays on', async () => {
  await open('OvertimeApply', 'sandbox1');
  await pickClock('Start time', '17:00');
  await pickClock('End time', '20:00');
  // Three hours less the deducted 30 minutes.
  await hours('2.50');
  // The press must have no effect: the body below still carries the deduction.
  await press('Deduct meal time', 'switch');
  await press('Submit');
  await screen.findByText(/lies within your shift/);
  expect(await sent()).toMatchObject([{ isDeductDine: 1, toDinner: 'DINE,30' }]);
});

test('a double press files one form, and a lost answer is reported as unknown', async () => {
  const app = await open('OvertimeApplyCloud', 'sandbox4');
  await pickClock('End time', '20:00');
  await hours('1.50');
  // The back end files the form but its answer never arrives, which is why the count goes up
  // although the user is told that the outcome is unknown.
  await command('fault', { match: 'submitEmployeeOverTime', kind: 'lost' });
  const count = async () => (await command<unknown[]>('forms', { company: 'sandbox4' })).length;
  const before = await count();
  const submit = screen.getByRole('button', { name: 'Submit' });
  // There is no wait between the two presses, so the second comes while the first is still being
  // dealt with.
  fireEvent.press(submit);
  fireEvent.press(submit);
  await screen.findByText(/^No answer came/);
  expect(await count()).toBe(before + 1);
  expect(app.top().name).toBe('OvertimeApplyCloud');
});

test('with accruals the older form offers the types; a choice starts the times anew and keeps the photo', async () => {
  await open('OvertimeApply', 'learning');
  await pickClock('End time', '20:00');
  await hours('2.00');
  await attach();
  await press(/^Overtime type/);
  await press('Overtime for time off', 'radio');
  // Choosing a type clears the times, so the hours fall from 2.00 to 0.00, while the attachment
  // has to stay.
  await hours('0.00');
  expect(screen.getByLabelText('Photo 1')).toBeTruthy();
  await pickClock('End time', '21:00');
  await hours('3.00');
  await press('Submit');
  expect(await sent()).toMatchObject([{ overTimeType: 'TOIL', isCompTime: 1 }]);
});

test('after a failed preset a time row asks for it again', async () => {
  await signIn();
  await command('fault', { match: 'PreSetInfo', kind: 'refuse', text: 'Busy', times: 1 });
  await renderScreen('OvertimeApply');
  expect(row('Start time')).toHaveTextContent(/Loading/);
  await screen.findByText('The form for this date couldn’t be loaded.');
  expect(row('Start time')).not.toHaveTextContent(/Loading/);
  // With no preset there are no times to edit. The press therefore asks again, and the clock,
  // which would show an 'Hour' label, must not open.
  await press(/^End/);
  await screen.findByLabelText(/^Start.*18:00$/);
  expect(screen.queryByLabelText('Hour')).toBeNull();
});

test('the break editor hands back only a complete list', async () => {
  await signIn();
  const saveCallBack = jest.fn();
  // A break across midnight counts as 60 minutes. With the 30 added below, the callback gets a
  // total of 90.
  const listData = [{ startTime: '23:30', endTime: '00:30' }];
  await renderScreen('MealBreakEditor', { listData, mealTimeLimit: 30, saveCallBack });
  await press('Add a meal break');
  await pickClock('Start time', '00:30');
  // The new break has a start but no end yet, so saving is refused and the callback stays
  // untouched.
  await press('Save');
  expect(saveCallBack).not.toHaveBeenCalled();
  await pickClock('End time', '01:00');
  await press('Save');
  expect(saveCallBack.mock.calls).toEqual([[[...listData, { startTime: '00:30', endTime: '01:00' }], 90]]);
});

// Reaching the limit is allowed, as 30 and 6 make exactly 36; 37 is too much. In floating point
// 0.1 + 0.2 comes out slightly above 0.3 and still must not warn. A limit of '0' is a real limit,
// whereas undefined means there is none.
test.each([
  ['30', '6', '36', false],
  ['30', '7', '36', true],
  ['0.1', '0.2', '0.3', false],
  ['2', '0', '0', true],
  ['2', '0', undefined, false],
])('%s hours approved and %s pending against a limit of %s warn: %s', (approved, applying, limit, warns) => {
  render(<OvertimeAmountPanel amount={{ period: 0, approved, applying, limit }} />);
  expect(screen.queryByText(/beyond the safe limit/) !== null).toBe(warns);
});
