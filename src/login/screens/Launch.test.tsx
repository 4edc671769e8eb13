import { act, fireEvent, screen } from '@testing-library/react-native';
import { emit } from '@/core/events';
import { renderScreen, withBackEnd } from '@/testing';

withBackEnd();

test('whoever comes back from punching offline can start again, also with a question still open', async () => {
  const app = await renderScreen('Launch', undefined, { stubs: 'others' });
  await screen.findByText('Agree');
  await act(async () => emit('SWITCH_OFFLINE_MODULE', 1));
  expect(app.top().name).toBe('OfflineModel');
  await app.goBack();
  expect(await screen.findByText('Try again', { includeHiddenElements: true })).toBeTruthy();

  fireEvent.press(screen.getByText('Agree'));
  await act(() => new Promise((later) => setTimeout(later, 1700)));
  expect(screen.getByText('Try again')).toBeTruthy();
});
