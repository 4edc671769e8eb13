import { setTextLanguage } from '@/host/locale';

/** The translation table of each language; the app's codes for them stand in `LanguageConfig`. */
export type TableKey = 'zh' | 'en' | 'ko' | 'ja' | 'fr' | 'de' | 'th' | 'hk' | 'vi' | 'tw' | 'ar';
export type Texts = Record<string, string>;
export type Values = Record<string, string | number>;
type Tables = Partial<Record<TableKey, Texts>>;

const tables: Tables = {};
/** Kept apart from the app's own texts: features add theirs when they are first opened, and the packs must still win. */
let packs: Tables = {};
let locale: TableKey = 'en';

const watchers = new Set<() => void>();
let revision = 0;

function textsChanged(): void {
  revision += 1;
  for (const watcher of [...watchers]) watcher();
}

/** Counts up whenever `t` may answer differently: with another language, or other wordings of the tenant. */
export const getRevision = (): number => revision;

export function watchTexts(watcher: () => void): () => void {
  watchers.add(watcher);
  return () => watchers.delete(watcher);
}

/** Texts that were added as a function, which nobody has asked for yet. */
const deferred: Partial<Record<TableKey, (() => Texts)[]>> = {};

/**
 * Given as a function, texts are only evaluated once their language is used. That takes a `require` inside it: the
 * bundler runs default imports at once.
 */
export function addTexts(texts: Partial<Record<TableKey, Texts | (() => Texts)>>): void {
  for (const key of Object.keys(texts) as TableKey[]) {
    const given = texts[key];
    tables[key] ??= {};
    if (typeof given === 'function') deferred[key] = [...(deferred[key] ?? []), given];
    else Object.assign(tables[key], given);
  }
}

/** Puts the tenant's own wording over the app's texts, in place of any other tenant's. */
export function setLanguagePacks(data: Tables): void {
  const isSame = JSON.stringify(data[locale]) === JSON.stringify(packs[locale]);
  packs = data;
  if (!isSame) textsChanged();
}

const tags: Partial<Record<TableKey, string>> = { zh: 'zh-CN', hk: 'zh-HK', tw: 'zh-TW' };

/** The language that the texts are really in: English until a language's table has arrived. */
let shown: TableKey = 'en';

export function setLocale(key: TableKey): void {
  const before = `${locale} ${shown}`;
  locale = key;
  shown = tables[key] ? key : 'en';
  setTextLanguage(tags[shown] ?? shown);
  if (`${locale} ${shown}` !== before) textsChanged();
}

/** For `Intl`. Thai would count Buddhist years, and Arabic write its own digits. */
export const getLanguageTag = (): string => `${tags[locale] ?? locale}-u-ca-gregory-nu-latn`;

/** Simplified or traditional. */
export const readsChinese = (): boolean => locale in tags;

export function getLocale(): TableKey {
  return locale;
}

function find(table: TableKey, key: string): string | undefined {
  for (const evaluate of deferred[table]?.splice(0) ?? []) addTexts({ [table]: evaluate() });
  return packs[table]?.[key] ?? tables[table]?.[key];
}

/** The text of a key in the current language, else in English; `{name}` is replaced by `values.name`. */
export function t(key: string, values?: Values, table: TableKey = locale): string {
  const text = find(table, key) ?? find('en', key) ?? key;
  return values ? signMix(text, values) : text;
}

/** Fills `{name}` from a record, or `{0}`, `{1}` ... from the values in order. Unknown marks stay. */
export function signMix(template: string, ...values: (Values | string | number)[]): string {
  const [first] = values;
  if (first === undefined) return template;
  const fields = typeof first === 'object' ? first : values;
  return template.replace(/\{([^{}]+)\}/g, (mark, name: string) =>
    Object.hasOwn(fields, name) ? String((fields as Values)[name]) : mark,
  );
}
