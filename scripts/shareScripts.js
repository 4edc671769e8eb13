const { createHash } = require('node:crypto');
const { relative, sep } = require('node:path');

const hash = (text) => createHash('md5').update(text).digest('hex');

/** A module's code ends in its number and the numbers of what it imports. */
const idAtEnd = /,(\d+),(?:\[[^\]]*\]|\{"0":[^}]*\}?\})\);\s*$/;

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

/**
 * The bundler puts all modules that any two screens have in common into one script, which every start loads: the more
 * screens, the slower the start. Here these modules get one script per folder or package, loaded by the screens that
 * need it: where the code names a screen's script, it names those as well.
 */
exports.shareScripts = ({ artifacts, assets }, graph, moduleId, root) => {
  const common = artifacts.find(({ filename }) => /__common-[^/]*\.js$/.test(filename));
  if (!common) return { artifacts, assets };

  const shared = new Set(common.metadata.modulePaths);
  const codeOf = new Map(
    common.source
      .replace(/(\n\/\/#.*)+\s*$/, '')
      .split(/\n(?=__d\()/)
      .map((code) => [Number(idAtEnd.exec(code)[1]), code]),
  );
  const entry = artifacts.find(
    ({ type, metadata }) => type === 'js' && metadata.requires.includes(common.filename),
  );
  const atStart = needs(entry.metadata.modulePaths, shared, graph);
  const groups = new Map();
  for (const path of shared) {
    const name = atStart.has(path) ? 'start' : groupOf(root, path);
    groups.set(name, [...(groups.get(name) ?? []), path]);
  }
  const scriptOf = new Map();
  const scripts = [...groups].map(([name, paths]) => {
    const source = paths.map((path) => codeOf.get(moduleId(path))).join('\n');
    const filename = common.filename.replace(/__common-[^/]*$/, `shared-${name}-${hash(source)}.js`);
    for (const path of paths) scriptOf.set(path, filename);
    const metadata = {
      ...common.metadata,
      isAsync: name !== 'start',
      modulePaths: paths,
      requires: [],
      paths: {},
    };
    return { ...common, filename, source, metadata };
  });

  // What names other scripts changes with them, so it needs a new name as well, or caches would keep the old one.
  const stamp = scripts.map(({ filename }) => filename).join();
  const rename = (file) => file.replace(/[\da-f]{32}(?=\.js$)/, (old) => hash(old + stamp));
  const partsOf = new Map();
  const rest = artifacts.filter((one) => one !== common && one.filename !== `${common.filename}.map`);
  for (const { type, filename, metadata } of rest) {
    if (type !== 'js') continue;
    const own = [...needs(metadata.modulePaths, shared, graph)].map((path) => scriptOf.get(path));
    partsOf.set(filename, [...new Set(own), rename(filename)]);
  }
  const link = (code) =>
    code.replace(/"([^"\s]*?)(_expo\/static\/js\/web\/[^"\s]+\.js)"/g, (text, base, file) =>
      partsOf.has(file)
        ? JSON.stringify(
            partsOf
              .get(file)
              .map((part) => base + part)
              .join(' '),
          )
        : text,
    );
  const linked = [...rest, ...scripts].map((one) =>
    one.type === 'js'
      ? {
          ...one,
          filename: partsOf.has(one.filename) ? rename(one.filename) : one.filename,
          source: link(one.source),
          metadata: {
            ...one.metadata,
            requires: one.metadata.requires.filter((file) => file !== common.filename).map(rename),
          },
        }
      : one,
  );
  return { artifacts: linked, assets };
};
