import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { emit } from '@/core/events';
import type { Navigation } from '@/core/routes';
import { withBackEnd } from '@/testing/backEnd';
import { AppFrame } from '@/ui/layout/AppFrame';
import Launch from './Launch';

withBackEnd();

test('whoever comes back from punching offline can start again, also with a question still open', async () => {
  let comeBack = () => {};
  const navigate = jest.fn();
  const navigation = {
    navigate,
    isFocused: () => true,
    addListener: (_: string, listener: () => void) => {
      comeBack = listener;
      return () => {};
    },
  } as unknown as Navigation;
  render(
    <AppFrame>
      <Launch navigation={navigation} route={{ key: 'launch', name: 'Launch', params: undefined }} />
    </AppFrame>,
  );
  await screen.findByText('Agree');
  await act(async () => emit('SWITCH_OFFLINE_MODULE', 1));
  expect(navigate).toHaveBeenCalledWith('OfflineModel', undefined);
  act(comeBack);
  expect(await screen.findByText('Try again', { includeHiddenElements: true })).toBeTruthy();

  fireEvent.press(screen.getByText('Agree'));
  await act(() => new Promise((later) => setTimeout(later, 1700)));
  expect(screen.getByText('Try again')).toBeTruthy();
});
