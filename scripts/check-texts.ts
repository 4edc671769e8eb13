/** Names every text key that a person would see instead of a text. `--unused` also lists texts that nothing shows. */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { english, type Feature, features, files, readTable, root, tableKeys } from './texts';

/** Loaded whatever the feature. */
const shared = ['src/core/i18n', 'src/ui', 'src/app'];
/** Approvals show forms, and so load their texts. */
const owns = (folder: string, file: string) =>
  file.startsWith(`${folder}/`) || (folder === 'src/forms' && file.startsWith('src/approvals/'));
/** Counts its own keys. */
const agreement = 'src/core/i18n/agreement/';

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

for (const table of tableKeys) {
  const texts = readTable(table);
  if (Object.keys(texts).length === 0) continue;
  for (const key of new Set([...Object.keys(english), ...Object.keys(texts)])) {
    const [own, source] = [texts[key], english[key]];
    if (source === undefined) problems.add(`${key}: a text in ${table}, but none in en`);
    else if (own === undefined) problems.add(`${key}: no text in ${table}`);
    else if (marks(own) !== marks(source))
      problems.add(`${key}: placeholders ${marks(source)} in en, ${marks(own)} in ${table}`);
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
