/*
 * Checks that secrets are masked, that harmless details stay readable, and that lines reach the
 * row of their day. Logged lines wait in memory until a timer writes them, so the tests use fake
 * timers and advance them before they read `days`. A crash skips that wait and takes the
 * remembered requests along.
 */
import { LocalStore } from '@/core/db';
import { appRecordLog, httpLog, localActionLog } from './index';
import { redact } from './redact';

const days = () => LocalStore.all('APPLog').map(({ datecode, action }) => [datecode, action]);

beforeEach(() => {
  // Months count from zero: this is 5 January, one second before midnight, so that a test can step
  // into the next day.
  jest.useFakeTimers({ now: new Date(2026, 0, 5, 23, 59, 59) });
  // Empties the store only. Waiting lines and their timer live in the module and outlast a test,
  // so a test that logs must let its lines be written.
  LocalStore.write((tx) => tx.delete(LocalStore.all('APPLog')));
});
afterEach(() => jest.useRealTimers());

test.each([
  ['a field', { user: 'x', password: 'abc', refreshToken: 'abc' }],
  ['a field of JSON text', '{"data":{"SessionId":"abc"}}'],
  ['JSON within JSON', { body: JSON.stringify({ inner: JSON.stringify({ pwd: 'abc' }) }) }],
  ['JSON amid a phrase', '接口错误:http://h/x{"headers":{"Authorization":"Bearer abc"}}{"phoneNum":"abc"}'],
  ['escaped JSON amid a phrase', '失败:{"body":"{\\"token\\":\\"abc\\",\\"a\\":1}"}'],
  ['a quote within a secret', `failed: ${JSON.stringify({ password: 'x"abc\\' })}`],
  [
    'a quote within a secret in JSON text',
    `failed: ${JSON.stringify({ a: JSON.stringify({ pwd: 'x"abc\\' }) })}`,
  ],
  ['a secret that is cut off', 'failed: {"password":"x abc'],
  ['a query', 'http://h/x?sessionID=abc&b=1'],
  ['a query with an apostrophe', "http://h/x?password=x'abc&b=1"],
  ['a query within a query', 'http://h/x?value=day%3D1%26sessionId%3Dabc&b=1'],
  ['a forwarded path', { Url: 'Form/List?a=1&token=abc' }],
  ['a value of the config centre', { 'TOTP.Secret.Key': 'abc', 'ZarnMap.Config.AK.iOS': 'abc' }],
  ['the key of a beacon box', { TOTPKey: 'abc', securityKey: 'abc' }],
  [
    'an authorization in a path',
    'http://h/deviceCloud/x/groupDevice/mobile/G1/abc http://h/x/authTime/mobile/abc',
  ],
  ['a bare session token', 'login with eyJhbGci.eyJleHAabc.sigabc'],
  ['a picture', { file: 'abc'.repeat(100) }],
])('no secret enters a log: %s', (_, value) => {
  // Every row spells its secret with 'abc', so a mask that stops early, say at a quote, leaves it
  // visible.
  expect(redact(value)).not.toContain('abc');
});

test.each([
  { body: '{"code":"123456"}' },
  '接口错误:http://h/x{"errorCode":10000}{"body":"{\\"code\\":\\"123456\\"}"}',
])('nor a code that was sent to somebody: %j', (value) => {
  // The name `code` alone hides nothing; it takes a quoted value of four to eight digits.
  expect(redact(value)).not.toContain('123456');
});

test('what tells of the phone and the request stays readable', () => {
  const line = 'http://h/x?companyCode=demo4&personId=7{"phoneModel":"P9","errorCode":500}';
  expect(redact(line)).toBe(line);
  // Once as plain JSON and once stringified again, where the quotes carry backslashes. The mask
  // must end with the secret, or `phoneModel` would be lost.
  for (const level of [(text: string) => text, JSON.stringify]) {
    const sent = (pwd: string) => `failed: ${level(JSON.stringify({ pwd, phoneModel: 'P9' }))}`;
    expect(redact(sent('a"b\\'))).toBe(sent('***'));
  }
});

test('a long text without a break takes no longer than its length', () => {
  const start = performance.now();
  redact(`face:${'a'.repeat(3_000_000)}`);
  redact(`face:${'"a.'.repeat(300_000)}`);
  expect(performance.now() - start).toBeLessThan(2000);
});

test('actions are written in batches, each to its own day', () => {
  localActionLog('打开APP');
  localActionLog('password=abc');
  expect(days()).toEqual([]);
  // Moves the clock without running the timer, so one batch holds lines of two days.
  jest.setSystemTime(new Date(2026, 0, 6, 0, 0, 1));
  localActionLog('点击手机返回键');
  jest.advanceTimersByTime(2000);
  expect(days()).toEqual([
    [20260105, '23:59:59.000 打开APP\r\n23:59:59.000 password=***\r\n'],
    [20260106, '00:00:01.000 点击手机返回键\r\n'],
  ]);
});

test('the log neither grows without end nor stays for ever', () => {
  // Seven days before 5 January is 20251229; rows up to that day go with the next write.
  LocalStore.write((tx) => tx.create('APPLog', { datecode: 20251220, action: 'old' }));
  // About 219,000 characters, of which a day keeps the last 60,000 at most.
  for (let i = 0; i < 1000; i += 1) localActionLog(`${i} ${'x '.repeat(100)}`);
  jest.advanceTimersByTime(2000);
  const [[datecode, action] = []] = days();
  expect(days()).toHaveLength(1);
  expect(datecode).toBe(20260105);
  expect(String(action).length).toBeLessThan(100_000);
  // The cut falls after a line break, so the text starts with a whole line and still ends with the
  // newest.
  expect(action).toMatch(/^23:59:59.000 \d+ x[\s\S]* 999 x/);
});

test('a crash is kept at once, with what was asked before it, and told to the developer', () => {
  const told = jest.spyOn(console, 'error').mockImplementation(() => {});
  const options = { method: 'POST', headers: { Authorization: 'Bearer abc' }, body: '{"face":"xyz"}' };
  // With a URL the record stays in memory, and only a crash brings it to the store.
  httpLog('request/ClockNew', 'error', { errorCode: 500 }, 'http://h/verifyPersonFace', options);
  const payout = { body: '{"data":"xyz"}' };
  httpLog('request/MultipleWithdraw', 'error', { errorCode: 500 }, 'http://h/notify/wallet/withdraw', payout);
  appRecordLog('crash', 'TypeError: x at password=xyz');
  expect(told.mock.calls).toEqual([['TypeError: x at password=***']]);
  told.mockRestore();
  const text = String(days()[0]?.[1]);
  expect(text).toContain('[crash] TypeError: x');
  expect(text).toContain('request/ClockNew error http://h/verifyPersonFace {"errorCode":500}');
  expect(text).toContain('附件Base64');
  // Neither `face` nor `data` is a masked name; the rules for these two URLs keep 'xyz' out.
  expect(text).not.toMatch(/abc|xyz/);
  // The log replaces the body in a copy, never in the caller's request.
  expect(options.body).toContain('xyz');
});
