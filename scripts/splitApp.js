const { createHash } = require('node:crypto');
const { basename, relative, sep } = require('node:path');

/** From this size on, what several parts share gets a script of its own; less is repeated in the script of each. */
const WORTH_SHARING = 12_000;

/** Takes the bundler's single script apart: what comes first, the code of each module by its number, what is run. */
function takeApart(source) {
  const [first, ...pieces] = source.split(/\n(?=__[dr]\()/);
  const codes = new Map();
  const runs = [];
  for (const piece of pieces) {
    const run = /^__r\((\d+)\);/.exec(piece);
    if (run) {
      runs.push(Number(run[1]));
      continue;
    }
    const [end, id] = /,(\d+),\[[^\]]*\]\);\s*$/.exec(piece);
    // In brackets: browsers then compile it while the other scripts arrive, not when it is first run.
    codes.set(Number(id), `__d((${piece.slice('__d('.length, -end.length)})${end}`);
  }
  return { first, codes, runs };
}

/** The modules that come with some others at once; `import()` leads to those that can wait. */
function comeWith(paths, { dependencies }, known = new Set()) {
  const found = new Set();
  const open = [...paths];
  for (let path = open.pop(); path; path = open.pop()) {
    if (known.has(path) || found.has(path)) continue;
    found.add(path);
    for (const { absolutePath, data } of dependencies.get(path)?.dependencies.values() ?? []) {
      if (absolutePath && !data.data.asyncType) open.push(absolutePath);
    }
  }
  return [...found];
}

/** "ui" for src/ui/..., the package's name for a package. */
function groupOf(path, root) {
  const folders = relative(root, path).split(sep);
  return folders[folders.lastIndexOf('node_modules') + 1 || 1].replace(/\W+/g, '');
}

/** The start's own modules stand in several scripts as well: browsers compile those side by side. */
function startGroupOf(path) {
  if (/\/node_modules\/(react|react-dom|scheduler)\//.test(path.replaceAll(sep, '/'))) return 'react';
  return path.includes(`${sep}node_modules${sep}`) ? 'packages' : 'app';
}

const collect = (map, key, value) => map.set(key, [...(map.get(key) ?? []), value]);

/**
 * Cuts the browser's app into scripts, so that a start costs the same with 20 screens and with 280: it loads what
 * `index.ts` needs, and each `import()` what comes with it. The bundler itself would put everything that any two
 * screens share into the start.
 */
exports.splitApp = ({ artifacts, assets }, graph, moduleId, root) => {
  const whole = artifacts.find(({ type }) => type === 'js');
  const { first, codes, runs } = takeApart(whole.source);
  const folder = whole.filename.slice(0, whole.filename.lastIndexOf('/') + 1);
  const codeOf = (paths) => paths.map((path) => codes.get(moduleId(path))).join('\n');
  const script = (name, source, isAsync, requires = []) => ({
    ...whole,
    filename: `${folder}${name}-${createHash('md5').update(source).digest('hex')}.js`,
    source,
    metadata: { isAsync, requires: requires.map(({ filename }) => filename), modulePaths: [] },
  });

  const start = comeWith(graph.entryPoints, graph);
  const known = new Set(start);
  const parts = new Map();
  for (const { dependencies } of graph.dependencies.values()) {
    for (const { absolutePath, data } of dependencies.values()) {
      if (!data.data.asyncType || known.has(absolutePath) || parts.has(absolutePath)) continue;
      parts.set(absolutePath, comeWith([absolutePath], graph, known));
    }
  }

  const users = new Map();
  for (const [part, paths] of parts) for (const path of paths) collect(users, path, part);
  const groups = new Map();
  for (const [path, { length }] of users) if (length > 1) collect(groups, groupOf(path, root), path);
  const later = [];
  const placeOf = new Map();
  for (const [name, paths] of groups) {
    const source = codeOf(paths);
    if (source.length < WORTH_SHARING) continue;
    for (const path of paths) placeOf.set(path, later.length);
    later.push(script(`shared-${name}`, source, true));
  }
  const placesOf = {};
  for (const [part, paths] of parts) {
    const own = paths.filter((path) => !placeOf.has(path));
    const places = new Set(paths.filter((path) => placeOf.has(path)).map((path) => placeOf.get(path)));
    if (own.length > 0) {
      places.add(later.length);
      later.push(script(basename(part).replace(/\W.*/, ''), codeOf(own), true));
    }
    placesOf[moduleId(part)] = [...places];
  }

  const names = JSON.stringify(later.map(({ filename }) => filename.slice(folder.length)));
  const table = `{from:document.currentScript.src,names:${names},placesOf:${JSON.stringify(placesOf)}}`;
  const startGroups = new Map();
  for (const path of start) collect(startGroups, startGroupOf(path), path);
  const startIds = new Set(start.map(moduleId));
  const run = runs.filter((id) => startIds.has(id)).map((id) => `__r(${id});`);
  const runtime = script('runtime', `${first}\nglobalThis.laterScripts=${table};`, false);
  const packages = ['react', 'packages']
    .filter((group) => startGroups.has(group))
    .map((group) => script(group, codeOf(startGroups.get(group)), false, [runtime]));
  const app = script('app', [codeOf(startGroups.get('app')), ...run].join('\n'), false, [
    runtime,
    ...packages,
  ]);
  const others = artifacts.filter(({ type }) => type !== 'js' && type !== 'map');
  return { artifacts: [runtime, ...packages, app, ...later, ...others], assets };
};
