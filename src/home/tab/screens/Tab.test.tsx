import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { emit } from '@/core/events';
import type { Navigation } from '@/core/routes';
import { resetUser } from '@/core/session';
import { checkPermissionOfModule } from '@/core/session/permissions';
import { push } from '@/host/push/index.testing';
import { command, quiet, signIn, withBackEnd } from '@/testing/backEnd';
import Tab from './Tab';

withBackEnd();

const popToTop = jest.fn();
const navigation = { popToTop, addListener: () => () => {} } as Partial<Navigation> as Navigation;
const selected = () => screen.getByRole('tab', { selected: true }).props.accessibilityLabel;

const open = () =>
  render(<Tab navigation={navigation} route={{ key: 'Tab', name: 'Tab', params: undefined }} />);

test('a notice that the person taps shows the messages; the app’s icon tells how much waits', async () => {
  await signIn();
  open();
  await waitFor(() => expect(push.badge).toBe(8), { timeout: 5000 });
  expect(selected()).toBe('Home');

  await act(async () => push.open({ msg: JSON.stringify({ messageType: 1 }) }));
  await waitFor(() => expect(selected()).toBe('Messages, 3 new'));
  expect(popToTop).toHaveBeenCalled();
  await screen.findByText('Your annual leave has been approved.');

  fireEvent.press(screen.getByRole('tab', { name: 'Work, 5 new' }));
  expect(selected()).toBe('Work, 5 new');
  await screen.findByText('Business trip');

  await act(() => command('reset', { scenario: 'empty' }));
  act(() => push.arrive());
  await waitFor(() => expect(push.badge).toBe(0));
});

test('nothing stays on the app’s icon of a person who has left', async () => {
  await signIn();
  open();
  await waitFor(() => expect(push.badge).toBe(8), { timeout: 5000 });
  screen.unmount();
  resetUser();
  expect(push.badge).toBe(0);
});

test('waking asks for the features again, though the work tab was never opened', async () => {
  await signIn('manager');
  open();
  await waitFor(() => expect(checkPermissionOfModule('S010070')).toBe(true), { timeout: 5000 });
  await act(quiet);
  await act(() => command('reset', { scenario: 'revoked' }));
  act(() => emit('ENTER_FOREGROUND', 60));
  await waitFor(() => expect(checkPermissionOfModule('S010070')).toBe(false));
});
