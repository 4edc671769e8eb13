/*
 * Checks the assembled agreement in English and Chinese: the same headings and clauses in the same
 * order, and the numbering that `toTexts` derives.
 */
import { getServerLanguage } from './index';

test('both languages hold the whole agreement, numbered alike', () => {
  const numbers = (text: string) => text.match(/^\d+\.(\d+)?(?= )/gm);
  const english = getServerLanguage('en');
  const chinese = getServerLanguage('zh');
  expect(numbers(english)).toHaveLength(109);
  expect(numbers(chinese)).toEqual(numbers(english));
  // The heading counts as the first text, so clause 4.39 is the section's fortieth, keyed "forty"
  // without a ones part.
  expect(english).toContain('\n4.39 If you are under the age');
});
