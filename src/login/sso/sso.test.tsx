/*
 * Plays sign-ons from end to end: a result address is read, a company's page signs in, a
 * customer's page delivers its code, and then session and routes are checked. `browse` and
 * `signOn` act as the browser and fetch a result over HTTP; `follow`, `comeBack` and `deliver`
 * hand it to the app as a navigation, an opened link or a page's message. The tests share `app`,
 * the two Linking spies and the global session. A tenant has to be loaded before its screen is
 * rendered.
 */
import { request } from 'node:http';
import { act, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { AppConfig, settings } from '@/core/config';
import { setConfig } from '@/core/db';
import { on } from '@/core/events';
import { NavigationService } from '@/core/navigation';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { command, type RenderedApp, renderScreen, requests, settle, withBackEnd } from '@/testing';
import { quiet } from '@/testing/backEnd';
import { page } from '@/web/WebPage.testing';
import type { SignOnPage } from '../params';
import { ADFSTokenStore } from '../services/ssoStore';
import { getMultipleLoginType, loadTenant } from '../services/tenant';
import { isUsedExternalBrowser, readResult } from './services/signOn';

withBackEnd();

let app: RenderedApp;
/**
 * Resolves without opening anything, so a test can ask which address would have gone to the
 * phone's browser.
 */
const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
/**
 * Has no replacement of its own; the recorded calls give `comeBack` the listeners that the app has
 * added.
 */
const appOpened = jest.spyOn(Linking, 'addEventListener');

// Clearing forgets the recorded calls but keeps implementations, so `openURL` stays replaced in
// every test.
beforeEach(() => jest.clearAllMocks());

/** What a browser gets there; with a name, after a login on the page. */
const browse = (address: string, name?: string) =>
  new Promise<{ location?: string; text: string }>((resolve) => {
    // Without a name this is undefined, and the request below becomes a plain GET with no body.
    const options = name && {
      method: 'POST',
      headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    };
    // Node's `request` doesn't follow redirects, so an answer that sends the browser on can be
    // read from `location`.
    const asked = request(address, options || {}, (answer) => {
      let text = '';
      answer.on('data', (part) => {
        text += part;
      });
      answer.on('end', () => resolve({ location: answer.headers.location, text }));
    });
    asked.end(name && `name=${name}&password=sandbox`);
  });

// A result needs `loginName` with a value, followed by `uuid`. Everything behind `uuid=` belongs
// to it, so `uuid=1-2&more=3` gives '1-2&more=3'. The third address matches only once it's
// decoded, while `100%` can't be decoded and is taken as it stands.
test.each([
  ['https://a/blank-pages?loginName=joy&uuid=1-2&more=3', { loginName: 'joy', uuid: '1-2&more=3' }],
  ['zarn://adfs?loginName=joy%40a.example&uuid=1', { loginName: 'joy@a.example', uuid: '1' }],
  ['https://a/?to=loginName%3Djoy%26uuid%3D1', { loginName: 'joy', uuid: '1' }],
  ['https://a/?loginName=100%&uuid=1', { loginName: '100%', uuid: '1' }],
  ['https://a/?loginName=joy', undefined],
  ['https://a/?uuid=1&loginName=joy', undefined],
  ['https://a/?loginName=&uuid=1', undefined],
])('%s tells who has signed in', (address, result) => expect(readResult(address)).toEqual(result));

// The second value is the tenant's wish for an outside browser. QUARN goes outside even without
// it, and with no company code the wish doesn't count.
test.each([
  ['QUARN', false, true],
  ['other', false, false],
  ['other', true, true],
  ['', true, false],
])('the company "%s" (%s) signs in outside the app: %s', (code, isWanted, isOutside) => {
  new CompanyHelper().setCompanyCode(code);
  expect(isUsedExternalBrowser(isWanted)).toBe(isOutside);
});

describe('the company’s own page', () => {
  // Loads the tenant and its login types before rendering, and returns the address so that a test
  // can sign in there itself.
  async function open(params: Partial<SignOnPage> = {}) {
    await loadTenant('signon');
    await getMultipleLoginType();
    const weburl = `${AppConfig.baseSSOCenter}page${params.appExternalBrowser ? '?browser=1' : ''}`;
    // `params` come last, so a test can override what is set here.
    app = await renderScreen('ADFSLogin', { isComing: 'adfsLogin', weburl, ...params }, { stubs: 'others' });
    return weburl;
  }
  /** What a login there ends with. */
  async function signOn(weburl: string, name = 'employee'): Promise<string> {
    // The result comes as a redirect or as a link in the page's HTML. There the ampersand is
    // escaped, so the first one is turned back before the address is used.
    const { location, text } = await browse(weburl, name);
    return location ?? /zarn:[^"]+/.exec(text)![0].replace('&amp;', '&');
  }
  const logins = async () => (await requests('ssoLogin')).length;
  // Does nothing while no page is shown, so a test has to look for an effect afterwards.
  const follow = (address: string) => act(async () => page.props?.onNavigate?.(address));

  test('signs in once, with what the tenant’s own host has ended with', async () => {
    const replies: string[] = [];
    const stop = on('ADFS_INFO', ({ LoginName }) => replies.push(LoginName));
    const weburl = await open();
    const result = await signOn(weburl);
    const { origin } = new URL(result);
    // Path and query are those of a genuine result, and only the origin differs. That alone must
    // keep the app from asking for a login.
    await follow(result.replace(origin, 'https://evil.example'));
    expect(await logins()).toBe(0);
    await follow(result);
    // The same address reported again must not send a second request.
    await follow(result);
    await waitFor(() => expect(replies).toEqual(['employee']));
    expect(await logins()).toBe(1);
    expect(ADFSTokenStore.getADFSLoginURL('signon')).toBe(weburl);
    stop();
  });

  // Without `viewForm` the way back leads to Login, with 'company' to MultipleLogin. A single
  // route in the list shows that the sign-on page doesn't stay beneath.
  test.each([
    [{}, 'Login'],
    [{ viewForm: 'company' as const }, 'MultipleLogin'],
  ])('whoever is refused for the phone is told so where he comes from (%j)', async (params, name) => {
    await follow(await signOn(await open(params), 'otherphone'));
    await waitFor(() => expect([app.routes(), app.top().params]).toEqual([[name], { isRefused: true }]));
  });

  test('a login that fails leads back and says why', async () => {
    const result = await signOn(await open({ isADFSLogout: true }));
    // Set once the login on the page has worked, so the result is a good one and what fails is the
    // app's own request.
    await command('fault', { match: 'ssoLogin', kind: 'refuse', text: 'Closed today' });
    await follow(result);
    expect(await screen.findByText('Closed today')).toBeTruthy();
    expect(app.routes()).toEqual(['CompanyCode']);
    expect(session.loginResponseData).toBeUndefined();
  });

  test('a login that fails behind the page for offline punching leaves it alone', async () => {
    const result = await signOn(await open());
    await command('fault', { match: 'ssoLogin', kind: 'status', status: 500 });
    session.logSource = 'ADFSLogin';
    // The server error has to raise this event, and the test answers it by opening the offline
    // page above the sign-on page.
    const stop = on('SWITCH_OFFLINE_MODULE', () => NavigationService.goToRouterName('OfflineModel'));
    await follow(result);
    await waitFor(() => expect(app.top().name).toBe('OfflineModel'));
    // Gives a late step back time to happen. Checked at once, the routes would look right even if
    // the login page left a moment later.
    await act(() => new Promise((later) => setTimeout(later, 50)));
    expect(app.routes()).toEqual(['Opener', 'ADFSLogin', 'OfflineModel']);
    stop();
  });

  test('a login that succeeds behind the page for offline punching leaves it open', async () => {
    const result = await signOn(await open());
    // Leaves a gap of 300 ms in which the session already has its login data, so that the offline
    // page can be opened before the login is through.
    await command('fault', { match: 'GetSysParaInfo', kind: 'slow', ms: 300 });
    await follow(result);
    await waitFor(() => expect(session.loginResponseData).toBeDefined());
    act(() => NavigationService.goToRouterName('OfflineModel'));
    await settle();
    expect(app.top().name).toBe('OfflineModel');
  });

  test('from the browser a result counts once, and only for whoever was sent there', async () => {
    // Calls the listeners recorded since the last clearing, even those that have been removed
    // meanwhile.
    const comeBack = (url: string) => {
      for (const [, listener] of appOpened.mock.calls) listener({ url });
    };
    const result = await signOn(await open());
    await act(async () => comeBack(result));
    await settle();
    expect(await logins()).toBe(0);
    screen.unmount();
    // Drops the first page's listeners from the record, so that `comeBack` reaches only those
    // added from here on.
    appOpened.mockClear();

    const weburl = await open({ appExternalBrowser: true });
    expect(openURL).toHaveBeenCalledWith(weburl);
    const url = await signOn(weburl);
    await act(async () => {
      // An address without a result must not use up the one chance, and the genuine one, arriving
      // twice, must give one login.
      for (const address of ['zarn://', url, url]) comeBack(address);
    });
    await waitFor(() => expect(app.routes()).toEqual(['Opener']));
    expect(await logins()).toBe(1);
  });
});

/** The page on which Corvanta's people sign in. */
async function openCustomerPage() {
  await loadTenant('rudovovideva');
  await getMultipleLoginType();
  setConfig('CorvantaName', { value: 'employee' });
  const wayBack = { configEnable: true, configValue: 'https://corvanta.example/back' };
  // Has to be set after the tenant is loaded and before the screen is rendered, because the page's
  // address carries it as `redirect_uri`.
  session.companyResponseData!.originConfig!.singleLogin = wayBack;
  app = await renderScreen('CorvantaLogin', undefined, { stubs: 'others' });
}
const deliver = (text: string) => act(async () => page.props?.onMessage?.(text));

test('a customer’s page signs in with its code, and tells by itself when that fails', async () => {
  await openCustomerPage();
  const { uri } = page.props!.source as { uri: string };
  const wayBack = new URL(uri).searchParams.get('redirect_uri')!;
  expect([wayBack, page.props!.trusts!(wayBack)]).toEqual(['https://corvanta.example/back', true]);
  // The build knows no other back end than the one that developers start.
  const there = uri.replace(settings.gateway, new URL(AppConfig.apiAddress).origin);
  // Fetches the page anew and takes what stands between the quotes: `deliverCode("abc")` gives
  // 'abc'.
  const code = async () => /deliverCode\("([^"]+)/.exec((await browse(there)).text)![1]!;

  await deliver(await code());
  await waitFor(() => expect(app.routes()).toEqual(['Tab']));
  await settle();
  // The user centre has nothing to say here.
  expect(await requests('encrypt/userinfo')).toEqual([]);
  expect(session.loginResponseData).toMatchObject({
    LoginName: 'employee',
    areaCode: '+86',
    userInfo: { EmpName: 'Joy Lin', phoneNumber: '13800000001' },
  });

  screen.unmount();
  await openCustomerPage();
  // No page has given out this code, so the login must fail, and both the page and the app's
  // routes have to show it.
  await deliver('made up');
  await waitFor(() =>
    expect(page.calls.at(-1)).toEqual(['loginError', expect.objectContaining({ message: 'Logon Failure' })]),
  );
  await waitFor(() => expect(app.routes()).toEqual(['Opener']));
});

// Each case changes one field of a good answer. The number 4711 ends up as the text '4711', the
// text 'false' counts as invalid although it is truthy, and without a `SessionId` there is no
// login.
test.each([
  [{ LoginName: 4711 }, ['Tab']],
  [{ IsValid: 'false' }, ['Opener']],
  [{ SessionId: null }, ['Opener']],
])('a customer’s login answered with %j leads to %j', async (change, routes) => {
  await openCustomerPage();
  const data = { IsValid: true, SessionId: 'token', UserID: '1', LoginName: 'employee', ...change };
  const text = JSON.stringify({ result: true, data });
  await command('fault', { match: 'OauthValidate', kind: 'status', status: 200, text });
  await deliver('code');
  await waitFor(() => expect(app.routes()).toEqual(routes));
  expect(session.loginResponseData?.LoginName).toBe(routes[0] === 'Tab' ? '4711' : undefined);
});

test('a customer’s login that ends after its page was left signs nobody else out', async () => {
  await openCustomerPage();
  const data = { IsValid: true, SessionId: 'token', UserID: '1', LoginName: 'employee' };
  const text = JSON.stringify({ result: true, data });
  await command('fault', { match: 'OauthValidate', kind: 'status', status: 200, text });
  await command('fault', { match: 'UserBaseInfoWithSign', kind: 'slow', ms: 300 });
  // `void` drops the handler's promise, so `act` doesn't wait for the login to end. `deliver`
  // would hand that promise on, and the page has to be left halfway.
  await act(async () => void page.props?.onMessage?.('code'));
  await waitFor(() => expect(session.loginResponseData).toBeDefined());
  screen.unmount();
  // Stands for the next person signing in meanwhile. The last check compares identity, so clearing
  // the session and writing to it anew would both be noticed.
  const next = { ...session.loginResponseData!, LoginName: 'manager' };
  session.loginResponseData = next;
  await quiet();
  expect(session.loginResponseData).toBe(next);
});
