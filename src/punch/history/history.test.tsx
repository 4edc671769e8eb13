/*
 * Tests the punch history on screen and the services beneath it, with a back end made for tests.
 * Punches are put into the phone's store by `punch`, then sent through PunchService or marked as
 * refused through noteUploads, and `times` reads back which of them the screen shows. The screens
 * are unmounted at the end of the tests that render them.
 */
import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { DATE } from '@/core/dates';
import { session } from '@/core/session';
import { getTimeZone, setTimeZone } from '@/host/locale/index.testing';
import { getPhonePunches, PunchService, phoneDate } from '@/punch/core';
import { command, renderScreen, signIn, stopClock, withBackEnd } from '@/testing';
import { buildGPSOfflineData } from '../core/records/offlineData';
import { noteUploads, recordPunch } from '../core/records/recorder';
import { usePhonePunches } from '../online/services/useTodayPunches';
import { monthRange } from './services/month';

withBackEnd();

stopClock();
/**
 * Read once, after the clock was stopped, and shared by the tests as the day of their punches.
 */
const today = dayjs().format(DATE);

/** A punch that this phone keeps until the back end takes it. */
function punch(date: string, time: string, address = 'Gate 3') {
  // The digits of date and time, filled up with zeros: 2026-05-31 and 08:59:10 give 20260531085910
  // and 18 zeros. Two punches of the same second would share their id.
  const id = `${date}${time}`.replace(/\D/g, '').padEnd(32, '0');
  recordPunch({
    type: 'APP_GPS',
    user_id: session.loginResponseData!.UserID,
    cardtype: 'APP_GPS',
    address,
    devicename: '',
    at: { date, time },
    offlineData: buildGPSOfflineData(id, { Latitude: '31.28', Longitude: '120.54', Address: address }),
  }).wait();
}

/**
 * Keeps the order of the screen, so that comparisons also notice a punch that is doubled or out of
 * place.
 */
const times = () => screen.queryAllByText(/^Punch time: /).map(({ props }) => props.children);

test('each punch stands there once: while it waits, while the back end fails, and after its upload', async () => {
  await signIn();
  punch(today, '08:59:10');
  await PunchService.submitOffline();
  punch(today, '12:01:20');
  const both = ['Punch time: 08:59:10', 'Punch time: 12:01:20'];
  // The first punch is with the back end by now, the second only on the phone. With this fault the
  // screen has nothing but the phone's punches to show.
  await command('fault', { match: 'queryCardData', kind: 'status', status: 500 });

  await renderScreen('ClockRecord');
  expect(times()).toEqual(both);
  await screen.findByText(/^We can’t reach the server/);
  expect(screen.getAllByText('Waiting to be sent')).toHaveLength(1);
  expect(times()).toEqual(both);

  await act(() => command('fault', { match: 'queryCardData', times: 0 }));
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  await screen.findByText('App, by position');
  expect(screen.queryByText(/^We can’t reach the server/)).toBeNull();
  expect(times()).toEqual(both);

  // Not awaited: the open screen has to notice by itself that the upload is done.
  void PunchService.submitOffline();
  await waitFor(() => expect(screen.getAllByText('App, by position')).toHaveLength(2));
  expect(screen.queryByText('Waiting to be sent')).toBeNull();
  expect(times()).toEqual(both);

  punch(today, '18:00:30');
  noteUploads(new Map([[getPhonePunches(today).at(-1)!, 'The month is closed']]));
  await screen.findByText('Refused');
  screen.unmount();
});

test('the week shows what this phone has kept of each day, and nothing of who was signed in before', async () => {
  // Six days back is the first cell of the week strip, the farthest day that can be chosen.
  const first = dayjs().subtract(6, 'day').format(DATE);
  await signIn('manager');
  punch(first, '06:15:00');
  await signIn();
  punch(first, '07:30:00', '');
  noteUploads(new Map([[getPhonePunches(first)[0]!, 'The month is closed']]));
  await renderScreen('HistoryRecordUi');
  screen.getByText('No punches on this day');
  fireEvent.press(screen.getByRole('button', { name: first }));
  expect(times()).toEqual(['Punch time: 07:30:00']);
  screen.getByText('No address');
  screen.getByText('The month is closed');
  screen.unmount();
});

test('after a journey, today’s punches are those of the day where the phone is', async () => {
  await signIn();
  const home = getTimeZone();
  // At any time, it is another day in one of them.
  for (const zone of ['Pacific/Kiritimati', 'Etc/GMT+12']) {
    // These zones are 14 hours ahead of UTC and 12 behind it. Being 26 hours apart they never
    // share a date, so at least one differs from `today`.
    setTimeZone(zone);
    if (phoneDate() !== today) break;
  }
  punch(phoneDate(), '07:30:00');
  expect(renderHook(usePhonePunches).result.current.count).toBe(1);
  await renderScreen('HistoryRecordUi');
  expect(times()).toEqual(['Punch time: 07:30:00']);
  screen.getByRole('button', { name: phoneDate() });
  screen.unmount();
  setTimeZone(home);
});

// The pairs are months back and months ahead, and a negative number means 50, as does a missing
// setting. From May 2026, [3, 0] gives February to May, and [-1, 1] gives March 2022 to June 2026.
test.each([
  [undefined, '2022-03', '2030-07'],
  [[3, 0], '2026-02', '2026-05'],
  [[-1, 1], '2022-03', '2026-06'],
] as const)('the calendar keeps to the tenant’s months: %p', (recordCalendarInfo, first, last) => {
  session.companyResponseData = {
    verNine: recordCalendarInfo && { recordCalendarInfo: [...recordCalendarInfo] },
  };
  // The 31st tests the end of a month: one month on, dayjs stops at 30 June and doesn't run into
  // July.
  expect(monthRange('2026-05-31')).toEqual({ first, last });
});
