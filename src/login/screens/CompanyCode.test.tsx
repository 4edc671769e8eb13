/*
 * Drives the company code page through its own field and button against the test back end, and
 * checks the message shown, the text left in the field and the routes the app ends on. Before each
 * test the page is rendered anew with nothing below it, and the tests share it through `app`. A
 * fault has to be set before the press, because the press is what sends the request it is meant to
 * hit.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AppConfig } from '@/core/config';
import { CompanyHelper } from '@/core/tenant';
import { sendDeviceInfo } from '@/host/keychain';
import { command, type RenderedApp, renderScreen, settle, withBackEnd } from '@/testing';
import { knownCompanyCode } from '../services/companyCode';

withBackEnd();

let app: RenderedApp;

const field = () => screen.getByLabelText('Company code');
const submit = () => fireEvent.press(screen.getByRole('button', { name: 'Submit' }));

beforeEach(async () => {
  app = await renderScreen('CompanyCode', undefined, { below: [], stubs: 'others' });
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
  // The fault strikes once, so the second try further down gets a real answer. Rows without a
  // `kind` need none, or get their message without one.
  if ('kind' in fault) await command('fault', { times: 1, ...fault });
  const { requestTimeout } = AppConfig;
  // The slow row answers after 3000 ms, so a limit of 1000 ms runs out first. The usual limit is
  // put back before the second try.
  if ('ms' in fault) AppConfig.requestTimeout = 1000;
  fireEvent.changeText(field(), code);
  submit();
  expect(await screen.findByText(text)).toBeTruthy();
  AppConfig.requestTimeout = requestTimeout;
  expect(field().props.value).toBe(code);
  expect(app.routes()).toEqual(['CompanyCode']);

  // Blanks at both ends, a six-per-em space in the middle and mixed case must still lead to the
  // sandbox company.
  fireEvent.changeText(field(), ' Sand\u2006box ');
  // The button has another title while a request runs, so finding "Submit" again means the first
  // try is over. A press before that would be ignored.
  await screen.findByRole('button', { name: 'Submit' });
  submit();
  await waitFor(() => expect(app.routes()).toEqual(['Login']));
});

test('without an address list people can still punch offline', async () => {
  await command('fault', { match: 'cloudDESDate', kind: 'lost' });
  fireEvent.changeText(field(), 'sandbox');
  submit();
  await waitFor(() => expect(app.routes()).toEqual(['CompanyCode', 'OfflineModel']));
  await app.goBack();
  expect(field().props.value).toBe('sandbox');
});

test('a company that is loaded behind the page for offline punching leaves it alone', async () => {
  fireEvent.changeText(field(), 'sandbox');
  submit();
  // The offline page opens while the company is still being fetched, and `settle` lets that
  // finish. The company is then stored, but the routes stay as they are.
  await app.open('OfflineModel');
  await settle();
  expect(new CompanyHelper().getCompanyCode()).toBe('sandbox');
  expect(app.routes()).toEqual(['CompanyCode', 'OfflineModel']);
});

test("a company's code may begin like the demonstration's, which is not offered again", async () => {
  fireEvent.changeText(field(), 'trial');
  expect(field().props.value).toBe('trial');
  new CompanyHelper().setCompanyCode('trial');
  await sendDeviceInfo('trial', 'employee', '');
  // Even with this code stored and sent, the answer is an empty string, so the page would start
  // with an empty field.
  expect(await knownCompanyCode()).toBe('');
});

test.each([
  ['signon', 'MultipleLogin'],
  // Of an older generation.
  ['sandbox2', 'Login'],
])('the company "%s" has its people sign in at %s', async (code, route) => {
  fireEvent.changeText(field(), code);
  submit();
  await waitFor(() => expect(app.top().name).toBe(route));
});
