import { LocalStore } from '@/core/db';
import { areaSections, keepUsedArea, searchAreas, usedAreas } from './areaCodes';

const all = areaSections().flatMap(({ data }) => data);

test('code and initials tell every country from the others', () => {
  expect(new Set(all.map(({ areaCode, initial }) => areaCode + initial)).size).toBe(all.length);
});

test.each([
  ['reunion', ['262']],
  ['  United K ', ['44']],
  ['yg', ['44']],
  ['香港', ['852']],
  ['atlantis', []],
])('"%s" finds %j', (query, codes) => {
  expect(searchAreas(query).map(({ areaCode }) => areaCode)).toEqual(codes);
});

test('the last five countries are at hand, each once, also those kept by older releases', () => {
  LocalStore.write((tx) => tx.create('Area', { name: '英国', initial: '', areaCode: '44' }));
  for (const area of [...all.slice(0, 6), all[5]!]) keepUsedArea(area);
  expect(usedAreas()).toEqual(all.slice(1, 6));
  keepUsedArea(all[0]!);
  expect(usedAreas()).toEqual([...all.slice(2, 6), all[0]]);
  LocalStore.write((tx) => tx.delete(LocalStore.all('Area').slice(1)));
  expect(usedAreas()).toMatchObject([{ areaCode: '44', englishName: '英国' }]);
});
