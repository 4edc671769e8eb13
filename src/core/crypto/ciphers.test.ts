/*
 * Pins the ciphers, signatures and digests to fixed results, so that a change that other systems
 * couldn't read shows up here. Where a cipher has a way back, the round trip is tested as well,
 * and so is input that must be refused.
 */
import { AppConfig, EnvConfig } from '@/core/config';
import {
  decrypt,
  decryptForMultipleWallet,
  encodeBase64,
  encrypt,
  encryptForMultipleWallet,
  encryptForZarnWallet,
  encryptGateway,
  encryptHASH,
  getSignWithParams,
  guid,
  randomRange,
} from '.';

beforeAll(() => {
  // This runs after the imports, so the functions must read their keys when called, not when
  // loaded. The fixed results below hold for these keys only.
  Object.assign(AppConfig, {
    desKey: 'abcdefgh',
    aesKey: '0123456789abcdef',
    PBKDF2Salt: 'saltsaltsaltsalt',
  });
  Object.assign(EnvConfig, { walletMD5Key: 'key', multipleWalletKey: '0123456789abcdef0123456789abcdef' });
});

test('the message gateway accepts the signature', async () => {
  // The names are given out of order on purpose. Without the third argument the signature has 64
  // hex digits; with `true` it is an MD5 of 32.
  const signed = getSignWithParams({ b: 'x', a: 1 }, '20240101000000');
  await expect(signed).resolves.toBe('8b4db63efef07b11460e9b0b04a875680a193eb95fc45af99a319e2a2044a9a1');
  // MD5 of "a=1".
  await expect(getSignWithParams({ a: 1 }, '', true)).resolves.toBe('3872c9ae3f427af0be0ead09d07ae2cf');
  await expect(getSignWithParams(undefined, '')).rejects.toThrow('参数不可为空');
});

// `idsList` is given first but signed after `a`; the wallet key comes last, and the digest is in
// capitals.
test('the points wallet signs lists in brackets', async () => {
  // MD5 of "a=1&idsList=[1,2]&key=key".
  await expect(encryptForZarnWallet({ idsList: [1, 2], a: 1 })).resolves.toBe(
    '3C0797CF20F4D2B373A2192E1C04DACF',
  );
});

test('the login cipher is the one that the back end reads, and comes back whole', async () => {
  // The text is far longer than the 8192 bytes that `bytesToBase64` takes at a time, and has
  // characters of several bytes, which mustn't break at a seam.
  const text = JSON.stringify({ name: '张三 😀', long: 'x'.repeat(100_000) });
  await expect(encrypt('sandbox')).resolves.toBe('MyxfJSmQo0uoYQq+aRbbHQ==');
  await expect(encrypt(text).then(decrypt)).resolves.toBe(text);
  // Valid Base64, but only three bytes, which is no whole AES block of 16.
  await expect(decrypt('AAAA')).rejects.toThrow();
});

test('payment wallet records come back equal', async () => {
  const record = { amount: '12.50', name: '张三' };
  await expect(encryptForMultipleWallet(record)).resolves.toBe(
    '6TFopv+AQAaNWvrFMH1hh/yThhRDZ0XmpTeQYJDLzwV1erUm9hzZQGgkC27knwOs',
  );
  await expect(encryptForMultipleWallet(record).then(decryptForMultipleWallet)).resolves.toEqual(record);
  // A text that isn't a record has to fail on the round trip instead of coming back as a string.
  await expect(encryptForMultipleWallet('no record').then(decryptForMultipleWallet)).rejects.toThrow();
});

test('digests and encodings work on UTF-8', async () => {
  // "张" takes three bytes in UTF-8, so seven bytes are encoded here.
  expect(encodeBase64('app:张')).toBe('YXBwOuW8oA==');
  expect(encryptHASH('张')).toBe('f56a049fcc23f1ebfce1fdd64cb24f4055bc519acf2e910ae39d43083a1cecf6');
  await expect(encryptGateway('张', 'key')).resolves.toBe(
    '556841d282c3faa0ee11fc15ab281f1c43e762dc0be93af95573da58bec51edc',
  );
});

test('random texts are as long as asked, and never the same', () => {
  expect(randomRange(32)).toMatch(/^[A-Za-z0-9]{32}$/);
  // The fixed 4 and the 8, 9, a or b mark a random UUID, version 4.
  expect(guid()).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);
  expect(new Set(Array.from({ length: 100 }, () => randomRange(8) + guid())).size).toBe(100);
});
