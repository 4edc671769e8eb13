/*
 * Renders the app on one of its two web routes and plays the page's part: messages, history
 * changes and restarts go in through the props that the screen gave the web page. What comes out
 * is read from the routes, the visible bar, the callbacks and the calls recorded in `page`. `page`
 * and `app` are shared by the tests, so a page has to be rendered before its props are used.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { AppConfig } from '@/core/config';
import { type LoginResponse, resetUser, session } from '@/core/session';
import { deleteSwitchUserData, setSwitchUserData } from '@/core/session/records';
import { CompanyHelper } from '@/core/tenant';
import { type RenderedApp, renderScreen, settle } from '@/testing';
import { USER_THERE } from '../hybridH5';
import type { BridgePageParams } from '../params';
import { page } from '../WebPage.testing';

let app: RenderedApp;
/**
 * The route that the app starts on stays below, so a web page is open only while there are at
 * least two.
 */
const isOpen = () => app.routes().length > 1;

beforeEach(() => {
  jest.clearAllMocks();
  page.calls = [];
  page.answers = true;
});

/**
 * The address appears only after the tenant and the platform settings have been awaited, so
 * finding it means that `page.props` is set. The result unmounts the screen, for tests of what
 * happens on leaving.
 */
async function open(params: Partial<BridgePageParams> & { closeOpener?: () => void }, kind?: 'window') {
  const all = { title: 'Leave', webUrl: 'https://h5.example/#/leave', ...params };
  app = await renderScreen(kind === 'window' ? 'OpenNewWebView' : 'BridgeWebView', all, { stubs: 'others' });
  await screen.findByText('https://h5.example/#/leave');
  return screen.unmount;
}
/**
 * Without `data` the key drops out of the JSON, as when a page sends a bare command.
 */
const say = (zarn: string, data?: unknown) =>
  act(async () => page.props?.onMessage?.(JSON.stringify({ zarn, data })));
const pressBack = () => act(async () => void fireEvent.press(screen.getByLabelText('Back')));
const called = () => page.calls.map(([name]) => name);

test('going back is the page’s business, until it has no answer', async () => {
  await open({});
  await pressBack();
  await say('commonFuc', { type: 'getCloseAction' });
  await pressBack();
  expect(called()).toEqual(['zarnPage.backAction', 'zarnPage.leftButtonAction']);
  expect(isOpen()).toBe(true);

  // From here the page takes no command, so the history decides: with a page before it the web
  // view goes back, without one the screen closes.
  page.answers = false;
  act(() => page.props?.onHistory?.(true));
  await pressBack();
  expect(called().at(-1)).toBe('goBack');
  act(() => page.props?.onHistory?.(false));
  await pressBack();
  expect(isOpen()).toBe(false);
});

test('what a page opens belongs to it', async () => {
  const listCallBack = jest.fn();
  setSwitchUserData('south', { companyCode: 'south', sessionId: 'south' });
  await open({ listCallBack, switchTenant: 'south' });
  // A request without an address is ignored, so the page itself stays on top.
  await say('OPEN_NEW_WEBVIEW');
  expect(app.top().name).toBe('BridgeWebView');
  await say('OPEN_NEW_WEBVIEW', { title: 'More', url: 'https://h5.example/#/more' });
  const { name: route, params } = app.top<'OpenNewWebView'>();
  expect([route, params.title, params.webUrl, params.switchTenant]).toEqual([
    'OpenNewWebView',
    'More',
    'https://h5.example/#/more',
    'south',
  ]);
  // The window got the opener's own callbacks. Its `closeOpener` removes the opener together with
  // the window above it.
  params.listCallBack?.();
  expect(listCallBack).toHaveBeenCalledTimes(1);
  act(() => params.closeOpener?.());
  expect(isOpen()).toBe(false);
});

test('a window opens its own like, but once for a double tap', async () => {
  const [title, url] = ['Leave', 'https://h5.example/#/leave'];
  await open(
    { title, webUrl: url, listCallBack: undefined, switchTenant: undefined, closeOpener() {} },
    'window',
  );
  const before = app.routes().length;
  // Both requests go through the handler of one render, as two quick taps do. The first finds the
  // window focused and pushes; the second finds it covered and navigates, which reuses the window
  // now on top. So one route is added, not two.
  const { onMessage } = page.props!;
  const ask = () => onMessage?.(JSON.stringify({ zarn: 'OPEN_NEW_WEBVIEW', data: { title, url } }));
  await act(async () => {
    ask();
    ask();
  });
  expect(app.routes()).toHaveLength(before + 1);
});

test('a window closes alone, or with the page that has opened it', async () => {
  const closeOpener = jest.fn();
  await open({ closeOpener }, 'window');
  // A window isn't heard on `setTopBar`, so its bar stays.
  await say('setTopBar', 0);
  expect(screen.getByLabelText('Back')).toBeTruthy();
  // `closeNewWindow` only goes back, while `CLOSE_WEBVIEW` calls `closeOpener` first. The mock is
  // kept across both halves, hence the counts 0 and 1.
  await say('commonFuc', { type: 'closeNewWindow' });
  expect([isOpen(), closeOpener.mock.calls.length]).toEqual([false, 0]);
  await open({ closeOpener }, 'window');
  await say('CLOSE_WEBVIEW');
  expect([isOpen(), closeOpener.mock.calls.length]).toEqual([false, 1]);
});

test('the opener hears what concerns it, and nothing else closes the page', async () => {
  const [listCallBack, identifyCallback] = [jest.fn(), jest.fn()];
  const close = await open({ listCallBack, isRefreshBack: true, noIdentify: true, identifyCallback });
  // None of these is a usable event; they must neither throw nor reach the opener.
  for (const message of ['', 'null', '{}', '{"zarn":7}', '[1]']) act(() => page.props?.onMessage?.(message));
  // Only a window obeys this. Here the page stays open, and the one call counted below comes from
  // `refreshBadge`.
  await say('commonFuc', { type: 'closeNewWindow' });
  await say('commonFuc', { type: 'refreshBadge' });
  expect(listCallBack).toHaveBeenCalledTimes(1);
  expect(isOpen()).toBe(true);
  // Unmounting runs the leave step: `isRefreshBack` brings the second `listCallBack`, `noIdentify`
  // the `identifyCallback`.
  close();
  expect(listCallBack).toHaveBeenCalledTimes(2);
  expect(identifyCallback).toHaveBeenCalledTimes(1);
});

test('a page that the phone has ended finds the screen as the first time', async () => {
  await open({});
  await say('setWebViewTitle', 'Draft');
  await say('setTopBar', 0);
  // The new frame takes its title from the route again and shows the bar, so finding the header
  // proves both.
  act(() => page.props?.onEnded?.());
  expect(screen.getByRole('header', { name: 'Leave' })).toBeTruthy();
});

test('a page that takes every step back can be left all the same', async () => {
  await open({}, 'window');
  // The page takes this step and stays, but the press also brings the close button, which leaves
  // without asking the page.
  await pressBack();
  expect(isOpen()).toBe(true);
  fireEvent.press(screen.getByLabelText('Close'));
  expect(isOpen()).toBe(false);
});

test('a page is trusted for what the tenant says of its origin, not for having been opened', async () => {
  session.companyResponseData = { originConfig: { wallet: { configValue: 'https://pay.example/a?b' } } };
  // With this set, opening doesn't wait for the platform settings to load.
  session.mobileplatInfo = {};
  session.loginResponseData = {
    ModuleListMap: [{ ModuleList: [{ homeUrl: 'https://canteen.example/menu' }, {}] }],
  } as LoginResponse;
  await open({}, 'window');
  const named = ['https://pay.example/', 'https://canteen.example/#/order'];
  // Another scheme or a longer host is another origin. The first address is the opened page
  // itself, which no setting names.
  const others = [
    'https://h5.example/#/leave',
    'http://pay.example/',
    'https://pay.example.evil/',
    'about:blank',
  ];
  expect([...named, ...others].filter((address) => page.props?.trusts?.(address))).toEqual(named);
});

test.each([
  ['https://own.example/#/form', false],
  ['https://south.example/#/form', false],
  ['https://own.example.evil/sign-in', true],
  ['http://own.example/', true],
  ['javascript:go()', false],
  ['intent://x', false],
])('a message’s link to %s opens in the browser: %s', async (webUrl, isForeign) => {
  // The spy outlives each case, but its calls are cleared before the next, so they count for one
  // link only.
  const opened = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const configured = (configValue: string) => ({ originConfig: { page: { configValue } } });
  session.companyResponseData = configured('https://own.example/');
  // The link may belong to the reader's company or to the sender's, so each has an origin of its
  // own here.
  setSwitchUserData('south', { showNewConfigData: configured('https://south.example/') });
  app = await renderScreen(
    'BridgeWebView',
    { title: ' ', webUrl, isMessageLink: true, switchTenant: 'south' },
    { stubs: 'others' },
  );
  // For a foreign link this holds at once, since its page is never shown. Settling then leaves
  // time for the way back and the browser.
  await waitFor(() => expect(Boolean(screen.queryByText(webUrl))).toBe(!isForeign));
  await settle();
  expect([isOpen(), opened.mock.calls]).toEqual([!isForeign, isForeign ? [[webUrl]] : []]);
});

test('a page of a company that can’t be reached waits, and doesn’t open with the login of this one', async () => {
  deleteSwitchUserData();
  const webUrl = 'https://h5.example/#/form';
  await renderScreen('BridgeWebView', { webUrl, switchTenant: 'south' }, { stubs: 'others' });
  const again = await screen.findByRole('button', { name: 'Try again' });
  expect(screen.queryByText(webUrl)).toBeNull();
  // The retry looks the company up again, and now finds this record.
  setSwitchUserData('south', { companyCode: 'south', sessionId: 'south' });
  fireEvent.press(again);
  expect(await screen.findByText(webUrl)).toBeTruthy();
});

test('a page that comes unencrypted gets no login', async () => {
  session.configCenter = { 'System.Domain.Url': 'zarn.example' };
  const webUrl = 'http://h5.zarn.example/';
  await renderScreen('BridgeWebView', { webUrl }, { stubs: 'others' });
  await screen.findByText(webUrl);
  // The host lies under the configured domain, yet the list is empty over http.
  expect(page.props!.cookies).toEqual([]);
});

test('pages below one of another company find the login of their own again', async () => {
  session.configCenter = { 'System.Domain.Url': 'zarn.example' };
  session.loginResponseData = { SessionId: 'north' } as LoginResponse;
  AppConfig.sessionId = 'north';
  setSwitchUserData('south', { companyCode: 'south', sessionId: 'south', userID: '7' });
  // The placeholder becomes the person's id at the other company, here 7.
  const webUrl = `https://h5.zarn.example/?token=${USER_THERE}#/form`;
  await renderScreen('BridgeWebView', { webUrl, switchTenant: 'south' }, { stubs: 'others' });
  await screen.findByText('https://h5.zarn.example/?token=7#/form');
  const { cookies, cookiesAfter } = page.props!;
  const login = (list: typeof cookies) =>
    ['tenant', 'KEYCLOAK_IDENTITY'].map((name) => list?.find((cookie) => cookie.name === name)?.value);
  // The page itself gets the login of south; the cookies for afterwards carry the own company's
  // code and session.
  expect([login(cookies), login(cookiesAfter?.())]).toEqual([
    ['south', 'south'],
    [new CompanyHelper().getCompanyCode(), 'north'],
  ]);
  // `cookiesAfter` reads the session when it is called, so after signing out there is no login to
  // put back.
  resetUser();
  expect(cookiesAfter?.()).toEqual([]);
});
