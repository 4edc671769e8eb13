/*
 * Checks how a scanned code is turned into the id of a waiting login, and how the state in the
 * back end's answer decides whether answering that login worked.
 */
import { command, signIn, withBackEnd } from '@/testing/backEnd';
import { answerWebLogin, webLoginId } from './qrLogin';

withBackEnd();

// Only the first 'UID=' is cut out and the rest stays as it was, so 'x=1&UID=42' gives 'x=1&42'.
// An empty id, a second '?' or a query without 'UID=' gives undefined.
test.each([
  ['https://web.test/login?UID=abc', 'abc'],
  ['https://web.test/login?x=1&UID=42', 'x=1&42'],
  ['https://web.test/login?UID=abc&lang=en&UID=x', 'abc&lang=en&UID=x'],
  ['https://web.test/login?UID=', undefined],
  ['https://web.test/login?UID=abc?x', undefined],
  ['https://web.test/login?id=abc', undefined],
  ['UFVOQ0h8RDEwMA==', undefined],
])('%s', (code, id) => {
  expect(webLoginId(code)).toBe(id);
});

// State 2 is a success only for someone who turned the login down; after accepting, it means that
// the login didn't happen.
test.each([
  [true, 1, true],
  [true, 2, false],
  [true, -1, false],
  [false, 2, true],
])('a web login answered with %s, and the page with %d, is done: %s', async (isAccepted, state, isDone) => {
  await signIn();
  const text = JSON.stringify({ result: true, data: { state } });
  await command('fault', { match: 'CheckQRLogin', kind: 'status', status: 200, text });
  expect(await answerWebLogin('abc', isAccepted)).toBe(isDone);
});
