import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { AppConfig } from '@/core/config';
import type { Navigation } from '@/core/routes';
import { CompanyHelper } from '@/core/tenant';
import { sendDeviceInfo } from '@/host/keychain';
import { command, withBackEnd } from '@/testing/backEnd';
import { AppFrame } from '@/ui/layout/AppFrame';
import { knownCompanyCode } from '../services/companyCode';
import CompanyCode from './CompanyCode';

withBackEnd();

const reset = jest.fn();
const navigate = jest.fn();
const isFocused = jest.fn(() => true);
const navigation = { reset, navigate, isFocused, setOptions: () => {} } as unknown as Navigation;

const field = () => screen.getByLabelText('Company code');
const submit = () => fireEvent.press(screen.getByRole('button', { name: 'Submit' }));

beforeEach(async () => {
  jest.clearAllMocks();
  render(
    <AppFrame>
      <CompanyCode navigation={navigation} route={{ key: 'code', name: 'CompanyCode', params: undefined }} />
    </AppFrame>,
  );
  await act(async () => {});
});

const config = 'showNewConfigEncrypt';

test.each([
  ['', {}, 'Please enter your company code.'],
  ['SAND-BOX', {}, /only letters, digits and underscores/],
  ['NOWHERE', {}, 'There is no company with the code "nowhere".'],
  ['SANDBOX', { match: config, kind: 'html' }, /Something went wrong on the server/],
  ['SANDBOX', { match: config, kind: 'empty' }, /Something went wrong on the server/],
  ['SANDBOX', { match: config, kind: 'lost' }, /Can't reach the server/],
  ['SANDBOX', { match: config, kind: 'slow', ms: 3000 }, /took too long/],
  ['SANDBOX', { match: 'loginmode', kind: 'refuse', text: 'Not today' }, 'Not today'],
])('"%s" with %j is told, stays in the field, and can be tried again', async (code, fault, text) => {
  if ('kind' in fault) await command('fault', { times: 1, ...fault });
  const { requestTimeout } = AppConfig;
  AppConfig.requestTimeout = 1000;
  fireEvent.changeText(field(), code);
  submit();
  expect(await screen.findByText(text, {}, { timeout: 4000 })).toBeTruthy();
  AppConfig.requestTimeout = requestTimeout;
  expect(field().props.value).toBe(code);
  expect(reset).not.toHaveBeenCalled();

  fireEvent.changeText(field(), ' Sandbox ');
  await screen.findByRole('button', { name: 'Submit' });
  submit();
  await waitFor(() => expect(reset).toHaveBeenCalledWith({ index: 0, routes: [{ name: 'Login' }] }));
});

test('without an address list people can still punch offline', async () => {
  await command('fault', { match: 'cloudDESDate', kind: 'lost' });
  fireEvent.changeText(field(), 'sandbox');
  submit();
  await waitFor(() => expect(navigate).toHaveBeenCalledWith('OfflineModel'));
  expect(field().props.value).toBe('sandbox');
});

test('a company that is loaded behind the page for offline punching leaves it alone', async () => {
  isFocused.mockReturnValue(false);
  fireEvent.changeText(field(), 'sandbox');
  submit();
  await screen.findByRole('button', { name: 'Connecting…' });
  await screen.findByRole('button', { name: 'Submit' });
  expect([reset.mock.calls, navigate.mock.calls]).toEqual([[], []]);
  isFocused.mockReturnValue(true);
});

test("a company's code may begin like the demonstration's, which is not offered again", async () => {
  fireEvent.changeText(field(), 'trial');
  expect(field().props.value).toBe('trial');
  new CompanyHelper().setCompanyCode('trial');
  await sendDeviceInfo('trial', 'employee', '');
  expect(await knownCompanyCode()).toBe('');
});

test.each([
  ['signon', 'MultipleLogin'],
  // Of an older generation.
  ['sandbox2', '"Login"'],
])('the company "%s" has its people sign in at %s', async (code, route) => {
  fireEvent.changeText(field(), code);
  submit();
  await waitFor(() => expect(JSON.stringify([reset.mock.calls, navigate.mock.calls])).toContain(route));
});
