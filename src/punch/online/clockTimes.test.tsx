/*
 * Checks the clock times on two punch screens by their text: a dash for a time that is known to be
 * missing, an ellipsis while nothing is known. The first test punches and then dispatches clock
 * info straight into the store; the second lets one request fail and then reports a connection.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { dispatch } from '@/core/store';
import { phone as network } from '@/host/app/index.testing';
import { phone } from '@/host/location/index.testing';
import { PunchTimerService } from '@/punch/core';
import { command, renderScreen, signIn, withBackEnd } from '@/testing';
import { MobileCheckInActions } from './services/checkIn';

withBackEnd();

/** The scanner lies over the page. */
const hidden = { includeHiddenElements: true };

test('the older punch page tells when the person has clocked in and out', async () => {
  phone.place(120.5468, 31.2815, 'Riverside Road');
  await signIn();
  await renderScreen('LocationClock');
  const button = await waitFor(() => {
    const found = screen.getByRole('button', { name: 'Punch' });
    expect(found).toBeEnabled();
    return found;
  });
  await waitFor(() => expect(screen.getAllByText('–')).toHaveLength(2));
  await act(async () => fireEvent.press(button));
  await waitFor(() => expect(screen.getAllByText('–')).toHaveLength(1));

  // The times fill the shift in order, and the last dash is there because info has no
  // ClockOutTime. Seconds are cut off, not rounded: 12:59:30 shows as 12:59.
  PunchTimerService.setScheduleData({ startTime1: '12:00', endTime1: '13:00' });
  const info = { ClockInTime: '08:58:10', ClockInTime1: '12:03:20', ClockOutTime1: '12:59:30' };
  act(() => dispatch(MobileCheckInActions.changeUserClockInfo(info)));
  const shown = screen.getAllByText(/^(In|Out|–|\d\d:\d\d)$/).map(({ props }) => props.children);
  // Only the last eight matches count, four labels each with its time, so matching text further up
  // doesn't matter.
  expect(shown.slice(-8)).toEqual(['In', '08:58', 'Out', '12:03', 'In', '12:59', 'Out', '–']);
});

test('so does the page for punches by code, and it doesn’t say “none” before it knows', async () => {
  phone.place(120.5468, 31.2815, 'Riverside Road');
  await signIn('employee', 'codes');
  // Fails once only, so that a later request can succeed.
  await command('fault', { match: 'GetAttendanceInfo', kind: 'status', status: 500, times: 1 });
  await renderScreen('ScanQrCheckIn', undefined, { stubs: 'others' });
  await waitFor(() => expect(screen.getAllByText('…', hidden)).toHaveLength(2));
  // Gives the failed answer time to arrive; a dash that it wrongly caused would show by now.
  await act(() => new Promise((done) => setTimeout(done, 500)));
  expect(screen.queryAllByText('–', hidden)).toEqual([]);
  await act(async () => network.connect(true));
  await waitFor(() => expect(screen.getAllByText('–', hidden)).toHaveLength(2));
});
