import { session } from '@/core/session';
import { command, requests, signIn, withBackEnd } from '@/testing/backEnd';
import { appRecordLog, httpLog, localActionLog } from './index';
import { setLogUserInfo, uploadLogs } from './upload';

withBackEnd();

test('records reach the log service once, in batches, without secrets or people’s data', async () => {
  await signIn();
  setLogUserInfo();
  for (let at = 0; at < 60; at++) appRecordLog('Probe', `${at} token=hidden`);
  httpLog('Probe', 'error', { errorCode: 500 }, 'https://h/path?Address=hidden', { body: 'hidden' });
  httpLog('Probe', 'success', { name: 'hidden' }, 'https://h/path');
  localActionLog('hidden');
  await command('fault', { match: 'app-log', kind: 'status', status: 500, times: 1 });
  for (const _ of [1, 2, 3]) await uploadLogs();

  expect(await requests('app-log')).toHaveLength(3);
  const all = await command<{ source: string }[]>('logs');
  const own = all.filter(({ source }) => source === 'Probe');
  expect(own).toHaveLength(61);
  expect(own.at(-1)).toMatchObject({ url: 'https://h/path', personId: session.loginResponseData?.PersonID });
  expect(JSON.stringify(all)).not.toContain('hidden');
});
