const { createHash } = require('node:crypto');
const { relative, sep } = require('node:path');

const hash = (text) => createHash('md5').update(text).digest('hex');

/** A module's code ends in its number and the numbers of what it imports. */
const idAtEnd = /,(\d+),(?:\[[^\]]*\]|\{"0":[^}]*\}?\})\);\s*$/;

/** Takes a script apart: the code of each module by its number, and what runs at the end. */
function takeApart(source) {
  const parts = source.split(/\n(?=__d\(|__r\(|\/\/#)/);
  const modules = new Map();
  const rest = [];
  for (const code of parts) {
    if (code.startsWith('__d(')) modules.set(Number(idAtEnd.exec(code)[1]), code);
    else if (!code.startsWith('//#')) rest.push(code);
  }
  return { modules, rest };
}

/** "ui" for src/ui/..., the package's name for a package. */
function groupOf(root, path) {
  const parts = relative(root, path).split(sep);
  const inPackages = parts.lastIndexOf('node_modules');
  return parts[inPackages + 1 || 1].replace(/\W+/g, '');
}

/**
 * The shared modules that a part of the app needs, directly or through others. Among them are those that it only loads
 * on demand: the bundler takes them for loaded, and gives the code no way to ask for them.
 */
function needs(paths, shared, graph) {
  const found = new Set();
  const open = [...paths];
  for (let path = open.pop(); path; path = open.pop()) {
    for (const { absolutePath } of graph.dependencies.get(path)?.dependencies.values() ?? []) {
      if (!shared.has(absolutePath) || found.has(absolutePath)) continue;
      found.add(absolutePath);
      open.push(absolutePath);
    }
  }
  return found;
}

/** Where the start's own modules go: browsers prepare several scripts at once. */
function startGroupOf(path) {
  if (/node_modules\/(react|react-dom|scheduler)\//.test(path.replaceAll(sep, '/'))) return 'react';
  return path.includes(`${sep}node_modules${sep}`) ? 'packages' : 'app';
}

/** Most of React is used by the first screen, so it may as well be compiled before that, beside everything else. */
const hints = { react: '//# allFunctionsCalledOnLoad\n' };

/**
 * The bundler puts all modules that any two screens have in common into one script, which every start loads: the more
 * screens, the slower the start. Here these modules get one script per folder or package, loaded by the screens that
 * need it. The start holds a list of them, and where the code names a screen's script, their places in it follow.
 */
exports.shareScripts = ({ artifacts, assets }, graph, moduleId, root) => {
  const common = artifacts.find(({ filename }) => /__common-[^/]*\.js$/.test(filename));
  if (!common) return { artifacts, assets };
  const entry = artifacts.find(
    ({ type, metadata }) => type === 'js' && metadata.requires.includes(common.filename),
  );

  const scriptOf = new Map();
  /** Makes a script for each group of modules that `name` tells apart. */
  const regroup = (script, name, isAsync) => {
    const { modules, rest } = takeApart(script.source);
    const groups = new Map();
    for (const path of script.metadata.modulePaths) {
      groups.set(name(path), [...(groups.get(name(path)) ?? []), path]);
    }
    const scripts = [...groups].map(([group, paths]) => {
      const source = (hints[group] ?? '') + paths.map((path) => modules.get(moduleId(path))).join('\n');
      const filename = script.filename.replace(/[^/]*$/, `${group}-${hash(source)}.js`);
      for (const path of paths) scriptOf.set(path, filename);
      const metadata = { ...script.metadata, isAsync: isAsync(group), modulePaths: paths, requires: [] };
      return { ...script, filename, source, metadata };
    });
    return { scripts, rest };
  };

  const shared = new Set(common.metadata.modulePaths);
  const atStart = needs(entry.metadata.modulePaths, shared, graph);
  const { scripts } = regroup(
    common,
    (path) => (atStart.has(path) ? 'shared' : `shared-${groupOf(root, path)}`),
    (group) => group !== 'shared',
  );
  const start = regroup(entry, startGroupOf, () => false);
  const app = start.scripts.find(({ filename }) => /\/app-[^/]*$/.test(filename));
  app.source += `\n${start.rest.join('\n')}`;
  const before = [...start.scripts, ...scripts].filter((one) => one !== app && !one.metadata.isAsync);
  app.metadata.requires = [...entry.metadata.requires, ...before.map(({ filename }) => filename)];

  // What names other scripts changes with them, so it needs a new name as well, or caches would keep the old one.
  const stamp = scripts.map(({ filename }) => filename).join();
  const rename = (file) => file.replace(/[\da-f]{32}(?=\.js$)/, (old) => hash(old + stamp));
  const replaced = [common.filename, `${common.filename}.map`, entry.filename, `${entry.filename}.map`];
  const all = [
    ...artifacts.filter(({ filename }) => !replaced.includes(filename)),
    ...start.scripts,
    ...scripts,
  ];
  const list = scripts.filter(({ metadata }) => metadata.isAsync).map(({ filename }) => filename);
  const names = list.map((filename) => filename.replace(/^.*\//, ''));
  app.source = `globalThis.sharedScripts=${JSON.stringify(names)};\n${app.source}`;
  const placesOf = new Map();
  for (const { type, filename, metadata } of all) {
    if (type !== 'js' || scripts.some((one) => one.filename === filename)) continue;
    const needed = [...needs(metadata.modulePaths, shared, graph)].map((path) => scriptOf.get(path));
    placesOf.set(
      filename,
      [...new Set(needed)].map((one) => list.indexOf(one)).filter((place) => place >= 0),
    );
  }
  const renamed = (file) => (placesOf.has(file) ? rename(file) : file);
  const link = (code) =>
    code.replace(/(?<=")([^"\s]*?)(_expo\/static\/js\/web\/[^"\s]+\.js)(?=")/g, (_, base, file) =>
      [base + renamed(file), ...(placesOf.get(file) ?? [])].join(' '),
    );
  const linked = all.map((one) => {
    if (one.type !== 'js') return one;
    const requires = one.metadata.requires.filter((file) => file !== common.filename).map(renamed);
    return {
      ...one,
      filename: renamed(one.filename),
      source: link(one.source),
      metadata: { ...one.metadata, requires },
    };
  });
  return { artifacts: linked, assets };
};
