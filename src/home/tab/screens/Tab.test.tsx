import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { emit } from '@/core/events';
import { resetUser } from '@/core/session';
import { checkPermissionOfModule } from '@/core/session/permissions';
import { push } from '@/host/push/index.testing';
import { command, quiet, renderScreen, signIn, withBackEnd } from '@/testing';

withBackEnd();
beforeEach(() => command('reset', { scenario: 'calm' }));

const selected = () => screen.getByRole('tab', { selected: true }).props.accessibilityLabel;

const open = () => renderScreen('Tab', undefined, { below: [], stubs: 'others' });

test('a notice that the person taps shows the messages; the app’s icon tells how much waits', async () => {
  await signIn();
  const app = await open();
  await waitFor(() => expect(push.badge).toBe(8));
  expect(selected()).toBe('Home');

  await app.open('Setting');
  await act(async () => push.open({ msg: JSON.stringify({ messageType: 1 }) }));
  await waitFor(() => expect(selected()).toBe('Messages, 3 new'));
  expect(app.routes()).toEqual(['Tab']);
  await screen.findByText('Your annual leave has been approved.');

  fireEvent.press(screen.getByRole('tab', { name: 'Work, 5 new' }));
  expect(selected()).toBe('Work, 5 new');
  await screen.findByText('Business trip');

  await act(() => command('reset', { scenario: 'empty' }));
  act(() => push.arrive());
  await waitFor(() => expect(push.badge).toBe(0));
});

test('a tapped notice doesn’t take the page for a forced update away', async () => {
  await signIn();
  const app = await open();
  await app.open('ForcedUpdate');
  for (const messageType of [1, 14]) {
    await act(async () => push.open({ msg: JSON.stringify({ messageType }) }));
    await act(quiet);
  }
  expect(app.routes()).toEqual(['Tab', 'ForcedUpdate']);
});

test('nothing stays on the app’s icon of a person who has left', async () => {
  await signIn();
  await open();
  await waitFor(() => expect(push.badge).toBe(8));
  screen.unmount();
  resetUser();
  expect(push.badge).toBe(0);
});

test('waking asks for the features again, though the work tab was never opened', async () => {
  await signIn('manager');
  await open();
  await waitFor(() => expect(checkPermissionOfModule('S010070')).toBe(true));
  await act(quiet);
  await act(() => command('reset', { scenario: 'revoked' }));
  act(() => emit('ENTER_FOREGROUND', 60));
  await waitFor(() => expect(checkPermissionOfModule('S010070')).toBe(false));
});

test('an iPhone doesn’t load the home tab’s web page anew at each visit', async () => {
  await signIn('employee', 'pages');
  await open();
  const page = await screen.findByText(/^http.*\/h5\//);
  fireEvent.press(screen.getByRole('tab', { name: /^Work/ }));
  expect(screen.queryByText(/^http.*\/h5\//)).toBeNull();
  // It unmounts whatever isn't displayed.
  for (let view = page.parent; view; view = view.parent)
    expect(StyleSheet.flatten(view.props.style)?.display).not.toBe('none');
});
