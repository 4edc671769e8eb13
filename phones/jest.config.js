/** The app as each phone bundles it: no `.testing.ts` twins, only the native libraries are stubbed. */
const base = require('../jest.config');

/**
 * Must be the very key that the base configuration uses: it both finds the Babel entry there and
 * replaces the preset's own.
 */
const SOURCES = '\\.[jt]sx?$';

/**
 * Lays the shared settings over one platform's preset. `moduleFileExtensions` is not taken from
 * the base, which is what keeps the twins out; `caller.platform` tells Babel which phone it
 * compiles for.
 */
function project(platform) {
  const { watchPlugins: _, ...preset } = require(`jest-expo/${platform}/jest-preset`);
  const [babelJest, options] = base.transform[SOURCES];
  return {
    ...preset,
    rootDir: base.rootDir,
    displayName: platform,
    roots: ['<rootDir>/phones', '<rootDir>/src', '<rootDir>/sandbox'],
    testMatch: ['<rootDir>/phones/*.test.tsx'],
    transform: {
      ...preset.transform,
      [SOURCES]: [babelJest, { ...options, caller: { ...options.caller, platform } }],
    },
    testEnvironment: base.testEnvironment,
    moduleNameMapper: base.moduleNameMapper,
    transformIgnorePatterns: base.transformIgnorePatterns,
    setupFilesAfterEnv: ['<rootDir>/src/testing/setup.ts', '<rootDir>/phones/libraries.ts'],
  };
}

module.exports = { projects: [project('ios'), project('android')], testTimeout: 180_000 };
