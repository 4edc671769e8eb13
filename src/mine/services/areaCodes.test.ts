/*
 * Checks the country list, its search and the memory of recently used countries against the real
 * table. The tests share one locale and one local store, so the German case sets the locale back.
 */
import { LocalStore } from '@/core/db';
import { setLocale } from '@/core/i18n/translate';
import { areaSections, keepUsedArea, searchAreas, usedAreas } from './areaCodes';

const all = areaSections().flatMap(({ data }) => data);

test('code and initials tell every country from the others', () => {
  expect(new Set(all.map(({ areaCode, initial }) => areaCode + initial)).size).toBe(all.length);
});

// A query is trimmed, stripped of accents and lowercased, then sought anywhere in a name. Hence
// "UK" also finds Ukraine, 380, and results keep the table's order.
test.each([
  ['reunion', ['262']],
  ['  United K ', ['44']],
  ['yg', ['44']],
  ['香港', ['852']],
  ['Macau', ['853']],
  ['usa', ['1']],
  ['UK', ['380', '44']],
  ['Turkiye', ['90']],
  ['atlantis', []],
])('"%s" finds %j', (query, codes) => {
  expect(searchAreas(query).map(({ areaCode }) => areaCode)).toEqual(codes);
});

test('in German, countries are listed and found by their German names', () => {
  setLocale('de');
  const sections = areaSections();
  const found = searchAreas('osterreich');
  // Restored before the checks, so a failing one can't leave German behind.
  setLocale('en');
  expect(sections.find(({ data }) => data.some(({ areaCode }) => areaCode === '49'))?.key).toBe('D');
  // A section starts whenever the letter changes, so a wrongly sorted list would repeat a key.
  expect(new Set(sections.map(({ key }) => key)).size).toBe(sections.length);
  expect(found).toMatchObject([{ areaCode: '43' }]);
});

test('the last five countries are at hand, each once, also those kept by older releases', () => {
  LocalStore.write((tx) => tx.create('Area', { name: '英国', initial: '', areaCode: '44' }));
  // Seven calls add six rows, as the repeated last country is already among the five shown.
  for (const area of [...all.slice(0, 6), all[5]!]) keepUsedArea(area);
  expect(usedAreas()).toEqual(all.slice(1, 6));
  // The first country has dropped out of those five, so it is stored anew and comes last.
  keepUsedArea(all[0]!);
  expect(usedAreas()).toEqual([...all.slice(2, 6), all[0]]);
  LocalStore.write((tx) => tx.delete(LocalStore.all('Area').slice(1)));
  expect(usedAreas()).toMatchObject([{ areaCode: '44', englishName: '英国' }]);
});
