/**
 * Runs shareScripts on a made-up bundle small enough to follow by hand, and looks at the names,
 * sources and requirements of the scripts that come out. Both tests use the same module list,
 * numbers and import graph, which have to agree with the sources that bundled() writes. Each call
 * of bundled() builds new scripts, in which only the picker's code can vary.
 */
const { shareScripts } = require('./shareScripts');

const modules = ['/app/index.ts', '/app/src/a/A.ts', '/app/src/b/B.ts', '/app/src/ui/picker.ts'] as const;
const [index, a, b, picker] = modules;
/**
 * A module's number is its place in the list: index.ts is 0, which __r(0) starts, and the picker
 * is 3.
 */
const idOf = (path: string) => modules.indexOf(path as typeof index);
const imports: Record<string, string[]> = { [index]: [a, b], [a]: [picker], [b]: [picker], [picker]: [] };
const graph = {
  dependencies: new Map(
    modules.map((path) => [
      path,
      { dependencies: new Map(imports[path]!.map((absolutePath) => [absolutePath, { absolutePath }])) },
    ]),
  ),
};

/** An app of two screens that share a picker, as the bundler hands it over. */
function bundled(pickerCode = 'pick()') {
  const folder = '_expo/static/js/web/';
  // A name needs 32 hex digits before .js, or the renaming would pass over it.
  const hash = (letter: string) => letter.repeat(32);
  const script = (name: string, path: string, code: string, requires: string[], isAsync = false) => ({
    type: 'js',
    filename: `${folder}${name}`,
    source: `__d(function(){${code}},${idOf(path)},[]);`,
    metadata: { isAsync, modulePaths: [path], requires: requires.map((one) => folder + one) },
  });
  const common = `__common-${hash('0')}.js`;
  const screens = [`A-${hash('a')}.js`, `B-${hash('b')}.js`] as const;
  const start = `open("/${folder}${screens[0]}","/${folder}${screens[1]}")`;
  const entry = script(`index-${hash('1')}.js`, index, start, [common]);
  return {
    assets: [],
    artifacts: [
      { ...entry, source: `${entry.source}\n__r(0);` },
      script(common, picker, pickerCode, []),
      script(screens[0], a, 'a()', [], true),
      script(screens[1], b, 'b()', [], true),
    ],
  };
}

const share = (input: ReturnType<typeof bundled>): ReturnType<typeof bundled>['artifacts'] =>
  shareScripts(input, graph, idOf, '/app').artifacts;

test('what two screens share comes with them, not with the start', () => {
  const scripts = share(bundled());
  const start = scripts.find(({ source }) => source.includes('__r(0)'))!;
  const shared = scripts.find(({ source }) => source.includes('pick()'))!;
  expect(start.metadata.requires).toEqual([]);
  expect(shared.metadata.isAsync).toBe(true);
  expect(start.source).toContain(`sharedScripts=["${shared.filename.replace(/^.*\//, '')}"]`);
  for (const screen of ['a()', 'b()']) {
    const own = scripts.find(({ source }) => source.includes(screen))!;
    // The picker's script is the first in sharedScripts, so its place 0 follows the screen's name
    // in the start's code.
    expect(start.source).toContain(`"/${own.filename} 0"`);
  }
});

test('a changed shared part gives new names to all that name it, or caches would mix old and new', () => {
  const names = (pickerCode: string) => share(bundled(pickerCode)).map(({ filename }) => filename);
  const [before, after] = [names('pick()'), names('pickBetter()')];
  // The screens' own code is the same both times, but their new names are hashed from those of the
  // shared scripts as well, so none stays.
  expect(before.filter((name) => after.includes(name))).toEqual([]);
});
