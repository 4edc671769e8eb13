const worker = require('@expo/metro-config/build/transform-worker/transform-worker');

/**
 * Less code around each import in the browser's release, which starts faster for it. In return, an exported variable
 * can't get another value later there.
 */
function transform(config, root, file, data, options) {
  const { platform, dev, customTransformOptions } = options;
  const plain = platform === 'web' && !dev ? { liveBindings: 'false' } : {};
  return worker.transform(config, root, file, data, {
    ...options,
    customTransformOptions: { ...customTransformOptions, ...plain },
  });
}

module.exports = { ...worker, transform };
