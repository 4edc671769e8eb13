import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { dispatch } from '@/core/store';
import { phone } from '@/host/location/index.testing';
import { PunchTimerService } from '@/punch/core';
import { renderScreen, signIn, withBackEnd } from '@/testing';
import { MobileCheckInActions } from './services/checkIn';

withBackEnd();

test('the older punch page tells when the person has clocked in and out', async () => {
  phone.place(120.5468, 31.2815, 'Riverside Road');
  await signIn();
  await renderScreen('LocationClock');
  const button = await waitFor(() => {
    const found = screen.getByRole('button', { name: 'Punch' });
    expect(found).toBeEnabled();
    return found;
  });
  expect(screen.getAllByText('–')).toHaveLength(2);
  await act(async () => fireEvent.press(button));
  await waitFor(() => expect(screen.getAllByText('–')).toHaveLength(1));

  PunchTimerService.setScheduleData({ startTime1: '12:00', endTime1: '13:00' });
  const info = { ClockInTime: '08:58:10', ClockInTime1: '12:03:20', ClockOutTime1: '12:59:30' };
  act(() => dispatch(MobileCheckInActions.changeUserClockInfo(info)));
  const shown = screen.getAllByText(/^(In|Out|–|\d\d:\d\d)$/).map(({ props }) => props.children);
  expect(shown.slice(-8)).toEqual(['In', '08:58', 'Out', '12:03', 'In', '12:59', 'Out', '–']);
});
