import { LocalStore, writeCopy } from '@/core/db';
import { getLanguageTag, getLocale } from '@/core/i18n';
import { aliases, table } from './areaCodeTable';
import names from './areaNames.json';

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

/** By English name; `scripts/area-names.ts` writes them. */
const otherNames = () => (names as Record<string, Record<string, string>>)[getLocale()];

export const nameOf = (area: AreaCode): string =>
  isChinese() ? area.name : (otherNames()?.[area.englishName] ?? area.englishName);

/** Without accents, which few people type. */
const plain = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

function inOrder(): AreaCode[] {
  if (isChinese()) return [...dataSet].sort((a, b) => (a.initial < b.initial ? -1 : 1));
  if (!otherNames()) return dataSet;
  const { compare } = new Intl.Collator(getLanguageTag());
  return [...dataSet].sort((a, b) => compare(nameOf(a), nameOf(b)));
}

/** All of them under their first letters; of Chinese names, as they are spoken. Other scripts have no headings. */
export function areaSections(): AreaSection[] {
  const wordOf = (area: AreaCode) => (isChinese() ? area.initial : plain(nameOf(area)).toUpperCase());
  const sections: AreaSection[] = [];
  for (const area of inOrder()) {
    const key = /^[A-ZĐ]/.exec(wordOf(area))?.[0] ?? '';
    if (sections.at(-1)?.key !== key) sections.push({ key, data: [] });
    sections.at(-1)!.data.push(area);
  }
  return sections;
}

/** By the name that is shown, the Chinese or an English one, or by the Chinese initials. */
export function searchAreas(query: string): AreaCode[] {
  const word = plain(query.trim());
  return dataSet.filter((area) =>
    [nameOf(area), area.name, area.englishName, area.initial, ...(aliases[area.englishName] ?? [])].some(
      (name) => plain(name).includes(word),
    ),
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
