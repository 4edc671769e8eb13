/*
 * Checks the page screens from the outside: which address they open, what they tell the page and
 * how they react to its messages. The test page records each call made to it in `page.calls`, and
 * the helpers below play the page's side through the props that the screen gave it. Most tests
 * sign in and wait for quiet first, because addresses and records are built from the session.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppConfig } from '@/core/config';
import { decrypt } from '@/core/crypto';
import { on } from '@/core/events';
import { session } from '@/core/session';
import { command, quiet, renderScreen, signIn, withBackEnd } from '@/testing';
import { coachAddress } from '../services/outsidePages';
import { performanceAddress } from '../services/performancePages';
import { tokenPageAddress } from '../services/tokenPages';
import { page } from '../WebPage.testing';

withBackEnd();
// The test page is shared by all the tests, and several of them compare the whole list of calls,
// so leftovers would make them fail.
beforeEach(() => {
  page.calls = [];
});

/**
 * Reads the session at each call, so it has to follow the sign-in. It returns the session's own
 * object: assigning to a field changes what the screens will see.
 */
const employee = () => session.loginResponseData!.userInfo!;
const say = (message: string) => act(async () => page.props!.onMessage!(message));
/**
 * Plays the end of loading, the moment at which a screen makes its start-up call.
 */
const load = () => act(async () => page.props!.onLoadEnd!());
const pressBack = () => fireEvent.press(screen.getByRole('button', { name: 'Back' }));

test.each([
  ['Dimission', '?token=a%26b%23c&companyCode=sandbox&language=EN-US&v=1#/request-quit'],
  [
    'EntryH5',
    '?token=a%26b%23c&companyCode=sandbox&language=EN-US&loadFrom=mobile&v=1#/request-application-for-entry',
  ],
  [
    'UpdateShift',
    '?loginToken=a%26b%23c&companyCode=sandbox&language=EN-US&v=1&loadFrom=mobile#/request-change',
  ],
] as const)('a plain token adds no items to the address of %s', async (route, end) => {
  await command('reset', { scenario: 'plaintoken' });
  await signIn();
  await quiet();
  // The name has characters that mean something in an address. Unescaped, `&` would start a new
  // item and `#` would cut off the rest; escaped, the token reads `a%26b%23c`.
  employee().LoginName = 'a&b#c';
  // The 13 digits of `v` differ from run to run, so they are replaced before the comparison.
  expect((await tokenPageAddress(route)).replace(/v=\d{13}/, 'v=1')).toBe(AppConfig.contractH5Url + end);
});

test.each([
  ['default', 'LoginName'],
  ['aestoken', 'EmpID'],
] as const)(
  'the token is enciphered where the company wants it (%s), and holds the %s',
  async (scenario, name) => {
    await command('reset', { scenario });
    await signIn();
    await quiet();
    // Reading the token through `searchParams` undoes the escaping, which leaves the text that
    // `decrypt` needs.
    const token = new URL(await tokenPageAddress('PersonnelFormH5')).searchParams.get('token')!;
    expect(await decrypt(token)).toBe(employee()[name]);
  },
);

test('a shift change ends on the page’s word of success, once, and on nothing else', async () => {
  await signIn();
  await quiet();
  const refreshed = jest.fn();
  const stop = on('REFRESH_CORNER_EVENT', refreshed);
  const app = await renderScreen('UpdateShift');
  await screen.findByText(/request-change$/);
  await load();
  expect(page.calls).toEqual([
    ['appLoginInfo', expect.objectContaining({ EmpName: 'Joy Lin', SessionId: expect.any(String) })],
  ]);

  // None of these may close the screen: two are no records, one says that the change failed, and
  // `closeWebview` counts only on `EntryH5` and `Dimission`.
  for (const message of ['oops', 'null', '{"result":false}', '{"data":"closeWebview"}']) await say(message);
  expect(app.top().name).toBe('UpdateShift');
  await say('{"result":true}');
  // The repeated message meets the `isLeaving` guard, so the refresh event is still sent only
  // once.
  await say('{"result":true}');
  expect(app.routes()).toEqual(['Opener']);
  expect(refreshed).toHaveBeenCalledTimes(1);
  screen.getByText('Your shift change was handed in.');
  stop();
});

test.each(['UpdateShift', 'IntegralViewH5'] as const)(
  '%s gets the login without the token that signs in by itself',
  async (route) => {
    await signIn();
    await quiet();
    // Set by hand so that a leak would show: both the field's name and its value contain
    // `refresh`, which the pattern below looks for.
    session.loginResponseData!.refreshToken = 'a refresh token';
    await renderScreen(route, undefined);
    await screen.findByText(/^http/);
    await load();
    const [name, record] = page.calls[0]!;
    expect([name, record]).toEqual(['appLoginInfo', expect.objectContaining({ EmpName: 'Joy Lin' })]);
    expect(JSON.stringify(record)).not.toMatch(/loginPwd|refresh|ModuleListMap"|userInfo/);
  },
);

test('a refused login at the learning platform can be tried again; back leaves a sub-page first', async () => {
  await signIn();
  await quiet();
  // The refusal holds for one request only, so the press on `Try again` gets through and brings
  // the address with its ticket.
  await command('fault', { match: 'magicCollege', kind: 'refuse', text: 'Closed today', times: 1 });
  const app = await renderScreen('GeneralWebview');
  await screen.findByText('Closed today');
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  await screen.findByText(/\/learning\/\?ticket=/);

  // Reports that the page has a history. The first press of back then becomes a `goBack` call on
  // the page and the screen stays; the second closes the screen.
  act(() => page.props!.onHistory!(true));
  pressBack();
  expect([page.calls, app.top().name]).toEqual([[['goBack']], 'GeneralWebview']);
  pressBack();
  expect(app.routes()).toEqual(['Opener']);
});

test('performance pages get the session by a call, never in their address', async () => {
  await signIn();
  await quiet();
  // The space and the `&` have to arrive escaped, as `Li%20%26%20Wu`, or the name would break up
  // the query.
  employee().EmpName = 'Li & Wu';
  await renderScreen('PDPWebView', { componentId: 'S010420' });
  await load();
  const { uri } = page.props!.source as { uri: string };
  expect(uri).toMatch(
    /index\.html\?language=EN-US&companyCode=sandbox&userName=Li%20%26%20Wu&empId=\w+#\/dynamic-list$/,
  );
  // The session's id is expected in the call's record, while the pattern above leaves no room for
  // it in the address.
  const { SessionId } = session.loginResponseData!;
  expect(page.calls).toEqual([
    ['ZARN_SPM.onLoad', expect.objectContaining({ sessionId: SessionId, empId: employee().EmpID })],
  ]);

  // A company without a performance address has no page to open, even for a code.
  delete session.companyResponseData!.originConfig!.performanceManagerAddress;
  expect(performanceAddress('s010502')).toBe('');
});

// `PDPWebView` leaves out its start-up call when a ready address isn't among the trusted ones.
// Loading is played to its end here, so an empty list shows that the call was withheld and not
// merely still to come.
test('an address that the company doesn’t name is shown, but gets no session', async () => {
  await signIn();
  await quiet();
  await renderScreen('PDPWebView', { webUrl: 'https://elsewhere.example/', title: 'Elsewhere' });
  await load();
  expect(page.calls).toEqual([]);
});

test('the coach’s template is filled in once', () => {
  // The escaped dollar sign keeps the placeholder as text: `mark('str')` gives a literal `${str}`
  // and not a value filled in by JavaScript.
  const mark = (name: string) => `\${${name}}`;
  // The same placeholder stands there twice on purpose: the first becomes `vadizirid`, the second
  // stays as it was.
  expect(coachAddress(`https://c/${mark('tenantcode')}/${mark('tenantcode')}?${mark('str')}`)).toBe(
    `https://c/vadizirid/${mark('tenantcode')}?userid=vadizirid&username=vadizirid&useravatar=&businessunitidname=Zarn&nocenter=true&hiddenback=true`,
  );
});

// The same route is opened at two companies: `sandbox` shows the text for a feature that isn't set
// up, and `pages` shows the finished address. The pattern allows for any `v`, which changes with
// each link.
test.each([
  ['sandbox', /hasn’t set up/],
  ['pages', /\?companyCode=pages&state=zarn&language=EN-US&v=\w+#\/team-attendance$/],
])('a feature that is only a web page, at %s', async (company, shown) => {
  await signIn('manager', company);
  await renderScreen('TeamAttendance');
  await screen.findByText(shown);
});
