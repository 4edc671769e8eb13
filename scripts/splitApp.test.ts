/**
 * Hands splitApp a made-up bundle and checks the scripts that come back. `build` derives the
 * bundle's source and the module graph from one list of modules, so both agree on the numbers, and
 * then reads the table in the runtime script to tell which scripts a screen needs. The tests
 * compare code, sizes and file names of these scripts.
 */
const { splitApp } = require('./splitApp');

interface Script {
  type: string;
  filename: string;
  source: string;
  metadata: { isAsync: boolean; requires: string[] };
}

/**
 * 5 characters 3000 times are 15,000, which is above splitApp's 12,000: the picker gets a script
 * of its own, while the tiny helper is repeated with each screen.
 */
const big = (name: string) => `${name}();${'/* */'.repeat(3000)}`;

/** An app with some screens that all share a picker and a tiny helper, as the bundler hands it over. */
function build(screens: number, pickerCode = 'pick') {
  const names = Array.from({ length: screens }, (_, i) => `/app/src/forms/Form${i}.ts`);
  const [index, button, picker, tiny] = [
    '/app/index.ts',
    '/app/src/ui/button.ts',
    '/app/src/pick/picker.ts',
    '/app/src/few/tiny.ts',
  ];
  const shared = [picker, tiny, button] as string[];
  // A module's place in this list is its number: index 0, button 1, picker 2, tiny 3, screens from
  // 4 on. That is why `__r(0);` below runs the index.
  const modules: [path: string, code: string, imports: string[], later: string[]][] = [
    [index!, 'open()', [button!], names],
    [button!, 'press()', [], []],
    [picker!, big(pickerCode), [], []],
    [tiny!, 'help()', [], []],
    ...names.map((name, i): (typeof modules)[number] => [name, `form${i}()`, shared, []]),
  ];
  const idOf = (path: string) => modules.findIndex(([name]) => name === path);
  // splitApp follows a link with null at once and starts a new part at one with a type, as for
  // `import()`.
  const link = (paths: string[], asyncType: string | null) =>
    paths.map((absolutePath) => [absolutePath, { absolutePath, data: { data: { asyncType } } }] as const);
  const graph = {
    entryPoints: new Set([index]),
    dependencies: new Map(
      modules.map(([path, , now, later]) => [
        path,
        { dependencies: new Map([...link(now, null), ...link(later, 'async')]) },
      ]),
    ),
  };
  // splitApp cuts the source at line breaks before `__d(` and reads the number from the end, so a
  // module has to stay on one line of this form.
  const lines = modules.map(([path, code]) => `__d(function(){${code}},${idOf(path)},[]);`);
  const source = ['runtime()', ...lines, '__r(0);'].join('\n');
  const whole = { type: 'js', filename: 'js/index-0.js', source, metadata: {} };
  const scripts: Script[] = splitApp({ artifacts: [whole], assets: [] }, graph, idOf, '/app').artifacts;
  const start = scripts.filter(({ metadata }) => !metadata.isAsync);
  // The table is an expression, not JSON: `from` is skipped, and the two keys get their quotes
  // before parsing.
  const [, table] = /laterScripts=\{from:[\w.]+,(.*)\};/.exec(start[0]!.source)!;
  const { names: files, placesOf } = JSON.parse(
    `{${table!.replace('names', '"names"').replace('placesOf', '"placesOf"')}}`,
  );
  /** All code that arrives with a screen. */
  const codeWith = (screen: number) =>
    (placesOf[idOf(names[screen]!)] as number[])
      .map((place) => scripts.find(({ filename }) => filename === `js/${files[place]}`)!.source)
      .join('\n');
  return { scripts, start, codeWith };
}

const size = (scripts: Script[]) => scripts.reduce((sum, { source }) => sum + source.length, 0);

test('a screen brings what it shares with others, once; the start does without', () => {
  const { start, codeWith } = build(2);
  const startCode = start.map(({ source }) => source).join('\n');
  expect(startCode).toMatch(/press\(\)[\s\S]*__r\(0\);$/);
  expect(startCode).not.toMatch(/pick\(\)|help\(\)|form\d\(\)/);
  // Splitting at a text that occurs once gives two pieces.
  for (const code of ['pick()', 'help()', 'form1()']) expect(codeWith(1).split(code)).toHaveLength(2);
  expect(codeWith(1)).not.toMatch(/press\(\)|form0\(\)/);
});

test('a new screen costs the start no more than its line in the list', () => {
  // The two builds differ by 100 screens. One adds its file name and its places to the table,
  // about 60 characters.
  const perScreen = (size(build(120).start) - size(build(20).start)) / 100;
  expect(perScreen).toBeLessThan(80);
});

test('changed code comes under a new name, or caches would mix old and new', () => {
  const names = (code: string) => build(2, code).scripts.map(({ filename }) => filename);
  const [before, after] = [names('pick'), names('pickBetter')];
  // The runtime changes too, since its table lists the picker's new file name.
  expect(after.filter((name) => !before.includes(name))).toEqual([
    expect.stringMatching('runtime'),
    expect.stringMatching('shared-pick'),
  ]);
});
