/**
 * Names every text key that a person would see instead of a text.
 * `--fix` adds the missing imports of texts; `--unused` lists texts that nothing shows.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { join, posix } from 'node:path';
import { english, type Feature, features, files, readTable, root, tableKeys } from './texts';

/** Its texts come with `t` itself. */
const core = 'src/core/i18n';
/** Whether a file may use the texts of a folder. Approvals show forms. */
const mayUse = (file: string, folder: string) =>
  file.startsWith(`${folder}/`) ||
  (folder === 'src/ui' && !/^src\/(core|host)\//.test(file)) ||
  (folder === 'src/forms' && file.startsWith('src/approvals/'));
/** Counts its own keys. */
const agreement = 'src/core/i18n/agreement/';

const problems = new Set<string>();
const holders = new Map<string, Feature[]>();
/**
 * Placeholders are compared as a sorted set, so their order and repeats may differ between
 * languages: "{b} of {a}, {b}" gives "{a} {b}". A text without placeholders gives 'none', as a set
 * made from null is empty.
 */
const marks = (text: string) => [...new Set(text.match(/\{\w+\}/g))].sort().join(' ') || 'none';

for (const feature of features) {
  const { folder, en, zh } = feature;
  for (const key of new Set([...Object.keys(en), ...Object.keys(zh)])) {
    const others = holders.get(key) ?? [];
    holders.set(key, [...others, feature]);
    // Each later holder is compared with the first one only. A language that just one of them
    // lacks counts as a difference too, since undefined isn't equal to a text.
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
const literal = /(?:\bt\(\s*['"`]|['"`](?=mobile\.(?:module\.\w|(?!module)\w+\.)))([\w.]+)(\$\{)?/g;
const read = (file: string) => readFileSync(join(root, file), 'utf8');
const sources = files
  .filter((file) => !/\/texts\/|\.(test|bench)\.tsx?$/.test(file) && !file.startsWith(agreement))
  .map((file) => ({ file, code: read(file) }));

/**
 * The folders whose texts are loaded once a file has run. Only its own imports count: the bundler runs an imported
 * component when it is first used, which may be after the screen has shown a key.
 */
function loadedBy(file: string, code = read(file)): string[] {
  // Follows what a texts index imports in turn, so these indexes must not import each other in a
  // circle. In src/forms/a/B.tsx the line import '../texts' gives '..', which joins to src/forms.
  return [...code.matchAll(/^import '(.*)\/texts';/gm)]
    .map(({ 1: path = '' }) =>
      path.startsWith('@/') ? `src/${path.slice(2)}` : posix.join(posix.dirname(file), path),
    )
    .flatMap((folder) => [folder, ...loadedBy(`${folder}/texts/index.ts`)]);
}

function importOf(file: string, folder: string): string {
  // For src/punch/list/Row.tsx and the folder src/punch this gives '../texts'. For a file directly
  // in the folder the relative path is empty, and '.' makes it './texts'. A folder elsewhere, such
  // as src/ui, becomes '@/ui/texts'.
  const isNear = folder !== 'src/forms' && file.startsWith(`${folder}/`);
  const path = isNear ? posix.relative(posix.dirname(file), folder) || '.' : folder.replace('src', '@');
  return `import '${path}/texts';`;
}

function addImports(file: string, code: string, lines: string[]): void {
  // The pattern also spans lines, so an import over several lines counts whole and the new ones go
  // below its end. Without an import they go to the very top, with an empty line after them.
  const last = [...code.matchAll(/^import [^;]*;\n/gm)].at(-1);
  const at = last ? last.index + last[0].length : 0;
  writeFileSync(
    join(root, file),
    `${code.slice(0, at)}${lines.join('\n')}\n${last ? '' : '\n'}${code.slice(at)}`,
  );
}

for (const { file, code } of sources) {
  // Grows while the file is searched: a folder whose import is noted as missing counts as loaded
  // from then on, so one import is asked for once, however many keys need it.
  const loaded = new Set([core, ...loadedBy(file, code)]);
  const missing: string[] = [];
  for (const { index, 1: text = '', 2: more } of code.matchAll(literal)) {
    // `mobile.consts.week.${day}` yields the beginning 'mobile.consts.week.', which stands for all
    // keys that start so; one of them within reach is enough. If none starts so, the list is empty
    // and the place is reported as having no text.
    const found = more || text.endsWith('.') ? keys.filter((key) => key.startsWith(text)) : [text];
    const place = `${file}:${code.slice(0, index).split('\n').length}`;
    let isReached = false;
    for (const key of found) {
      used.add(key);
      const folders = (holders.get(key) ?? []).map(({ folder }) => folder);
      // The longest path is the deepest folder: a file in src/a/b takes the text from there before
      // that of src/a, if both hold the key.
      const [nearest] = folders.filter((folder) => mayUse(file, folder)).sort((a, b) => b.length - a.length);
      if (folders.some((folder) => loaded.has(folder))) isReached = true;
      else if (nearest) {
        isReached = true;
        missing.push(importOf(file, nearest));
        for (const folder of [nearest, ...loadedBy(`${nearest}/texts/index.ts`)]) loaded.add(folder);
      }
    }
    if (isReached) continue;
    const [owner] = found.flatMap((key) => holders.get(key) ?? []);
    const trouble = owner ? `its text stands in ${owner.folder}, which may not be loaded` : 'no text';
    problems.add(`${place}  ${text}: ${trouble}`);
  }
  if (missing.length === 0) continue;
  if (process.argv.includes('--fix')) addImports(file, code, missing);
  else problems.add(`${file} lacks ${missing.join(' ')} (npm run format adds it)`);
}

for (const { folder } of features) {
  if (!read(`${folder}/texts/index.ts`).includes("zh: () => require('./zh').default"))
    problems.add(
      `${folder}/texts/index.ts: write addTexts({ en, zh: () => require('./zh').default }), or Chinese is evaluated for everyone`,
    );
}

// Older keys look like any other word.
const isQuoted = (key: string) => !key.includes('.') && sources.some(({ code }) => code.includes(`'${key}'`));
/**
 * Only a key without a dot may count as used by standing in single quotes somewhere; others must
 * have been met by the search above. These texts are only listed, and don't make the run fail.
 */
const unused = keys.filter((key) => !used.has(key) && !isQuoted(key));
for (const problem of problems) console.log(problem);
console.log(`${keys.length} texts, ${problems.size} problems, ${unused.length} texts that nothing shows`);
if (process.argv.includes('--unused')) console.log(unused.join('\n'));
process.exitCode = problems.size > 0 ? 1 : 0;
