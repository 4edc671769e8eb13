/*
 * Runs updatePackage against a fake update host, whose fields decide what is offered and count
 * downloads and installs. A header on the screen stands for the dialog that show brings up. The
 * choice to wait is kept in a variable of the hotUpdate module that nothing here resets, so the
 * test that makes it has to stay last.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { on } from '@/core/events';
import { resetTenant, session } from '@/core/session';
import { updates } from '@/host/updates/index.testing';
import { renderInApp } from '@/testing';
import { updatePackage } from './hotUpdate';

const found = (flag = false) => act(() => updatePackage({ key: 'sandbox', flag }));

beforeEach(async () => {
  Object.assign(updates, { offered: true, steps: [0, 0.5], downloadFails: false, downloads: 0, installs: 0 });
  session.companyResponseData = { verSeven: { showHotUpdate: true } };
  await renderInApp(() => null);
});
afterEach(resetTenant);

test('without a question the package waits for the next start', async () => {
  // With no verSeven, show returns before it emits, while the download itself still runs.
  session.companyResponseData = {};
  await found();
  expect(updates).toMatchObject({ channel: 'sandbox', downloads: 1, installs: 0 });
  expect(screen.queryByRole('header')).toBeNull();
});

test('a download that breaks off leaves nothing in the way', async () => {
  updates.downloadFails = true;
  await found();
  expect(screen.queryByRole('header')).toBeNull();
});

// Neither value leads to a download, so flag alone decides whether reloadapp is emitted.
test.each([false, undefined])('the app starts over only where that was asked for (%s)', async (offered) => {
  updates.offered = offered;
  const startOver = jest.fn();
  const stop = on('reloadapp', startOver);
  await found();
  expect(startOver).not.toHaveBeenCalled();
  await found(true);
  expect(startOver).toHaveBeenCalledTimes(1);
  stop();
});

test('the person restarts now, or is left alone until the next start', async () => {
  await found();
  await act(async () => {
    fireEvent.press(await screen.findByRole('button', { name: 'Restart now' }));
  });
  await screen.findByRole('button', { name: 'At the next start' });
  // restart gives its report up to a second before it installs, so the count rises some time after
  // the press.
  await waitFor(() => expect(updates.installs).toBe(1));

  fireEvent.press(screen.getByRole('button', { name: 'At the next start' }));
  expect(screen.queryByRole('header')).toBeNull();
  await found();
  // Putting off silences the dialog but not the download, so the second package is fetched as
  // well.
  expect(updates.downloads).toBe(2);
  expect(screen.queryByRole('header')).toBeNull();
});
