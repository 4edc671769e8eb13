/*
 * Runs the log functions and the upload together: records go into one queue in the module, and
 * `uploadLogs` empties it against the test back end or a mocked request. Both tests share that
 * queue and the count of failures, and both need a signed-in user first, since nothing is sent
 * without one.
 */
import { session } from '@/core/session';
import * as http from '@/host/http';
import { command, requests, signIn, withBackEnd } from '@/testing/backEnd';
import { appRecordLog, httpLog, localActionLog } from './index';
import { setLogUserInfo, startLogUpload, uploadLogs } from './upload';

withBackEnd();
afterEach(() => void jest.useRealTimers());

test('records reach the log service once, in batches, without secrets or people’s data', async () => {
  await signIn();
  // Each record takes the user's ids at the moment it is logged, so this has to come before the
  // first one.
  setLogUserInfo();
  for (let at = 0; at < 60; at++) appRecordLog('Probe', `${at} token=hidden`);
  httpLog('Probe', 'error', { errorCode: 500 }, 'https://h/path?Address=hidden', { body: 'hidden' });
  httpLog('Probe', 'success', { name: 'hidden' }, 'https://h/path');
  localActionLog('hidden');
  await command('fault', { match: 'app-log', kind: 'status', status: 500, times: 1 });
  for (const _ of [1, 2, 3]) await uploadLogs();

  // The first call meets the 500 and keeps its records; the second sends 50 and then the rest; the
  // third finds nothing waiting.
  expect(await requests('app-log')).toHaveLength(3);
  const all = await command<{ source: string }[]>('logs');
  const own = all.filter(({ source }) => source === 'Probe');
  expect(own).toHaveLength(61);
  expect(own.at(-1)).toMatchObject({ url: 'https://h/path', personId: session.loginResponseData?.PersonID });
  expect(JSON.stringify(all)).not.toContain('hidden');
});

test('a log service that fails is asked less often', async () => {
  await signIn();
  setLogUserInfo();
  appRecordLog('Probe', 'waits');
  jest.useFakeTimers();
  const ask = jest.spyOn(http, 'fetchRequest').mockRejectedValue({ errorCode: 503 });
  const stop = startLogUpload();
  // The calls at 30 s and 60 s still come at the normal pace, because the next pause is set before
  // the upload has failed.
  await jest.advanceTimersByTimeAsync(60_000);
  ask.mockClear();
  await jest.advanceTimersByTimeAsync(1_200_000);
  expect(ask.mock.calls.length).toBeGreaterThan(19);
  // A steady 30 s would give 40 calls in these 20 minutes; 20 calls would mean a pause of 60 s on
  // average.
  expect(ask.mock.calls.length).toBeLessThan(35);
  stop();
  ask.mockRestore();
});
