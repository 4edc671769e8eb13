/*
 * Tests the setup of beacon boxes, from sorting the scanned ones to writing each and reporting it
 * to the back end. `boxes.take` and `boxes.renumber` stand for the hardware and decide whether a
 * write succeeds, while `requests` tells what the back end received. Comparing the two shows the
 * rule behind most cases: a box is reported only after it was written, and either step can fail by
 * itself.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { BeaconConfigService } from '@/core/net/beaconConfig';
import { session } from '@/core/session';
import { boxes } from '@/host/boxes/index.testing';
import type { ScannedBox } from '@/host/boxes/types';
import { command, quiet, renderScreen, requests, signIn, withBackEnd } from '@/testing';
import { beaconUuid, thirdBeaconUuid } from '../../../sandbox/data/places';
import { freshBoxes } from '../../../sandbox/devices/boxes';
import { BOX_PATIENCE_MS } from './services/askBox';
import { renumbering } from './services/renumbering';
import { configureBox, splitBoxes } from './services/thirdGenBoxes';

withBackEnd();
afterEach(() => jest.useRealTimers());

/**
 * Their majors are 30002, 30003 and 30004, in this order.
 */
const three = freshBoxes(3).map((box) => ({ ...box, deviceName: box.name })) as unknown as ScannedBox[];
/**
 * The majors in the order of their reports; each report's body is a list, of which the first box
 * is read.
 */
const reported = async () =>
  (await requests('app/updateBeaconInfo')).map(({ body }) => (body as ScannedBox[])[0]!.major);

async function openRun(onLeft?: () => void) {
  await signIn('manager');
  const app = await renderScreen('DeviceConfigView', { data: three, uuid: 'U', successCallBack: onLeft });
  // The company's own keys may arrive only now, and would take the place of these.
  await act(quiet);
  session.configCenter = { 'Disable.Tamper.Secret.Key': 'tamper', 'TOTP.Secret.Key': 'totp' };
  return app;
}

test('a box is listed once, and only if it is the company’s', () => {
  const box = (macAddress: string, major: string, modifyCount: number, uuid = '') =>
    ({ macAddress, major, modifyCount, uuid }) as ScannedBox;
  // "a" was seen twice. "b" matches major 2 in spite of its leading zero, and its count of 255
  // puts it with the untouched ones, as 0 does. No company box has the major of "c". "d" has the
  // company's uuid in other letter case, "e" a foreign one.
  const near = [
    box('a', '1', 0),
    box('a', '1', 0),
    box('b', '02', 255),
    box('c', '9', 0),
    box('d', '1', 3, 'own'),
    box('e', '1', 3, 'other'),
  ];
  // Major 1 stands twice in the company's list, which must not double a box either.
  const { undo, did } = splitBoxes(
    near,
    ['1', '1', '2'].map((major) => ({ major, uuid: 'OWN' })),
  );
  expect([undo, did].map((list) => list.map(({ macAddress }) => macAddress))).toEqual([['a', 'b'], ['d']]);
});

test('a run with a failure is no success, and the next one takes the failed box alone', async () => {
  const written: string[] = [];
  const phoneTime = () => Date.now() / 1000;
  // The phone is late by half a minute.
  jest.spyOn(BeaconConfigService, 'getSystemTime').mockImplementationOnce(async () => phoneTime() + 30);
  // `push` returns the new length, so just the second write is refused, and refused ones are
  // recorded too. The others need both keys and a time within 5 s of the server's, which is 30 s
  // ahead of the phone's.
  boxes.take = async ({ macAddress, key, TOTPKey, deviceTime }) =>
    written.push(macAddress) !== 2 &&
    key === 'tamper' &&
    TOTPKey === 'totp' &&
    Math.abs(Number(deviceTime) - phoneTime() - 30) < 5;
  await openRun();
  fireEvent.press(screen.getByRole('button', { name: 'Start' }));
  await screen.findByText('Not all boxes were set up.');
  // Progress counts successes: two of three, with the failed box named below.
  await waitFor(() => expect(screen.getByRole('progressbar')).toHaveAccessibilityValue({ now: 2, max: 3 }));
  screen.getByText('ZB-30003');

  await act(() => new Promise((later) => setTimeout(later, 1000)));
  fireEvent.press(screen.getByRole('button', { name: 'Try the others again' }));
  await screen.findByText('All boxes are set up.');
  // The first three entries are the first run's, so whatever follows belongs to the second.
  expect(written.slice(3)).toEqual([three[1]!.macAddress]);
  // 30003 comes last, since it was reported only once its second write had succeeded.
  expect(await reported()).toEqual(['30002', '30004', '30003']);
});

test('a box that was written but not reported can be reported later', async () => {
  // The changed count and the uuid make it a box that is set up already, so it is looked for under
  // that tab. No report of it has been sent yet.
  const written = { ...three[0]!, modifyCount: 1, uuid: thirdBeaconUuid };
  boxes.near = [written];
  boxes.take = async () => true;
  await signIn('manager');
  session.configCenter = { 'Disable.Tamper.Secret.Key': 'tamper', 'TOTP.Secret.Key': 'totp' };
  await renderScreen('Change3GBluetooth');
  fireEvent.press(await screen.findByRole('tab', { name: 'Set up' }));
  fireEvent.press(await screen.findByRole('button', { name: /ZB-30002/ }));
  fireEvent.press(await screen.findByRole('button', { name: 'Start' }));
  await screen.findByText('All boxes are set up.');
  expect(await reported()).toEqual(['30002']);
});

test('leaving ends the run once the box at hand is reported', async () => {
  // Holds the write open until the test calls `answer`, so that the screen can be left in the
  // middle of it.
  let answer = (_: boolean) => {};
  boxes.take = () => new Promise((resolve) => (answer = resolve));
  const onLeft = jest.fn();
  const app = await openRun(onLeft);
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Start' })));
  await app.goBack();
  expect(onLeft).not.toHaveBeenCalled();
  answer(true);
  await act(quiet);
  // Of three boxes only the one being written was reported, and the callback came once, after
  // that.
  expect([await reported(), onLeft.mock.calls.length]).toEqual([['30002'], 1]);
});

test('no box is touched without both keys', async () => {
  const take = jest.fn();
  boxes.take = take;
  await openRun();
  // Replaces both keys from `openRun` by a single one.
  session.configCenter = { 'Disable.Tamper.Secret.Key': 'tamper' };
  fireEvent.press(screen.getByRole('button', { name: 'Start' }));
  await screen.findByText(/keys for the boxes are missing/);
  expect(take).not.toHaveBeenCalled();
});

test('a box that never answers is given up and disconnected', async () => {
  jest.useFakeTimers();
  boxes.take = () => new Promise(() => {});
  const run = configureBox(three[0]!, { tamperKey: 'k', TOTPKey: 't' }, () => 1);
  // Fake time passes the whole patience at once. The run must then give false and leave no box
  // connected, though the promise of `take` stays open.
  await jest.advanceTimersByTimeAsync(BOX_PATIENCE_MS);
  expect([await run, boxes.connected]).toEqual([false, '']);
});

test('a renumbered box whose report was refused is reported again, not written again', async () => {
  await signIn('manager');
  // The first write fails, later ones succeed.
  const write = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(true);
  boxes.renumber = write;
  // The returned function remembers between calls what is done already, so the three calls below
  // must use the same one.
  const renumber = renumbering({
    uuid: beaconUuid,
    major: '10018',
    minor: '2001',
    newMajor: '10019',
    newMinor: '2001',
    macAddress: 'unKnown',
    deviceName: '',
  });
  await command('fault', { match: 'MajorMinor', kind: 'refuse', text: 'Not now', times: 1 });
  // The box refuses, so nothing is reported. The second call writes and meets the back end's
  // refusal; the third only reports. That makes two writes and two reports.
  expect(await renumber()).toMatchObject({ is: 'refused' });
  await expect(renumber()).rejects.toMatchObject({ text: 'Not now' });
  expect(await renumber()).toMatchObject({ is: 'accepted' });
  expect([write.mock.calls.length, (await requests('MajorMinor')).length]).toEqual([2, 2]);
  // The old identity carries the address along with the numbers; the new one is numbers and uuid
  // alone.
  const [old, next] = write.mock.lastCall!;
  expect([old, next]).toEqual([
    { uuid: beaconUuid, major: '10018', minor: '2001', macAddress: 'unKnown' },
    { uuid: beaconUuid, major: '10019', minor: '2001' },
  ]);
});
