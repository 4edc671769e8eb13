/*
 * Drives the tab screen against a test back end and checks what comes out of it: the selected tab,
 * the open routes, the count on the app's icon and the requests sent. The tests sign in before
 * they open the screen, because the tabs are built from the session when it mounts. Commands then
 * switch the scenario midway, and faked pushes or events such as `ENTER_FOREGROUND` make the app
 * ask again.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { emit, on } from '@/core/events';
import { resetUser } from '@/core/session';
import { checkPermissionOfModule } from '@/core/session/permissions';
import { push } from '@/host/push/index.testing';
import { command, quiet, renderScreen, requests, signIn, withBackEnd } from '@/testing';
import { prompt } from '@/ui/overlays/prompt';
import { pick } from '@/ui/pickers/pick';

withBackEnd();
beforeEach(() => command('reset', { scenario: 'calm' }));

/**
 * Gives the accessible label, not the bare title, so the news is part of it, as in `Work, 5 new`.
 */
const selected = () => screen.getByRole('tab', { selected: true }).props.accessibilityLabel;

const open = () => renderScreen('Tab', undefined, { below: [], stubs: 'others' });

test('a notice that the person taps shows the messages; the app’s icon tells how much waits', async () => {
  await signIn();
  const app = await open();
  // The labels further down show the parts of this sum: 5 at the work tab and 3 messages.
  await waitFor(() => expect(push.badge).toBe(8));
  expect(selected()).toBe('Home');

  // With another screen on top, the tap has to go back to the tabs as well as choose one; the
  // check of the routes covers the first half.
  await app.open('Setting');
  await act(async () => push.open({ msg: JSON.stringify({ messageType: 1 }) }));
  await waitFor(() => expect(selected()).toBe('Messages, 3 new'));
  expect(app.routes()).toEqual(['Tab']);
  await screen.findByText('Your annual leave has been approved.');

  fireEvent.press(screen.getByRole('tab', { name: 'Work, 5 new' }));
  expect(selected()).toBe('Work, 5 new');
  await screen.findByText('Business trip');

  // The scenario changes only what the back end answers. The arriving push makes the app count
  // again, which brings the icon from 8 to 0.
  await act(() => command('reset', { scenario: 'empty' }));
  act(() => push.arrive());
  await waitFor(() => expect(push.badge).toBe(0));
});

test.each([
  ['employee', 'Messages, 3 new'],
  ['manager', 'Home'],
])(
  'a notice tapped after the employee’s session has run out shows the %s this tab: %s',
  async (next, tab) => {
    await signIn();
    await open();
    const started = jest.fn();
    const stop = on('reLaunch', started);
    // The clock stands 14 hours ahead just for the tap, which judges the session at once, before
    // it waits for anything. It is set back right away so that the next login isn't judged by it.
    const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 14 * 3600_000);
    push.open({ msg: JSON.stringify({ messageType: 1 }) });
    clock.mockRestore();
    stop();
    expect(started).toHaveBeenCalledTimes(1);
    await act(quiet);
    // No tab changes yet: the notice is held until somebody has signed in.
    expect(selected()).toBe('Home');

    // Mounting the screen anew stands for the restart. The held notice is taken up then, and leads
    // to the messages only if the same person is back.
    screen.unmount();
    await signIn(next);
    await open();
    await act(quiet);
    expect(selected()).toBe(tab);
  },
);

test('the page of a notice closes what was to be chosen, not what was being typed', async () => {
  await signIn();
  const app = await open();
  await app.open('Setting');
  // Both promises are left open on purpose, to see which one the tapped notice settles. The typed
  // one has to last until the session expires.
  const typed = prompt({ title: 'Why?' });
  const chosen = pick({ title: 'Which?', options: ['A'], label: String });
  await screen.findByText('Which?');
  await act(async () => push.open({ msg: JSON.stringify({ messageType: 1 }) }));
  expect(await chosen).toBeUndefined();
  expect(screen.getByText('Why?')).toBeTruthy();
  act(() => emit('SessionExpired'));
  expect(await typed).toBeUndefined();
});

test('a tapped notice doesn’t take the page for a forced update away', async () => {
  await signIn();
  const app = await open();
  await app.open('ForcedUpdate');
  for (const messageType of [1, 14]) {
    await act(async () => push.open({ msg: JSON.stringify({ messageType }) }));
    // Without this wait the routes could be compared before the notice was dealt with, and the
    // test would pass for nothing.
    await act(quiet);
  }
  expect(app.routes()).toEqual(['Tab', 'ForcedUpdate']);
});

test('a tapped punch reminder opens the punch page that the mobile platform names', async () => {
  await signIn('employee', 'platform');
  const app = await open();
  // Has a `state` and no `msg`, the same shape that `Tab` builds for a voice shortcut.
  await act(async () => push.open({ state: 'clock' }));
  await waitFor(() => expect(app.routes()).toEqual(['Tab', 'ClockNew']));
});

test('nothing stays on the app’s icon of a person who has left', async () => {
  await signIn();
  await open();
  await waitFor(() => expect(push.badge).toBe(8));
  // The screen goes first, so the 0 has to come from the hook for a leaving user and not from the
  // counting in the tabs.
  screen.unmount();
  resetUser();
  expect(push.badge).toBe(0);
});

test('waking asks for the features again, though the work tab was never opened', async () => {
  await signIn('manager');
  await open();
  // The permission must be seen to exist first; otherwise its absence at the end would prove
  // nothing.
  await waitFor(() => expect(checkPermissionOfModule('S010070')).toBe(true));
  await act(quiet);
  await act(() => command('reset', { scenario: 'revoked' }));
  act(() => emit('ENTER_FOREGROUND', 60));
  await waitFor(() => expect(checkPermissionOfModule('S010070')).toBe(false));
});

test('once the company’s services are open again, a waking app is as well', async () => {
  await command('reset', { scenario: 'closed' });
  await signIn();
  await open();
  await screen.findByText(/We are moving house/);
  // The notice is on show by now, so its removal has to come from what the app asks on waking.
  await act(() => command('reset', { scenario: 'calm' }));
  act(() => emit('ENTER_FOREGROUND', 60));
  await waitFor(() => expect(screen.queryByText(/We are moving house/)).toBeNull());
});

test.each([
  ['sandbox', 'moduleStandard'],
  ['platform', 'gridModules'],
])('waking asks the services of %s nothing twice, also with a slow %s', async (company, match) => {
  await signIn('employee', company);
  await open();
  // The tabs look for news a second after they have opened.
  await waitFor(async () => expect(await requests('getSystemHintInfo')).toHaveLength(1));
  await act(quiet);
  // A slow answer leaves 300 ms in which a second caller could send the same request while the
  // first is still under way.
  await command('fault', { match, kind: 'slow', ms: 300 });
  const before = (await requests('')).length;
  act(() => emit('ENTER_FOREGROUND', 60));
  await act(quiet);
  // Cuts off what was asked before waking, so that only the later requests are compared with each
  // other.
  const asked = (await requests('')).slice(before).map(({ url }) => url);
  // Proves that waking asked at all, since an empty list would pass the next check as well.
  expect(asked).toContainEqual(expect.stringContaining('getSystemNotificationQty'));
  // The set drops repeats: three addresses of which two are equal leave two, and the lists differ.
  expect(asked).toEqual([...new Set(asked)]);
});

test('an iPhone doesn’t load the home tab’s web page anew at each visit', async () => {
  await signIn('employee', 'pages');
  await open();
  const page = await screen.findByText(/^http.*\/h5\//);
  fireEvent.press(screen.getByRole('tab', { name: /^Work/ }));
  // The page can no longer be found on the screen, but `page` was taken before the press, so its
  // parents can still be walked.
  expect(screen.queryByText(/^http.*\/h5\//)).toBeNull();
  // It unmounts whatever isn't displayed.
  for (let view = page.parent; view; view = view.parent)
    expect(StyleSheet.flatten(view.props.style)?.display).not.toBe('none');
});
