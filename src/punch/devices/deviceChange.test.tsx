import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { Navigation } from '@/core/routes';
import { command, requests, signIn, withBackEnd } from '@/testing/backEnd';
import DeviceChangeView from './screens/DeviceChangeView';

withBackEnd();

test('a request that failed can be sent again, and one that was sent leads back to the punch', async () => {
  await signIn();
  const goBack = jest.fn();
  const callBack = jest.fn();
  const navigation = { goBack } as unknown as Navigation;
  const params = { oldPhoneModel: 'Pixel 6', callBack };
  render(<DeviceChangeView navigation={navigation} route={{ key: '1', name: 'DeviceChangeView', params }} />);
  screen.getByText('Pixel 6');

  const submit = () => screen.getByRole('button', { name: 'Submit' });
  const sent = () => requests('phone/change');
  await command('fault', { match: 'phone/change', kind: 'status', status: 500, times: 1 });
  fireEvent.press(submit());
  fireEvent.press(submit());
  await waitFor(async () => expect(await sent()).toHaveLength(1));
  await waitFor(() => expect(submit()).toBeEnabled());
  expect(goBack).not.toHaveBeenCalled();

  fireEvent.press(submit());
  await waitFor(() => expect(callBack).toHaveBeenCalledTimes(1));
  expect(goBack).toHaveBeenCalledTimes(1);
  expect(await sent()).toHaveLength(2);
});
