const { getDefaultConfig } = require('expo/metro-config');
const { splitApp } = require('./scripts/splitApp');

const config = getDefaultConfig(__dirname);
config.transformerPath = require.resolve('./scripts/transform.js');
config.resolver.assetExts.push('wasm', 'bin');
const { resolveRequest } = config.resolver;
const serialize = config.serializer.customSerializer;

/** The browser's `Animated` carries these along, with all that they need, into every start. */
const unused = /\/components\/Animated(FlatList|SectionList|Image|ScrollView|Text)$/;

/** What stands in for a module in the browser. */
function standIn(name, isRelease) {
  if (unused.test(name)) return './scripts/leftOut.js';
  // The development server has a way of its own.
  if (isRelease && name.endsWith('/async-require-module')) return './src/app/importLater.ts';
  return undefined;
}

config.resolver.resolveRequest = (context, name, platform) => {
  const file = platform === 'web' && standIn(name, !context.dev);
  if (file) return { type: 'sourceFile', filePath: require.resolve(file) };
  return (resolveRequest ?? context.resolveRequest)(context, name, platform);
};

// A module is run when something of it is first used, not when it is first named.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...args) => {
  const options = await getTransformOptions(...args);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

config.serializer.customSerializer = async (entry, preModules, graph, options) => {
  const { serializerOptions } = options;
  if (graph.transformOptions.platform !== 'web' || !serializerOptions?.splitChunks) {
    return serialize(entry, preModules, graph, options);
  }
  const inOne = { ...options, serializerOptions: { ...serializerOptions, splitChunks: false } };
  const moduleId = (path) => options.createModuleId(path, { platform: 'web', environment: 'client' });
  return splitApp(await serialize(entry, preModules, graph, inOne), graph, moduleId, __dirname);
};

module.exports = config;
