import { LocalStore, writeCopy } from '@/core/db';
import { getLocale } from '@/core/i18n';
import { table } from './areaCodeTable';

/** A country or region. Code and initials together are its identity: several share a code. */
export interface AreaCode {
  areaCode: string;
  initial: string;
  name: string;
  englishName: string;
}

export interface AreaSection {
  key: string;
  data: AreaCode[];
}

const dataSet: AreaCode[] = table.map(([areaCode, initial, name, englishName]) => ({
  areaCode,
  initial,
  name,
  englishName,
}));

const isChinese = () => getLocale() === 'zh';

export const nameOf = (area: AreaCode): string => (isChinese() ? area.name : area.englishName);

/** Without accents, which few people type. */
const plain = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

/** All of them under their first letters; of Chinese names, as they are spoken. */
export function areaSections(): AreaSection[] {
  const wordOf = (area: AreaCode) => (isChinese() ? area.initial : plain(area.englishName).toUpperCase());
  const sorted = isChinese() ? [...dataSet].sort((a, b) => (a.initial < b.initial ? -1 : 1)) : dataSet;
  const sections: AreaSection[] = [];
  for (const area of sorted) {
    const key = wordOf(area)[0]!;
    if (sections.at(-1)?.key !== key) sections.push({ key, data: [] });
    sections.at(-1)!.data.push(area);
  }
  return sections;
}

/** By either name, whatever the language, or by the Chinese initials. */
export function searchAreas(query: string): AreaCode[] {
  const text = query.trim();
  const word = plain(text);
  return dataSet.filter(
    ({ name, englishName, initial }) =>
      name.includes(text) || plain(englishName).includes(word) || initial.toLowerCase().includes(word),
  );
}

const SHOWN = 5;

/** Those chosen before on this phone, by whomever. */
export function usedAreas(): AreaCode[] {
  return LocalStore.all('Area')
    .slice(-SHOWN)
    .map((row) => {
      const known = dataSet.find((area) => area.areaCode === row.areaCode && area.initial === row.initial);
      return known ?? { ...row, englishName: row.name };
    });
}

export function keepUsedArea({ areaCode, initial, name }: AreaCode): void {
  if (usedAreas().some((used) => used.areaCode === areaCode && used.initial === initial)) return;
  writeCopy((tx) => tx.create('Area', { user_id: '', name, initial, areaCode }));
}
