const { createHash } = require('node:crypto');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm', 'bin');

// A release has its settings compiled in, and Metro's cache knows nothing of them: after a change of gateway it
// would hand out code that still talks to the old one. The development server injects them at every start.
if (process.env.NODE_ENV === 'production') {
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  config.cacheVersion = createHash('sha256').update(JSON.stringify(settings.sort())).digest('hex');
}

// A module runs when it is first used, not when it is imported.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...args) => {
  const options = await getTransformOptions(...args);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

module.exports = config;
