/*
 * Plays through single situations on the leave screens and checks both what the person sees and
 * what was sent. The helpers find controls by their accessible names, as a screen reader would.
 * Lost, late or failing answers are arranged with the `fault` command or by holding the network,
 * and have to be set up before the step they are to hit. That a form has closed shows in the
 * routes, where only Opener is left.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { withoutAttachment } from '@/core/log';
import { network } from '@/host/http/index.testing';
import { dataOf, images, photo } from '@/host/images/index.testing';
import { command, renderScreen, requests, settle, signIn, stopClock, withBackEnd } from '@/testing';
import { addDays, dateText } from '../../../../sandbox/data/times';

withBackEnd();

stopClock();
const today = dateText(new Date());
const SUCCESS = 'Your leave request has been handed in.';

const button = (name: string | RegExp) => screen.findByRole('button', { name });
const press = async (name: string | RegExp) => void fireEvent.press(await button(name));
/**
 * The comma and the end of the pattern pin the whole amount, so '1' does not match a label that
 * ends in ', 21'.
 */
const duration = (amount: string) => screen.findByLabelText(new RegExp(`^Duration .*, ${amount}$`));
const submitted = async () => (await requests('SubmitEmployeeLeave')).map(({ body }) => body);
const formCount = async (company = 'sandbox') => (await command<unknown[]>('forms', { company })).length;

async function choose(title: string, option: string) {
  await press(new RegExp(`^${title}`));
  const choice = await screen.findByRole('radio', { name: option });
  await act(async () => void fireEvent.press(choice));
}

async function submit() {
  // Submit is disabled while a duration is outstanding, so a press without this wait could go
  // nowhere.
  await settle();
  await press('Submit');
  await settle();
}

async function attach(...names: string[]) {
  // Has to be set before the album is opened, since these are the photos it will return.
  images.next = names.map((name) => photo(name));
  await press('Add attachment');
  await press('Choose from album');
  await settle();
}

test('submit waits for the answer to the latest edit, and an earlier one is dropped', async () => {
  await signIn();
  const refreshListCallback = jest.fn();
  const app = await renderScreen('LeaveApplyCloud', { refreshListCallback });
  await duration('1');
  await settle();
  const held: (() => void)[] = [];
  // Set only after the first duration has arrived, so `held[0]` answers the change of mode and
  // `held[1]` the change of type.
  network.hold = () => new Promise((release) => held.push(release));
  await choose('Part of the day', 'First half of the day');
  await settle();
  await choose('Leave type', 'Personal leave');
  await settle();
  network.hold = undefined;

  await act(async () => held[0]!());
  // The answer that came belongs to the half day, which the change of type has overtaken, so the
  // form must go on waiting.
  expect(await button('Submit')).toBeDisabled();
  await act(async () => held[1]!());
  await duration('8');
  await submit();
  // Mode 0 shows that the half day chosen earlier did not survive the change of type.
  expect(await submitted()).toMatchObject([{ LeaveId: 'PERSONAL', LeaveMode: 0, TotalHour: 8 }]);
  expect(screen.getByText(SUCCESS)).toBeTruthy();
  expect(refreshListCallback).toHaveBeenCalledTimes(1);
  expect(app.routes()).toEqual(['Opener']);
});

test('after a lost answer everything stays, and the same form again is filed once', async () => {
  await signIn();
  const before = await formCount();
  const app = await renderScreen('LeaveApply');
  fireEvent.changeText(await screen.findByLabelText('Details'), 'Moving house');
  await command('fault', { match: 'SubmitEmployeeLeave', kind: 'lost', times: 1 });
  await submit();
  expect(screen.getByText(/look in My forms/)).toBeTruthy();
  expect(screen.getByDisplayValue('Moving house')).toBeTruthy();
  await submit();
  expect(screen.getByText(SUCCESS)).toBeTruthy();
  // Two submissions add one form: the one with the lost answer and its repetition count as the
  // same leave.
  expect([await formCount(), app.routes()]).toEqual([before + 1, ['Opener']]);
});

test('a warning without data closes the form and is shown', async () => {
  await signIn();
  const app = await renderScreen('LeaveApplyCloud');
  await duration('1');
  fireEvent.press(screen.getByRole('switch', { name: 'Repeats' }));
  fireEvent.changeText(screen.getByLabelText('Repetitions'), '5');
  await submit();
  // The warning comes with a form that has been taken, which is why the screen closes although the
  // message is no plain success.
  expect(screen.getByText(/also needs the director/)).toBeTruthy();
  expect(app.routes()).toEqual(['Opener']);
});

test('reasons that failed are named, and can be loaded again', async () => {
  await signIn();
  await command('fault', { match: 'LeaveReasonList', kind: 'status', times: 1 });
  await renderScreen('LeaveApplyCloud');
  await screen.findByText('The reasons for leave couldn’t be loaded.');
  await submit();
  expect(screen.getByText('Please choose a reason.')).toBeTruthy();
  await press('Try again');
  // No reason is picked by hand here, so loading the list again must also have filled one in.
  await submit();
  expect(screen.getByText(SUCCESS)).toBeTruthy();
});

test('without types the screen says so', async () => {
  await command('reset', { scenario: 'empty' });
  await signIn();
  await renderScreen('LeaveApplyCloud');
  expect(await screen.findByText('No leave to apply for')).toBeTruthy();
});

test('a type for one photo keeps the first, and a failed upload keeps the form', async () => {
  await signIn();
  await renderScreen('LeaveApply');
  await attach('a', 'b');
  await choose('Leave type', 'Marriage leave');
  await command('fault', { match: 'SaveAttachment', kind: 'status', times: 1 });
  await submit();
  // The form waits for its photos: with the upload failed, no leave request may have gone out.
  expect(await submitted()).toEqual([]);
  await submit();
  const uploads = network.sent.filter((one) => one.includes('Other/SaveAttachment'));
  // The two entries are the failed upload and its repetition. Both carry photo 'a'; had 'b' been
  // kept, they would read false.
  expect(uploads.map((one) => one.includes(dataOf('a')))).toEqual([true, true]);
  expect(await submitted()).toMatchObject([{ AttachmentList: [expect.stringMatching(/\.jpg$/)] }]);
});

test.each([
  ['LeaveApplyTarvo', 'tarvo'],
  ['LeaveApply', 'flexible'],
] as const)('photos that travel with the form stay out of the log (%s at %s)', async (route, company) => {
  await signIn('employee', company);
  await renderScreen(route);
  await attach('note');
  await submit();
  const [sent] = await requests('SubmitEmployeeLeave');
  // Shows first that the photo really is in the body, without which its absence from the log would
  // prove nothing.
  expect(sent?.body).toMatchObject({ AttachmentList: [dataOf('note')] });
  expect(JSON.stringify(withoutAttachment(sent!.url, sent!))).not.toContain(dataOf('note'));
});

test('Vornel’s refused type changes nothing', async () => {
  await signIn('employee', 'vornel');
  await renderScreen('LeaveApplyVornel');
  await choose('Leave type', 'Personal leave');
  await duration('8');
  await choose('Part of the day', 'Custom time');
  await choose('Duration', '2');
  // This change is refused, so the request below must still carry the earlier type together with
  // its end at 11:00 and its 2 hours.
  await choose('Leave type', 'Annual leave');
  await screen.findByText(/can’t be taken as a custom time/);
  await submit();
  expect(await submitted()).toMatchObject([{ LeaveId: 'PERSONAL', EndTime: '11:00', TotalHour: 2 }]);
});

test.each([
  ['LeaveApplyVornel', 'vornel', { StartTime: '13:00', EndTime: '15:00' }],
  ['LeaveApplyTarvo', 'tarvo', { StartTime: '13:00' }],
] as const)(
  'on %s, hours picked before the day’s times have come are those of its shift',
  async (route, company, times) => {
    await signIn('employee', company);
    // The answer takes five seconds, so the mode and the hours are picked before the times of the
    // day are known. Two hours from 13:00 must then end at 15:00 on the route that sends an end.
    await command('fault', { match: 'GetEmployeeLeaveTime', kind: 'late', ms: 5000, times: 1 });
    await renderScreen(route, { ExceptionDate: addDays(today, 3) });
    await choose('Part of the day', 'Late start');
    await choose('Duration', '2');
    await submit();
    // Where a caution holds back the first press, the form has to be submitted a second time.
    if (screen.queryByText('Got it')) {
      await press('Got it');
      await submit();
    }
    expect(await submitted()).toMatchObject([{ ...times, TotalHour: 2 }]);
  },
);

test('Vornel’s caution stops the first press only', async () => {
  await signIn('employee', 'vornel');
  await renderScreen('LeaveApplyVornel', { ExceptionDate: addDays(today, 3) });
  await submit();
  await press('Got it');
  // The caution came instead of the request. Type and start date are unchanged at the next press,
  // so that one goes through.
  expect(await submitted()).toEqual([]);
  await submit();
  expect(await submitted()).toMatchObject([{ TotalHour: 7.5 }]);
});

test('the back key closes the balances, not the form', async () => {
  await signIn();
  const app = await renderScreen('LeaveApply');
  await duration('1');
  await press('Leave balance');
  await screen.findByText('Balance: 7.5 days · In approval: 2 days');
  await app.pressBack();
  await settle();
  // The balance text is gone while the form is still the top route, so the key was used up by the
  // overlay.
  expect([screen.queryByText(/^Balance/), app.top().name]).toEqual([null, 'LeaveApply']);
});
