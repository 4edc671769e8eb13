import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { Navigation } from '@/core/routes';
import { command, requests, signIn, withBackEnd } from '@/testing/backEnd';
import { AppFrame } from '@/ui/layout/AppFrame';
import QRLoginScanScreen from './QRLoginScanScreen';

withBackEnd();

test('a code that stays in front of the camera is not asked for again and again', async () => {
  await signIn();
  await command('fault', { match: 'CheckQRLogin', kind: 'refuse', text: 'Not now' });
  let focus = () => {};
  const addListener = (_: string, listener: () => void) => {
    focus = listener;
    return () => {};
  };
  const navigation = { addListener, isFocused: () => true } as unknown as Navigation;
  render(
    <AppFrame>
      <QRLoginScanScreen navigation={navigation} route={{ key: 'a', name: 'QRLogin', params: undefined }} />
    </AppFrame>,
  );
  await act(async () => focus());
  const see = () => fireEvent.changeText(screen.getByLabelText('camera'), 'https://web.test/login?UID=abc');
  see();
  expect(await screen.findByText('Not now')).toBeTruthy();
  see();
  await act(() => new Promise((later) => setTimeout(later, 300)));
  expect(await requests('CheckQRLogin')).toHaveLength(1);
});
