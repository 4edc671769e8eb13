/*
 * Checks how marks are filled and which table answers a key; the second test builds on module-wide
 * tables, packs and locale, so its steps depend on their order.
 */
import { addTexts, setLanguagePacks, setLocale, signMix, t } from './translate';

test.each([
  ['{0} and {0}', ['a'], 'a and a'],
  ['{0} is bound in {1}', ['138', 'sandbox'], '138 is bound in sandbox'],
  ['{name} has {count}', [{ name: '{count}', count: 2 }], '{count} has 2'],
  ['{0} of {1}', ['$&'], '$& of {1}'],
  ['{0}', [], '{0}'],
] as const)('signMix(%j, %j)', (template, values, filled) => {
  // Filling takes a single pass, so a value such as '{count}' is not filled in turn, and '$&'
  // stays literal.
  expect(signMix(template, ...values)).toBe(filled);
});

test('a text comes from the tenant, then from the language, then from English', () => {
  addTexts({ en: { a: 'a', b: 'b {x}' }, zh: { a: '甲' } });
  setLocale('zh');
  expect([t('a'), t('b', { x: 1 }), t('a', undefined, 'en'), t('missing')]).toEqual([
    '甲',
    'b 1',
    'a',
    'missing',
  ]);

  setLanguagePacks({ zh: { a: '甲方', c: '丙方' } });
  // A feature opened later must not hide the tenant's wording.
  addTexts({ zh: { c: '丙' } });
  expect([t('a'), t('c')]).toEqual(['甲方', '丙方']);

  setLanguagePacks({});
  expect([t('a'), t('c')]).toEqual(['甲', '丙']);
});
