/*
 * Renders the help button with a faked chat and a test back end, and changes its permissions
 * through `rerender`, as a new event payload would. The tests read counts and news from the
 * button's text and accessible name, and check that both the visitor and the news are dropped with
 * the permission.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { chat } from '@/host/chat/index.testing';
import { command, signIn, withBackEnd } from '@/testing/backEnd';
import { ASSISTANT, CHAT } from '../services/serviceEntry';
import ServiceEntry from './ServiceEntry';

withBackEnd();

/**
 * An empty list also sets `data` to false, which hides the button. Each call builds a new payload
 * object, and that new identity is what the component reacts to.
 */
const entry = (permissions: string[]) => (
  <ServiceEntry close={() => {}} notice={{ payload: { data: permissions.length > 0, permissions } }} />
);

test('the chat counts its answers until it is opened, and forgets who has left', async () => {
  await signIn();
  chat.unread = 2;
  render(entry([CHAT]));
  await screen.findByText('2');
  act(() => chat.answer());
  fireEvent.press(screen.getByText('3'));
  await screen.findByRole('button', { name: 'Live chat' });
  expect(chat).toMatchObject({ opened: 1, visitor: expect.stringMatching(/./) });
  screen.rerender(entry([]));
  expect(chat.visitor).toBe('');
});

test('what the assistant has written to one person is no news to the next', async () => {
  await command('reset', { scenario: 'help' });
  await signIn();
  render(entry([ASSISTANT]));
  await screen.findByRole('button', { name: 'Zarn assistant, something new' });

  // Losing the permission runs the cleanup that resets the news, before the next person signs in.
  screen.rerender(entry([]));
  await command('reset', {});
  await signIn('manager');
  screen.rerender(entry([ASSISTANT]));
  await screen.findByRole('button', { name: 'Zarn assistant' });
});
