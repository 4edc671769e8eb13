const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { parseEnv } = require('node:util');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm', 'bin');

// The development server bundles `.env.local` even where it is told to read no such file, as `npm start` does.
if (process.env.EXPO_NO_DOTENV === '1') config.watcher.additionalExts = [];

// A release has its settings compiled in, and Metro's cache knows nothing of them: after a change of gateway it
// would hand out code that still talks to the old one. The development server injects them at every start.
if (process.env.NODE_ENV === 'production') {
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  config.cacheVersion = createHash('sha256').update(JSON.stringify(settings.sort())).digest('hex');
  const { EXPO_PUBLIC_ZARN_ENVIRONMENT: environment, EXPO_PUBLIC_ZARN_GATEWAY: gateway = '' } = process.env;
  // The sandbox runs on this computer, or on one in the local network.
  const isSandbox = /^(http:\/\/([\w-]+(\.local)?|[\d.]+)(:\d+)?\/?)?$/i.test(gateway);
  if (environment !== 'sandbox' || !isSandbox) refuseSandboxKeys();
}

/** Everybody can read the sandbox's keys in `.env`, and with them what a release enciphers. */
function refuseSandboxKeys() {
  const sandbox = Object.entries(parseEnv(readFileSync(`${__dirname}/.env`, 'utf8')));
  const isOwn = /_(ENVIRONMENT|GATEWAY|KEY|SALT|PASSWORD|PROJECT_ID|MARKER)$/;
  const left = sandbox.filter(([name, value]) => isOwn.test(name) && value && process.env[name] === value);
  if (left.length === 0) return;
  const names = left.map(([name]) => name).join(', ');
  throw new Error(
    `Still the sandbox's: ${names}. Give them values of your own in .env.local, or empty ones.`,
  );
}

// A module runs when it is first used, not when it is imported.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...args) => {
  const options = await getTransformOptions(...args);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

module.exports = config;
