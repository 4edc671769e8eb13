/** Names every text key that a person would see instead of a text. `--unused` also lists texts that nothing shows. */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

type Texts = Record<string, string>;
type Language = 'en' | 'zh';

interface Feature {
  folder: string;
  en: Texts;
  zh: Texts;
}

const root = join(__dirname, '..');
/** Loaded whatever the feature. */
const shared = ['src/core/i18n', 'src/ui', 'src/app'];
/** Approvals show forms, and so load their texts. */
const owns = (folder: string, file: string) =>
  file.startsWith(`${folder}/`) || (folder === 'src/forms' && file.startsWith('src/approvals/'));
/** Counts its own keys. */
const agreement = 'src/core/i18n/agreement/';

const files = readdirSync(join(root, 'src'), { recursive: true, encoding: 'utf8' })
  .map((file) => `src/${file.replaceAll('\\', '/')}`)
  .filter((file) => /\.tsx?$/.test(file));

const textsOf = (folder: string, language: Language): Texts =>
  require(join(root, folder, 'texts', language)).default;
const features: Feature[] = files
  .filter((file) => file.endsWith('/texts/en.ts'))
  .map((file) => dirname(dirname(file)))
  .map((folder) => ({ folder, en: textsOf(folder, 'en'), zh: textsOf(folder, 'zh') }));

const problems = new Set<string>();
const holders = new Map<string, Feature[]>();
const marks = (text: string) => [...new Set(text.match(/\{\w+\}/g))].sort().join(' ') || 'none';

for (const feature of features) {
  const { folder, en, zh } = feature;
  for (const key of new Set([...Object.keys(en), ...Object.keys(zh)])) {
    const others = holders.get(key) ?? [];
    holders.set(key, [...others, feature]);
    if (others[0] && (others[0].en[key] !== en[key] || others[0].zh[key] !== zh[key])) {
      problems.add(
        `${key}: one text in ${others[0].folder}, another in ${folder}; the one loaded last shows in both`,
      );
    }
    if (en[key] === undefined || zh[key] === undefined) {
      problems.add(`${key}: no text in ${en[key] === undefined ? 'en' : 'zh'} (${folder})`);
    } else if (marks(en[key]) !== marks(zh[key])) {
      problems.add(`${key}: placeholders ${marks(en[key])} in en, ${marks(zh[key])} in zh (${folder})`);
    }
  }
}

const keys = [...holders.keys()];
const used = new Set<string>();
/** A key as it stands in quotes; with a second group, only its beginning: `mobile.consts.week.${day}`. */
const literal = /(?:\bt\(\s*['"`]|['"`](?=mobile\.(?:module|consts)\.\w))([\w.]+)(\$\{)?/g;
const sources = files
  .filter((file) => !/\/texts\/|\.test\.tsx?$/.test(file) && !file.startsWith(agreement))
  .map((file) => ({ file, code: readFileSync(join(root, file), 'utf8') }));

for (const { file, code } of sources) {
  for (const { index, 1: text = '', 2: more } of code.matchAll(literal)) {
    const found = more || text.endsWith('.') ? keys.filter((key) => key.startsWith(text)) : [text];
    const owners = found.flatMap((key) => holders.get(key) ?? []);
    for (const key of found) used.add(key);
    if (owners.some(({ folder }) => shared.includes(folder) || owns(folder, file))) continue;
    const place = `${file}:${code.slice(0, index).split('\n').length}`;
    const trouble = owners[0] ? `its text stands in ${owners[0].folder}, which may not be loaded` : 'no text';
    problems.add(`${place}  ${text}: ${trouble}`);
  }
}

// Older keys look like any other word.
const isQuoted = (key: string) => !key.includes('.') && sources.some(({ code }) => code.includes(`'${key}'`));
const unused = keys.filter((key) => !used.has(key) && !isQuoted(key));
for (const problem of problems) console.log(problem);
console.log(`${keys.length} texts, ${problems.size} problems, ${unused.length} texts that nothing shows`);
if (process.argv.includes('--unused')) console.log(unused.join('\n'));
process.exitCode = problems.size > 0 ? 1 : 0;
