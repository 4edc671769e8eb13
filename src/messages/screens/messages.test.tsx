/*
 * Exercises the message screens and their services against a test back end. Each test signs in,
 * renders a screen or calls a service, presses controls by their accessible names, and then checks
 * what the screen shows, where the navigator stands or what the back end holds. Commands prepare
 * the back end, for instance to refuse one request, so they have to run before the press that they
 * should affect.
 */
import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';
import { FlatList, Linking } from 'react-native';
import { fieldsOf } from '@/core/read';
import { documents } from '@/host/documents/index.testing';
import { images } from '@/host/images/index.testing';
import { granting } from '@/host/permissions/index.testing';
import { push } from '@/host/push/index.testing';
import { command, renderInApp, renderScreen, requests, settle, signIn, withBackEnd } from '@/testing';
import { page } from '@/web/WebPage.testing';
import { getAllDataFromServer, updateNotice } from '../services/messages';
import { refreshUnread, useUnreadTotal } from '../services/unread';
import { workMessages } from '../services/workLists';
import MessageTabPage from './MessageTabPage';

withBackEnd();

/**
 * Waits until at least one match is there, then takes the last one by default, so of two controls
 * with the same name the one later in the tree is pressed. Settling afterwards lets the work that
 * the press started finish before the test goes on.
 */
const press = async (name: string | RegExp, role: 'button' | 'switch' | 'checkbox' = 'button', at = -1) => {
  fireEvent.press((await screen.findAllByRole(role, { name })).at(at)!);
  await settle();
};
/**
 * The refusal is used up by the first request that matches, so a test can repeat the same press
 * and see it succeed.
 */
const refuse = (match: string) => command('fault', { match, kind: 'refuse', text: 'Not now.', times: 1 });
/**
 * Asks the back end anew on each call, so it shows the stored state and not the screen's. It gives
 * undefined for a source that isn't listed.
 */
const source = async (id: string) =>
  (await getAllDataFromServer()).list.find(({ agentId }) => agentId === id);
/**
 * Loading this page also changes the back end: the work notices count as read afterwards, which
 * the first two tests depend on.
 */
const firstPage = () => workMessages.load(null, { page: 1, before: [], tag: '', isFresh: false });

test('a decision reaches the applicant, and a transferred form its new approver', async () => {
  await signIn();
  const book = await command<{ number: string; creator: string; waitsFor: string[] }[]>('forms', {});
  // Joining the approvers matches only a form that waits for the manager alone; two approvers
  // would give a text with a comma.
  const { number } = book.find((form) => form.creator === 'employee' && form.waitsFor.join() === 'manager')!;
  await command('forms/transfer', { number, to: 'director' });
  await command('forms/decide', { number, type: 'R' });
  // Has to be read before the first page is loaded, because the loading brings this number to 0.
  expect((await source('notice'))?.num).toBeGreaterThan(1);
  expect((await firstPage()).rows[0]).toMatchObject({
    messageType: 5,
    msgContent: expect.stringContaining(number),
  });
  expect((await source('notice'))?.num).toBe(0);

  await signIn('director');
  expect((await firstPage()).rows[0]).toMatchObject({ messageType: 3, isWaiting: false });
});

test('work messages that were listed leave the number on the tab', async () => {
  await signIn();
  // The hook is mounted before the refresh, so the test also sees that a new total reaches a
  // component already on show.
  const { result } = renderHook(useUnreadTotal);
  await act(refreshUnread);
  const before = result.current;
  await act(firstPage);
  await settle();
  expect(result.current).toBeLessThan(before);
});

test('only the named source is marked as read, and without a name none is', async () => {
  await signIn();
  // An empty name would mean all sources to the back end, so updateNotice sends nothing and the
  // total of 3 stands.
  await updateNotice('');
  expect((await getAllDataFromServer()).totalCount).toBe(3);
  await updateNotice('announcement');
  expect((await source('announcement'))?.num).toBe(0);
  expect((await getAllDataFromServer()).totalCount).toBe(2);
});

test('a row leaves the tab only when the back end has taken that', async () => {
  await signIn();
  await refreshUnread();
  await renderInApp(<MessageTabPage />);
  // Presses the last "Pin" on the tab, and the check after it expects that row, the annual report,
  // to be the first.
  await press('Pin');
  expect(screen.getAllByRole('button', { name: /, / })[0]?.props.accessibilityLabel).toMatch(
    /^Annual report/,
  );

  // Pinning and deleting are both kinds of updateStatus, so a refusal set before the pin could be
  // spent on it.
  await refuse('updateStatus');
  await press('Delete, Annual report');
  await press('OK');
  await screen.findByText('Not now.');
  expect(screen.getByText('Annual report')).toBeTruthy();
  await press('Delete, Annual report');
  await press('OK');
  expect(screen.queryByText('Annual report')).toBeNull();
});

test('settings act on the source on show, and a refused change is undone', async () => {
  await signIn();
  await refreshUnread();
  await renderScreen('NoticeList');
  await press('Message settings');
  await refuse('updateStatus');
  await press('Do not disturb', 'switch');
  await screen.findByText('Not now.');
  expect(screen.getByRole('switch', { name: 'Do not disturb' })).not.toBeChecked();
  await press('Do not disturb', 'switch');
  expect(screen.getByRole('switch', { name: 'Do not disturb' })).toBeChecked();
  // The request names only the flag that changed, so muting must leave `top` as it was.
  expect(await source('announcement')).toMatchObject({ blacklist: true, top: false });
});

test('an opened announcement is read, and its page opens only web, mail and phone links', async () => {
  // Replaced before the page is on show, so that no address is really opened and each call is
  // recorded.
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await signIn();
  const app = await renderScreen('NoticeList');
  await press(/Stocktaking/);
  screen.getByRole('header', { name: 'Stocktaking' });
  for (const data of ['javascript:go()', 'mailto:a@b.c', 'alipays://pay', 'tel:110']) {
    act(() => page.props?.onMessage?.(JSON.stringify({ type: 'url', data })));
  }
  // Flattening the calls gives one list of addresses, which proves their order too: of the four
  // sent, the mail and phone links remain.
  expect(openURL.mock.calls.flat()).toEqual(['mailto:a@b.c', 'tel:110']);
  await app.goBack();
  expect(screen.queryByText('Unread')).toBeNull();
  expect((await source('announcement'))?.num).toBe(0);
});

test('a custom message that can’t be fetched opens nothing', async () => {
  await signIn();
  const app = await renderScreen('WorkList');
  await refuse('customMessage');
  await press(/A word from the store manager/);
  await screen.findByText('Not now.');
  expect(app.routes().at(-1)).toBe('WorkList');
  await press(/A word from the store manager/);
  expect(app.top().params).toMatchObject({ content: expect.stringContaining('22:00') });
});

describe('to-dos', () => {
  // A source missing from the list counts as 0, which keeps the sums below in numbers.
  const count = async () => (await source('todo'))?.num ?? 0;

  test('a cancelled deletion leaves nothing behind for the next one', async () => {
    await signIn('manager');
    await renderScreen('ToDoList');
    await settle();
    const before = await count();
    for (const [row, answer] of [
      [2, 'Cancel'],
      [6, 'OK'],
    ] as const) {
      // Long-presses row 2 and cancels, then row 6 and confirms. If the cancelled row stayed
      // chosen, two to-dos would go and the count would be before - 2.
      fireEvent((await screen.findAllByRole('button', { name: /is waiting for you/ }))[row]!, 'longPress');
      await press('Delete');
      await press(answer);
    }
    expect(await count()).toBe(before - 1);
  });

  test('a sister company’s row names that company, and opens no form here', async () => {
    await signIn('manager', 'north');
    const app = await renderScreen('ToDoList', undefined, { stubs: 'others' });
    const open = async (text: RegExp) => {
      fireEvent.press((await screen.findAllByText(text))[0]!);
      await settle();
      return app.routes();
    };
    // This row comes first because it must leave the routes unchanged; the second press adds a
    // route, which would spoil the comparison.
    expect(await open(/ · SOUTH$/)).toEqual(['Opener', 'ToDoList']);
    expect(await open(/\d\d:\d\d$/)).toEqual(['Opener', 'ToDoList', expect.any(String)]);
  });

  test('"select all" takes the loaded rows, and keeps them through a refusal', async () => {
    await signIn('manager');
    await renderScreen('ToDoList');
    await settle();
    const before = await count();
    // The test needs more than the 20 rows of the first page, or there would be nothing left to
    // load after the selection.
    expect(before).toBeGreaterThan(20);
    await press('Select');
    await press('Delete');
    await screen.findByText('Please select what to delete.');
    await press(/^Select all/, 'checkbox');
    await refuse('deleTask');
    await press('Delete');
    await press('OK');
    await screen.findByText('Not now.');
    // Calls the list's handler directly, as nothing scrolls in a test.
    await act(async () => screen.UNSAFE_getByType(FlatList).props.onEndReached());
    await screen.findByRole('checkbox', { name: `Select all ${before} shown` });
    await press('Delete');
    await press('OK');
    // With 25 to-dos, say, the first 20 were selected and the 5 loaded later were not, so 5
    // remain.
    expect(await count()).toBe(before - 20);
    expect(screen.queryByRole('checkbox')).toBeNull();
  });
});

test('notices of points are listed until the back end knows that they were seen', async () => {
  await signIn();
  // Three visits follow: on the first the report that the notices were seen is refused, on the
  // second they are listed again and reported, on the third none is left.
  await refuse('alreadList');
  const app = await renderScreen('CoinList');
  await screen.findByText('Not now.');
  await app.goBack();
  await app.open('CoinList');
  await screen.findByText('Payout made');
  await settle();
  await app.goBack();
  await app.open('CoinList');
  await screen.findByText('No new notices about your points');
});

test('the annual report’s picture is shared or saved, and a closed album is explained', async () => {
  await signIn();
  await renderScreen('AnnualReport', { type: 'list' });
  await settle();
  const share = async (target: string) => {
    // `void` drops the handler's result, so that act gets no promise to wait for.
    act(() => void page.props?.onMessage?.('{"type":"share","data":"data:image/png;base64,QUJD"}'));
    await press(target);
  };
  await share('Share in Moments');
  expect(documents.shared).toMatchObject([{ url: 'data:image/png;base64,QUJD' }]);
  images.maySave = false;
  await share('Save picture');
  await screen.findByText(/may not add to your photos/);
  // One request for each target, so the picture that the album refused is counted as well.
  expect(await requests('saveDataTrack')).toHaveLength(2);
});

test('the switch for notifications shows the system’s state and leads to its settings', async () => {
  await signIn();
  granting.refused = ['notifications'];
  await renderScreen('NoticeSetting');
  await press('Notify me of new messages', 'switch');
  await press('Turn on');
  expect(granting.settingsOpened).toBe(1);
  // The press on the switch changes nothing by itself: with the permission still refused, it stays
  // off.
  expect(screen.getByRole('switch')).not.toBeChecked();
});

test('the annual report opens for the link that started the app, and for its pushed notice', async () => {
  // Has to be in place before the app is rendered, as the start address is asked for early.
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('zarn://annualReport');
  await signIn();
  const app = await renderScreen('Tab', undefined, { below: [] });
  await waitFor(() => expect(app.top().params).toEqual({ type: 'scan' }));
  // Leaves the report first, so that the pushed notice has to open it again with its own type.
  await app.goBack();
  await act(async () => push.open({ msg: { messageType: 14 } }));
  await waitFor(() => expect(app.top().params).toEqual({ type: 'notice' }));
  await screen.findByText(/personreportpages\/\?data=/);
});

test('the number on the tab and the page behind it ask with their own flag', async () => {
  // Collects the flags of all such requests so far in their order, so the page's `false` must
  // follow the tab's `true`.
  const flags = async () => (await requests('getUnreadInfo')).map(({ body }) => fieldsOf(body).raw('flag'));
  await signIn();
  await renderScreen('Tab', undefined, { below: [] });
  await settle();
  expect(await flags()).toEqual([true]);
  fireEvent.press(screen.getByRole('tab', { name: /^Messages/ }));
  await screen.findByText('Work notices');
  await settle();
  expect(await flags()).toEqual([true, false]);
});
