import { webLoginId } from './qrLogin';

test.each([
  ['https://web.test/login?UID=abc', 'abc'],
  ['https://web.test/login?lang=en&UID=abc&UID=x', 'abc'],
  ['https://web.test/login?UID=abc?x', undefined],
  ['https://web.test/login?id=abc', undefined],
  ['UFVOQ0h8RDEwMA==', undefined],
])('%s', (code, id) => {
  expect(webLoginId(code)).toBe(id);
});
