/*
 * Drives the home page as a person would and looks at what is on the screen, where the app has
 * gone and how often the back end was asked. Each test signs in before it draws, because the
 * greeting and the cards depend on who is there. A fault that has to meet the first load is set
 * through `command` before the page opens, and lifted later where a load has to succeed. Counts
 * are compared with an earlier count rather than with a fixed number.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { emit } from '@/core/events';
import { session } from '@/core/session';
import { HomeModulesService } from '@/home/services/modules';
import { phone } from '@/host/app/index.testing';
import * as http from '@/host/http';
import {
  command,
  forgetRun,
  quiet,
  renderInApp,
  renderScreen,
  requests,
  signIn,
  withBackEnd,
} from '@/testing';
import * as insets from '@/ui/layout/insets';
import { isShow } from '@/ui/overlays/message';
import { HomePage } from '.';
import { HomeNavBar } from './components/HomeNavBar';

withBackEnd();

const open = () => renderInApp(HomePage, { stubs: ['MyAbnormalListCloud'] });

/** Before answers come that the test doesn't wait for. */
const close = () => screen.unmount();

const button = (name: string | RegExp) => screen.findByRole('button', { name });

test('a card that fails offers to load again; the others don’t care', async () => {
  await signIn();
  // Set before the page opens, so that the leave card's very first load fails while the other
  // cards get their answers.
  await command('fault', { match: 'getMyLeaveData', kind: 'status', status: 500 });
  const app = await open();
  const reload = async () => {
    fireEvent.press(await button('Reload'));
    await act(quiet);
  };
  await button('Reload');
  await screen.findByText('Day shift');
  await button(/^Mon, Worked [\d.]+h, Overtime [\d.]+h, Planned [\d.]+h$/);
  fireEvent.press(await button(/^No punch, \d+×$/));
  expect(app.top()).toEqual({ name: 'MyAbnormalListCloud', params: { period: 1, type: 'MISSING' } });
  await app.goBack();

  // Over the punch button only what the person has asked for is reported.
  expect(isShow()).toBe(false);
  // The fault is still on, so this load fails too. It follows a press, though, and so a message is
  // expected, unlike after the load that the page began by itself.
  await reload();
  expect(isShow()).toBe(true);

  await act(() => command('fault', { match: 'getMyLeaveData', times: 0 }));
  await reload();
  await screen.findByText('Annual leave');
  close();
});

test('a card that failed loads again by itself once the phone has its network', async () => {
  await signIn();
  await command('fault', { match: 'getMyLeaveData', kind: 'status', status: 500 });
  await open();
  await button('Reload');
  // The fault goes before the network comes, or the load that the network sets off would fail
  // again. Nobody presses Reload in this test.
  await act(() => command('fault', { match: 'getMyLeaveData', times: 0 }));
  act(() => phone.connect(true));
  await screen.findByText('Annual leave');
  close();
});

test('days may come with a time: today’s shift greets, and leave tells when it runs out', async () => {
  // Taken before the spy is set: the replacement below calls this one, and would call itself
  // without end if it went through `http`.
  const { fetchRequest } = http;
  const spy = jest.spyOn(http, 'fetchRequest').mockImplementation(async (...request) => {
    // `JSON.stringify` gives undefined for undefined, which has no `replace`; null becomes the
    // text "null" and passes through unharmed.
    const answer = JSON.stringify((await fetchRequest(...request)) ?? null);
    // The quotes on both sides limit this to strings that are a day and nothing more. Those that
    // have a time already stay as they are.
    return JSON.parse(answer.replace(/"(\d{4}-\d\d-\d\d)"/g, '"$1T00:00:00"'));
  });
  await signIn();
  await open();
  await screen.findByText(/, .* · .*\d/);
  // The pattern is anchored at both ends, so a time left behind the day would fail here.
  await screen.findAllByText(/^\d{4}-12-31$/);
  close();
  spy.mockRestore();
});

test('a Japanese name that fits beside the punch button is greeted in large letters', async () => {
  // The greeting has 13 characters, 6 of them as wide as high: 13 × 15 + 6 × 9 = 249. That is held
  // against 390 − 120 = 270, less the page's horizontal space. At 24 for every character it would
  // be 312 and go to the small size.
  const spy = jest.spyOn(insets, 'useScreenSize').mockReturnValue({ width: 390, height: 844 });
  await signIn();
  session.loginResponseData!.userInfo!.EnglishName = '佐々木小次郎';
  await open();
  expect(await screen.findByText('Hello, 佐々木小次郎')).toHaveStyle({ fontSize: 24 });
  close();
  spy.mockRestore();
});

test('the next start shows what was there before, while the back end is silent; others see nothing of it', async () => {
  await signIn();
  await open();
  await screen.findByText('Annual leave');
  await screen.findByText('Day shift');
  close();

  for (const [name, isThere] of [
    ['employee', true],
    ['manager', false],
  ] as const) {
    forgetRun();
    await signIn(name);
    // Comes after signing in, which needs its own answer. What the checks below find at once,
    // without waiting, was there before the back end spoke.
    await command('fault', { match: '/', kind: 'slow', ms: 1000 });
    await open();
    // The last one is the shift beside the day in the greeting.
    for (const text of ['Annual leave', 'Day shift', /, .* · .*\d/])
      expect(screen.queryByText(text) !== null).toBe(isThere);
    close();
    await command('reset', {});
  }
});

test('a list of cards that can’t be had is no empty page; a pull asks for it again', async () => {
  await signIn();
  await command('fault', { match: 'appHomeConfigurationList', kind: 'status', status: 500 });
  await open();
  await screen.findByText('Your cards could not be loaded.');
  await act(() => command('fault', { match: 'appHomeConfigurationList', times: 0 }));
  // There is no finger to pull with here, so the handler is taken from the refresh control that
  // the page gives its ScrollView.
  const { onRefresh } = screen.UNSAFE_getByType(ScrollView).props.refreshControl.props;
  await act(() => onRefresh());
  await screen.findByText('Annual leave');
  close();
});

test('what changes meanwhile shows on turning to its day, on waking, and once after any number of changed forms', async () => {
  await signIn();
  const app = await open();
  // The leave card has these words as well, so only the growth of the number tells of a new leave.
  // Hidden elements count too, which keeps the number comparable whichever part is in view.
  const leave = () => screen.getAllByText('Annual leave', { includeHiddenElements: true }).length;
  await screen.findByText('Annual leave');
  // All first answers have to be in before the count is taken, or a late one would look like a
  // change.
  await act(quiet);
  const before = leave();
  const approve = (inDays: number) => act(() => command('revocation/leave', { inDays, days: 1 }));
  const asked = async () => (await requests('getScheduleInfo')).length;

  await approve(1);
  const atFirst = await asked();
  fireEvent.press(screen.getAllByRole('button', { name: 'Next page', disabled: false })[0]!);
  await act(quiet);
  expect(leave()).toBe(before + 1);
  // Turning the page asks for the schedule exactly once.
  expect(await asked()).toBe(atFirst + 1);

  await approve(2);
  act(() => emit('ENTER_FOREGROUND', 60));
  await act(quiet);
  expect(leave()).toBe(before + 2);

  // This screen covers the home page, so `Renewal` notes that a load is due but holds it back
  // until the way back.
  await app.open('HomeConfig', { callback: () => {} });
  await approve(0);
  const covered = await asked();
  for (let form = 0; form < 3; form += 1) act(() => emit('REFRESH_CORNER_EVENT', true));
  await act(quiet);
  expect(await asked()).toBe(covered);
  await app.goBack();
  await act(quiet);
  expect(leave()).toBe(before + 3);
  // These three requests belong to a single renewal: `Renewal` keeps one flag, however many of the
  // three events set it. Three renewals would ask more often.
  expect(await asked()).toBe(covered + 3);
  close();
});

test('the person decides which cards there are, and in which order', async () => {
  await signIn();
  const callback = jest.fn();
  await renderScreen('HomeConfig', { callback });
  fireEvent.press(await screen.findByRole('switch', { name: 'Show Exceptions' }));
  // A lower position is further up, so decrement moves the card towards the top.
  const up = { nativeEvent: { actionName: 'decrement' } };
  fireEvent(screen.getByLabelText('Move Leave balance'), 'accessibilityAction', up);
  fireEvent.press(screen.getByText('Save'));
  expect(callback).toHaveBeenCalledWith(false, expect.anything());
  close();

  await open();
  await screen.findByText('Annual leave');
  const titles = screen.getAllByRole('header').map(({ props }) => props.children);
  // The first header is the greeting and is left out. Exceptions is switched off, and Leave
  // balance now stands before My schedule.
  expect(titles.slice(1)).toEqual(['My hours', 'Leave balance', 'My schedule']);
  close();
});

test('who may punch gets there from the bar', async () => {
  await signIn();
  await open();
  expect(screen.queryByText('Punch')).toBeNull();
  // Asked for only after the page is open, to show that the bar takes up new permissions by itself
  // through its listener.
  await act(() => HomeModulesService.getModulesRequest());
  await button('Punch');

  await act(() => command('reset', { scenario: 'empty' }));
  await act(() => signIn());
  await act(() => HomeModulesService.getModulesRequest());
  expect(screen.queryByText('Punch')).toBeNull();
  close();
});

test.each([
  // React Native looks for the held bar where it would have scrolled to.
  ['keeps a press on a scrolled page', HomePage, 400, 51, true],
  ['lets go of a finger that slides off on a page too short to scroll', HomePage, 0, 150, false],
  ['lets go of a finger that slides off above a web page', () => <HomeNavBar />, 0, 150, false],
])('the punch button %s', async (_, page, scrolled, end, isPressed) => {
  await signIn();
  const app = await renderInApp(page, { stubs: 'others' });
  await act(() => HomeModulesService.getModulesRequest());
  const punch = await button('Punch');
  // The page passes this on to the bar, whose reach grows from 30 to 30 + 400 = 430. The height
  // must not be 0, since the page ignores such a scroll.
  if (scrolled)
    fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), {
      nativeEvent: { contentOffset: { y: scrolled }, layoutMeasurement: { height: 700 } },
    });
  const at = (y: number) => ({
    currentTarget: {
      // Width 92, height 36, then the place in the window. Scrolled by 400, the top is reported at
      // 36 − 400 = −364, and the press holds down to −364 + 36 + 430 = 102, so 51 is inside.
      // Unscrolled, the limit is 36 + 36 + 30 = 102 as well, and 150 is outside. Any hit slop
      // would come on top.
      measure: (tell: (...frame: number[]) => void) => tell(0, 0, 92, 36, 286, 36 - scrolled),
    },
    nativeEvent: { touches: [{ pageX: 330, pageY: y }] },
    persist() {},
  });
  fireEvent(punch, 'responderGrant', at(50));
  fireEvent(punch, 'responderMove', at(end));
  fireEvent(punch, 'responderRelease', at(end));
  await act(quiet);
  // A press that held has put the punch page on top of the routes; one that was let go leaves them
  // as they were.
  expect(app.routes().length > 2).toBe(isPressed);
  close();
});
