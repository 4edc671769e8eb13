/*
 * Drives the device change screen through one refused request and one accepted one, and checks
 * that only the second leads away from it and calls back.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { command, renderScreen, requests, signIn, withBackEnd } from '@/testing';

withBackEnd();

test('a request that failed can be sent again, and one that was sent leads back to the punch', async () => {
  await signIn();
  const callBack = jest.fn();
  const app = await renderScreen('DeviceChangeView', { oldPhoneModel: 'Pixel 6', callBack });
  screen.getByText('Pixel 6');

  fireEvent.changeText(screen.getByPlaceholderText('Please give your reason'), 'The old one broke');

  const submit = () => screen.getByRole('button', { name: 'Submit' });
  const sent = () => requests('phone/change');
  // The fault is used up after one match, so the later attempt gets through.
  await command('fault', { match: 'phone/change', kind: 'status', status: 500, times: 1 });
  const button = submit();
  fireEvent.press(button);
  // Comes while the first request is still under way and must send nothing: exactly one request is
  // expected below.
  fireEvent.press(button);
  await waitFor(async () => expect(await sent()).toHaveLength(1));
  await waitFor(() => expect(submit()).toBeEnabled());
  expect(app.top().name).toBe('DeviceChangeView');

  fireEvent.press(submit());
  await waitFor(() => expect(callBack).toHaveBeenCalledTimes(1));
  expect(app.routes()).toEqual(['Opener']);
  const asked = await sent();
  // One refused request plus one accepted; the body checked is that of the last.
  expect(asked).toHaveLength(2);
  expect(asked.at(-1)?.body).toMatchObject({ changeType: '1', changeReason: 'The old one broke' });
});
