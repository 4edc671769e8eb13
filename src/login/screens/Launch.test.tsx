/*
 * Runs whole starts from the launch page and checks where they lead, what they say, and that the
 * page offers another try when somebody returns to it.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { emit } from '@/core/events';
import { renderScreen, signIn, withBackEnd } from '@/testing';
import { recordGuideSeen } from '../services/consent';

withBackEnd();

test('whoever comes back from punching offline can start again, also with a question still open', async () => {
  const app = await renderScreen('Launch', undefined, { stubs: 'others' });
  await screen.findByText('Agree');
  // The event arrives while the consent dialog is still waiting for its answer.
  await act(async () => emit('SWITCH_OFFLINE_MODULE', 1));
  expect(app.top().name).toBe('OfflineModel');
  await app.goBack();
  expect(await screen.findByText('Try again', { includeHiddenElements: true })).toBeTruthy();

  fireEvent.press(screen.getByText('Agree'));
  // Longer than the 1500 ms after which the page shows that it is waiting. A late answer must not
  // set that timer again, or "Try again" would be gone by now.
  await act(() => new Promise((later) => setTimeout(later, 1700)));
  expect(screen.getByText('Try again')).toBeTruthy();
});

test.each([
  ['twofactor', 'Login', 1],
  ['sandbox', 'Tab', 0],
])(
  'a new start at %s leads to %s, and says why if nobody is signed in by it',
  async (company, page, count) => {
    recordGuideSeen();
    await signIn('employee', company);
    const app = await renderScreen('Launch', undefined, { stubs: 'others' });
    await waitFor(() => expect(app.top().name).toBe(page));
    expect(screen.queryAllByText(/^Your sign-in has expired. Please/)).toHaveLength(count);
  },
);
