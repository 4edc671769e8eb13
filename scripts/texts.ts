/** All texts of the app, for the scripts that check and convert them. */
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import agreementEn from '../src/core/i18n/agreement/en';
import { toTexts } from '../src/core/i18n/agreement/toTexts';
import agreementZh from '../src/core/i18n/agreement/zh';

export type Texts = Record<string, string>;

export interface Feature {
  folder: string;
  en: Texts;
  zh: Texts;
}

export const root = join(__dirname, '..');

/**
 * Relative to the root and with forward slashes on Windows too, so that the filters below can
 * compare path endings.
 */
export const files = readdirSync(join(root, 'src'), { recursive: true, encoding: 'utf8' })
  .map((file) => `src/${file.replaceAll('\\', '/')}`)
  .filter((file) => /\.tsx?$/.test(file));

const textsOf = (folder: string, language: string): Texts =>
  require(join(root, folder, 'texts', language)).default;

/**
 * `src/account/texts/en.ts` gives the folder `src/account`. A folder with `en.ts` but no `zh`
 * beside it makes loading this module fail.
 */
export const features: Feature[] = files
  .filter((file) => file.endsWith('/texts/en.ts'))
  .map((file) => dirname(dirname(file)))
  .map((folder) => ({ folder, en: textsOf(folder, 'en'), zh: textsOf(folder, 'zh') }));

/**
 * All features share one set of keys: where two have the same key, the later one wins, and the
 * agreement's texts win over both.
 */
export const english: Texts = Object.assign({}, ...features.map(({ en }) => en), toTexts(agreementEn));
export const chinese: Texts = Object.assign({}, ...features.map(({ zh }) => zh), toTexts(agreementZh));

/** The languages that have one table for the whole app. */
export const tableKeys = ['ko', 'ja', 'fr', 'de', 'th', 'hk', 'vi', 'tw', 'ar'];

const pathOf = (table: string) => join(root, 'src/core/i18n/tables', `${table}.json`);

export const readTable = (table: string): Texts => JSON.parse(readFileSync(pathOf(table), 'utf8'));

/** Sorted by key, so that changes of several people merge. */
export function writeTable(table: string, texts: Texts): void {
  // Compares by character code rather than by a locale's rules, so the order is the same on every
  // machine.
  const sorted = Object.entries(texts).sort(([a], [b]) => (a < b ? -1 : 1));
  writeFileSync(pathOf(table), `${JSON.stringify(Object.fromEntries(sorted), null, 2)}\n`);
}
