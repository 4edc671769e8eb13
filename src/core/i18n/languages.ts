import { addTexts, type TableKey, type Texts } from './translate';

/**
 * English and Chinese come with each feature. Any other language is one file with the texts of the whole app,
 * loaded when it is chosen.
 */
const files: Partial<Record<TableKey, () => Promise<{ default: Texts }>>> = {
  ko: () => import('./tables/ko.json'),
  ja: () => import('./tables/ja.json'),
  fr: () => import('./tables/fr.json'),
  de: () => import('./tables/de.json'),
  th: () => import('./tables/th.json'),
  hk: () => import('./tables/hk.json'),
  vi: () => import('./tables/vi.json'),
  tw: () => import('./tables/tw.json'),
  ar: () => import('./tables/ar.json'),
};

export const isLoaded = (key: TableKey): boolean => !files[key];

/** English stands in for a language that isn't there or can't be loaded now. */
export async function loadTable(key: TableKey): Promise<void> {
  const load = files[key];
  if (!load) return;
  try {
    addTexts({ [key]: (await load()).default });
    delete files[key];
  } catch {
    // The next resolution tries again.
  }
}
