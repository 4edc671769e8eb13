const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
const { resolveRequest } = config.resolver;

config.resolver.resolveRequest = (context, name, platform) => {
  // The stack navigator can do without it, but its way of asking drags in every component there is.
  if (platform === 'web' && name === '../InteractionManager') return { type: 'empty' };
  return (resolveRequest ?? context.resolveRequest)(context, name, platform);
};

// Settings are written into the transformed files, so the cached ones only serve for the same settings.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = `${config.cacheVersion}${JSON.stringify(settings.sort())}`;

module.exports = config;
