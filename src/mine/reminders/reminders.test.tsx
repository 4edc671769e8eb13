/*
 * Tests the reminders through the screen, the service, the background work and signing out, with a
 * simulated phone and back end. Most checks look at `reminding.placed`, the list of reminders the
 * simulated phone holds. Choices are written straight to the store, and it takes a renewal, a
 * press on the screen or a wake-up to turn them into placed reminders.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { emit } from '@/core/events';
import { reminding } from '@/host/reminders/index.testing';
import {
  command,
  forgetRun,
  quiet,
  renderScreen,
  requests,
  setClock,
  settle,
  signIn,
  withBackEnd,
} from '@/testing';
import { startBackground } from '../background';
import { logout } from '../services/logout';
import { renewReminders } from './CommuteReminderService';
import { addTime, readChoices, switchDuty } from './choices';

withBackEnd();
beforeEach(async () => {
  // `reminding` is shared by the tests, so permission and placed reminders are reset before the
  // sign-in that starts each one.
  Object.assign(reminding, { isAllowed: true, placed: [] });
  await signIn();
});

/**
 * Cuts off the index at the end of a name and drops duplicates: `10000_15_0` and `10000_15_1` both
 * become `10000_15`. The checks then don't depend on how many days the schedule covers.
 */
const placed = () => [...new Set(reminding.placed.map(({ name }) => name.replace(/_\d+$/, '')))].sort();
const offline = () => command('fault', { match: 'dutyReminder', kind: 'status', status: 500, times: 9 });

/**
 * Stores the times without renewing anything, so a test has to bring about the renewal itself.
 */
function choose(...minutes: number[]) {
  switchDuty('on', true);
  for (const one of minutes) addTime('on', one);
}

async function press(role: string, name: string) {
  // A swipe brings up a second button for the same.
  fireEvent.press(screen.getAllByRole(role, { name })[0]!);
  await settle();
}

// Three times are the most allowed, so the row for adding one is missing until 5 is deleted.
// "After work" has no times yet, so switching it on adds no name that begins with 20000. Both
// presses renew the reminders, but the schedule is requested once.
test('a deleted time takes only its own reminders along, and does not come back', async () => {
  choose(5, 15, 50);
  await renderScreen('TipSettingUi');
  expect(screen.queryByText('Add a time before work')).toBeNull();
  await press('button', 'Delete, 5 min before work');
  await press('switch', 'After work');
  expect(placed()).toEqual(['10000_15', '10000_50']);
  expect(screen.getByText('Add a time before work')).toBeTruthy();
  expect(await requests('dutyReminder')).toHaveLength(1);
});

// The first renewal gets the schedule; after the new start the request for it fails. Deleting 5
// must still remove its reminder and keep the one for 15.
test('after a start without the schedule the known reminders stay, and the person is told', async () => {
  choose(5, 15);
  await renewReminders();
  forgetRun();
  await offline();
  await signIn();
  await renderScreen('TipSettingUi');
  await press('button', 'Delete, 5 min before work');
  expect(await screen.findByText(/your schedule could not be loaded/)).toBeTruthy();
  expect(placed()).toEqual(['10000_15']);
});

test('a refused permission is explained and leaves the switch off', async () => {
  reminding.isAllowed = false;
  await renderScreen('TipSettingUi');
  await press('switch', 'Before work');
  expect(screen.getByText('The app may not remind you')).toBeTruthy();
  expect(readChoices().on.isOn).toBe(false);
});

test('a phone that wakes renews the reminders; signing out removes them, and the next person has choices of their own', async () => {
  choose(10);
  const stop = startBackground();
  await quiet();
  expect(placed()).toEqual(['10000_10']);
  // Empties the simulated phone, so the next check can pass only if coming to the foreground
  // places the reminders again.
  reminding.placed = [];
  emit('ENTER_FOREGROUND');
  await quiet();
  expect(placed()).toEqual(['10000_10']);
  await logout();
  await quiet();
  stop();
  expect(placed()).toEqual([]);
  await signIn('manager');
  expect(readChoices().on).toEqual({ isOn: false, minutes: [] });
});

test('a schedule that arrives after signing out places nothing', async () => {
  choose(10);
  await command('fault', { match: 'dutyReminder', kind: 'late', ms: 400 });
  // Not awaited yet, so that signing out happens while the schedule is still on its way.
  const renewed = renewReminders();
  await logout();
  await renewed;
  expect(placed()).toEqual([]);
});

describe('a night shift from yesterday at 22:00 to today at 6:00', () => {
  afterEach(() => jest.useRealTimers());

  // The expected texts give the day counted from today, then the time. Fifteen minutes before
  // 22:00 is 21:45, and fifteen after 06:00 is 06:15. Opened at 06:20, the app leaves out `0
  // 06:15`, which has just passed.
  test.each<[string, string[]]>([
    ['00:30', ['0 06:15', '1 21:45', '2 06:15', '2 21:45', '3 06:15', '4 21:45', '5 06:15']],
    ['06:20', ['1 21:45', '2 06:15', '2 21:45', '3 06:15', '4 21:45', '5 06:15']],
  ])('opened at %s, the app reminds of what is still to come, once', async (time, expected) => {
    const today = dayjs().startOf('day');
    // A date and time without an offset is read as local time, which matches the local `today`.
    // The clock is set before signing in, so sign-in and renewal both see the same moment.
    setClock(new Date(`${today.format('YYYY-MM-DD')}T${time}`));
    await signIn('employee', 'discreet');
    choose(15);
    switchDuty('off', true);
    addTime('off', 15);
    await renewReminders();
    expect(
      reminding.placed.map(
        ({ at }) => `${dayjs(at).startOf('day').diff(today, 'day')} ${dayjs(at).format('HH:mm')}`,
      ),
    ).toEqual(expected);
  });
});
