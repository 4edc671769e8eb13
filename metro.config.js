const { getDefaultConfig } = require('expo/metro-config');
const { shareScripts } = require('./scripts/shareScripts');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm', 'bin');
const { resolveRequest } = config.resolver;
const serialize = config.serializer.customSerializer;

/** The browser's `Animated` carries these two lists along, with all that they need, into every start. */
const unused = /\/components\/Animated(FlatList|SectionList)$/;

config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' && unused.test(name)
    ? { type: 'sourceFile', filePath: require.resolve('./scripts/leftOut.js') }
    : (resolveRequest ?? context.resolveRequest)(context, name, platform);

// A module is run when something of it is first used, not when it is first named.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...args) => {
  const options = await getTransformOptions(...args);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

config.serializer.customSerializer = async (entry, preModules, graph, options) => {
  const result = await serialize(entry, preModules, graph, options);
  if (graph.transformOptions.platform !== 'web' || !result.artifacts) return result;
  const moduleId = (path) => options.createModuleId(path, { platform: 'web', environment: 'client' });
  return shareScripts(result, graph, moduleId, __dirname);
};

module.exports = config;
