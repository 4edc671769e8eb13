/**
 * Runs the bench files on the project's own Jest settings.
 */
const base = require('../../jest.config');

module.exports = {
  ...base,
  testMatch: ['**/*.bench.ts?(x)'],
  setupFiles: [...base.setupFiles, '<rootDir>/src/testing/bench/devToolsHook.ts'],
  testTimeout: 120_000,
};
