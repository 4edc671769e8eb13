import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { AppState, type AppStateStatus, Linking, Platform } from 'react-native';
import * as cookies from '@/host/cookies';
import { Covered } from '@/ui/overlays/DialogHost';
import { WebPage } from './WebPage.tsx';
import type { WebPageHandle, WebPageProps } from './WebPage.types';

// A string as the component makes React draw a host element of that name, which can then be found
// by the type 'WebView'.
jest.mock('react-native-webview', () => ({ __esModule: true, default: 'WebView' }));
/**
 * It has to give a promise, because WebPage chains a `catch` to the result.
 */
const opened = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);

// A text lets only about: and data: load in place, so its https link goes to Linking. A page at an
// address may go on to any https address.
test.each([
  ['a text', { html: '<p>Read</p>' }, 'https://law.example', false],
  ['a text', { html: '<p>Read</p>' }, 'about:blank', true],
  ['a page', { uri: 'https://demo.example' }, 'https://demo.example/next', true],
])('%s %j goes to %s inside the app: %s', (_, source, url, stays) => {
  // Clearing drops the counted calls but keeps the resolved promise.
  opened.mockClear();
  render(<WebPage source={source} title="Page" />);
  const { onShouldStartLoadWithRequest: ask, javaScriptEnabled } = screen.UNSAFE_getByType(
    'WebView' as never,
  ).props;
  // No handler, or no answer from it, counts as leave to load.
  expect(ask?.({ url } as never) ?? true).toBe(stays);
  expect(opened).toHaveBeenCalledTimes(stays ? 0 : 1);
  expect(javaScriptEnabled).toBe('uri' in source);
});

test('a page is heard while it is the one that was opened, wherever it leads', () => {
  const heard = jest.fn();
  render(<WebPage onMessage={heard} source={{ uri: 'https://own.example/a' }} title="Page" />);
  const { onMessage } = screen.UNSAFE_getByType('WebView' as never).props;
  for (const url of [
    'https://own.example',
    'https://own.example/b?c',
    'https://own.example.evil/',
    'about:blank',
  ])
    onMessage({ nativeEvent: { url, data: url } });
  expect(heard.mock.calls.flat()).toEqual(['https://own.example', 'https://own.example/b?c']);
});

// tel: is harmless from anywhere, bank: needs a trusted page, and intent: is refused even to a
// trusted one, as the forbidden schemes are tested as well.
test.each([
  ['tel:123', false, true],
  ['bank://pay', true, true],
  ['bank://pay', false, false],
  ['intent://x#Intent;end', true, false],
])('%s, from a page that is trusted: %s, starts another app: %s', (url, isTrusted, starts) => {
  opened.mockClear();
  render(<WebPage source={{ uri: 'https://a.example' }} title="Page" trusts={() => isTrusted} />);
  // The web view itself must not load any of these, whether or not another app starts.
  expect(screen.UNSAFE_getByType('WebView' as never).props.onShouldStartLoadWithRequest({ url })).toBe(false);
  expect(opened).toHaveBeenCalledTimes(starts ? 1 : 0);
});

// The web view is held back while the promise of `setCookies` is open. The first half settles it;
// the second never does, so that only the time limit can let the page load.
test('a page loads once its cookies are set, or if that takes too long', async () => {
  jest.useFakeTimers();
  const setting = jest.spyOn(cookies, 'setCookies');
  const isLoading = () => screen.UNSAFE_queryByType('WebView' as never) !== null;
  const login = [{ name: 'login', value: 'a', domain: 'a.example' }];
  const open = () => render(<WebPage cookies={login} source={{ uri: 'https://a.example' }} title="Page" />);

  // The promise runs its callback at once, so this is replaced by the real `resolve` before the
  // page is rendered.
  let finish = () => {};
  setting.mockReturnValueOnce(
    new Promise((resolve) => {
      finish = resolve;
    }),
  );
  open();
  expect([setting.mock.calls, isLoading()]).toEqual([[['https://a.example', login]], false]);
  // The async act also waits for what follows the promise, and so for the render that draws the
  // web view.
  await act(async () => finish());
  expect(isLoading()).toBe(true);

  setting.mockReturnValueOnce(new Promise(() => {}));
  // From here on `screen` means this second page, not the one rendered before.
  open();
  expect(isLoading()).toBe(false);
  act(() => jest.advanceTimersByTime(5000));
  expect(isLoading()).toBe(true);
  jest.useRealTimers();
});

test('a page that closes leaves the cookies that it is told to', async () => {
  const after = [{ name: 'login', value: 'b', domain: 'a.example' }];
  const set = jest.spyOn(cookies, 'setCookies').mockClear();
  render(<WebPage cookiesAfter={() => after} source={{ uri: 'https://a.example' }} title="Page" />);
  expect(set).not.toHaveBeenCalled();
  // `cookiesAfter` takes effect on unmount, so nothing may have been set before this.
  screen.unmount();
  expect(set.mock.calls).toEqual([['https://a.example', after]]);
});

test('a private page on Android forgets only what it was given itself', async () => {
  // WebPage reads the platform while it renders, so it has to be replaced before that.
  const platform = jest.replaceProperty(Platform, 'OS', 'android');
  const forgotten = jest.spyOn(cookies, 'forgetCookies');
  render(<WebPage isPrivate source={{ uri: 'https://a.example' }} title="Page" />);
  await act(async () => {});
  const { props } = screen.UNSAFE_getByType('WebView' as never);
  const ask = props.onShouldStartLoadWithRequest;
  // `incognito` is asked for on iOS alone; here cookies are forgotten by address instead.
  expect([props.incognito, ask({ url: 'https://b.example' })]).toEqual([false, true]);
  // Without an origin this is no visited place, so it must be missing from the list below.
  ask({ url: 'about:blank' });
  // This address was never asked about, as when a form is sent on Android, and is known only from
  // the navigation.
  act(() => props.onNavigationStateChange({ url: 'https://signed-in.example' }));
  screen.unmount();
  // The opened address is forgotten once before the page loads. On closing, it is forgotten again
  // with all that was visited, in the order of the visits.
  expect(forgotten.mock.calls).toEqual([
    [['https://a.example']],
    [['https://a.example', 'https://b.example', 'https://signed-in.example']],
  ]);
  platform.restore();
});

// Of the four, only the https link is loaded by a script; tel: goes to Linking, and the other two
// do nothing. The quote in the first address would end the script's string early if it weren't
// escaped.
test.each([
  ['https://b.example/"x', true, 0],
  ['tel:123', false, 1],
  ['intent://x#Intent;end', false, 0],
  ['about:blank', false, 0],
])('a link to %s in a new window opens in the same one: %s', (targetUrl, stays, started) => {
  opened.mockClear();
  const ran = jest.fn();
  const view = { injectJavaScript: ran };
  // The test renderer gives refs null by default, and WebPage would then skip the script without a
  // word.
  render(<WebPage source={{ uri: 'https://a.example' }} title="Page" />, { createNodeMock: () => view });
  const page = screen.UNSAFE_getByType('WebView' as never);
  page.props.onOpenWindow({ nativeEvent: { targetUrl } });
  expect(ran.mock.calls).toEqual(stays ? [[`location.href = ${JSON.stringify(targetUrl)}; true;`]] : []);
  expect(opened).toHaveBeenCalledTimes(started);
});

// None of these has a web origin, so WebPage refuses before it draws a web view and reports the
// error from an effect, once.
test.each(['tel:123', 'about:blank', 'javascript:alert(1)', 'file:///etc/hosts', ''])(
  'no page is opened at "%s"',
  (uri) => {
    const failed = jest.fn();
    render(<WebPage onError={failed} source={{ uri }} title="Page" />);
    expect(screen.UNSAFE_queryByType('WebView' as never)).toBeNull();
    expect(failed).toHaveBeenCalledTimes(1);
  },
);

test('a page loses camera, microphone and position before a foreign one takes its place', () => {
  // `onMessage` is needed here, since the position is never allowed without it.
  render(<WebPage onMessage={() => {}} source={{ uri: 'https://a.example' }} title="Page" />);
  const props = () => screen.UNSAFE_getByType('WebView' as never).props;
  // A missing `isTopFrame` counts as true, so only the first question below is about a frame.
  const ask = (url: string, isTopFrame?: boolean) =>
    act(() => void props().onShouldStartLoadWithRequest({ url, isTopFrame }));
  ask('https://b.example', false);
  ask('blob:https://a.example/1');
  const rights = () => [props().mediaCapturePermissionGrantType, props().geolocationEnabled];
  expect(rights()).toEqual(['grantIfSameHostElsePrompt', true]);
  // The answer alone takes the rights away, before any navigation is reported.
  ask('https://b.example');
  expect(rights()).toEqual(['deny', false]);
});

test('a page that the opened one has led to is told nothing', async () => {
  const ran = jest.fn();
  const page = createRef<WebPageHandle>();
  // Without `onMessage` the call would give false for that reason alone, and the test would prove
  // nothing about the address.
  render(<WebPage onMessage={() => {}} ref={page} source={{ uri: 'https://a.example' }} title="Page" />, {
    createNodeMock: () => ({ injectJavaScript: ran }),
  });
  const { onNavigationStateChange: go } = screen.UNSAFE_getByType('WebView' as never).props;
  act(() => go({ url: 'https://b.example' }));
  expect(await page.current?.call('zarnPage.userData', { token: 'a' })).toBe(false);
  expect(ran).not.toHaveBeenCalled();
});

describe('a page whose process the phone ends', () => {
  const first = { uri: 'https://a.example/#/list', headers: { 'Cache-Control': 'no-cache' } };
  // Asked for a node whenever a new web view gets its ref. The web view is keyed by its run, so
  // the number of calls is the number of times the page was made.
  const views = jest.fn(() => ({}));
  let toAll: ((state: AppStateStatus) => void)[] = [];
  // Plays the phone's part: listeners added through AppState are kept in `toAll` and told each
  // change from here.
  const turn = (state: AppStateStatus) =>
    act(() => {
      for (const tell of toAll) tell(state);
    });
  const page = () => screen.UNSAFE_getByType('WebView' as never).props;
  const go = (url: string, canGoBack: boolean) =>
    act(() => page().onNavigationStateChange({ url, canGoBack }));
  const end = (event = 'onRenderProcessGone') => act(() => page()[event]({ nativeEvent: {} }));
  const open = (props: Partial<WebPageProps> = {}, isCovered = false) => (
    <Covered value={isCovered}>
      <WebPage source={first} title="Page" {...props} />
    </Covered>
  );

  beforeEach(() => {
    jest.useFakeTimers();
    views.mockClear();
    toAll = [];
    jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
      toAll.push(listener);
      return { remove: () => toAll.splice(toAll.indexOf(listener), 1) } as never;
    });
  });
  afterEach(() => jest.useRealTimers());

  // Android reports the first event and iOS the second; both lead to the same `end`.
  test.each(['onRenderProcessGone', 'onContentProcessDidTerminate'])(
    'begins anew where it was opened once it is on show (%s)',
    (event) => {
      const { rerender } = render(open(), { createNodeMock: views });
      // Moves to a foreign page, which takes away the rights, so that the last check shows they
      // come back with the opened address.
      go('https://b.example', true);
      turn('background');
      rerender(open({}, true));
      end(event);
      turn('active');
      // Active again but still covered, so nothing is made yet: it takes both, being in front and
      // being uncovered.
      expect(views).toHaveBeenCalledTimes(1);
      rerender(open());
      expect([views.mock.calls.length, page().source]).toEqual([2, first]);
      expect(page().mediaCapturePermissionGrantType).toBe('grantIfSameHostElsePrompt');
    },
  );

  test('has its login again before it loads anew', async () => {
    const login = [{ name: 'login', value: 'a', domain: 'a.example' }];
    const set = jest.spyOn(cookies, 'setCookies').mockClear();
    render(open({ cookies: login }));
    await act(async () => {});
    end();
    const isLoading = () => screen.UNSAFE_queryByType('WebView' as never) !== null;
    // The second run sets the cookies again and draws no web view until that is done.
    expect([set.mock.calls.length, isLoading()]).toEqual([2, false]);
    await act(async () => {});
    expect([set.mock.lastCall, isLoading()]).toEqual([[first.uri, login], true]);
  });

  // The time limit draws the first view and the ended process leads to a second. The answer to the
  // first run comes only then, and must not make a third.
  test('stays when the store answers late about the cookies of its first run', async () => {
    let finish = () => {};
    const late = new Promise<void>((resolve) => {
      finish = resolve;
    });
    jest.spyOn(cookies, 'setCookies').mockReturnValueOnce(late);
    render(open({ cookies: [{ name: 'login', value: 'a', domain: 'a.example' }] }), {
      createNodeMock: views,
    });
    act(() => jest.advanceTimersByTime(5000));
    end();
    await act(async () => {});
    await act(async () => finish());
    expect(views).toHaveBeenCalledTimes(2);
  });

  // The first end makes a second view, but the next one shows the failure instead. A press makes
  // the third, which fails at its first end. Coming back after half a minute in the background
  // makes a fourth without a press.
  test('isn’t made anew without end when it is too large', () => {
    render(open(), { createNodeMock: views });
    end();
    end();
    expect(views).toHaveBeenCalledTimes(2);
    fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
    end();
    expect([views.mock.calls.length, screen.UNSAFE_queryByType('WebView' as never)]).toEqual([3, null]);
    turn('background');
    jest.advanceTimersByTime(30_000);
    turn('active');
    expect(views).toHaveBeenCalledTimes(4);
  });
});
