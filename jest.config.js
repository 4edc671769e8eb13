/** Twins `x.testing.ts` stand in for what only a phone has; everything else is the phones' own code. */
const preset = require('jest-expo/jest-preset');

const [babelJest, babelOptions] = preset.transform['\\.[jt]sx?$'];

process.loadEnvFile(`${__dirname}/.env`);
// The tests count on a place with summer time, wherever the machine stands.
process.env.TZ = 'Europe/Berlin';
// Jest leaves alone what a shell or a container has set.
process.env.NODE_ENV = 'test';

module.exports = {
  ...preset,
  rootDir: __dirname,
  roots: ['<rootDir>/src', '<rootDir>/sandbox', '<rootDir>/scripts'],
  transform: {
    ...preset.transform,
    '\\.[jt]sx?$': [
      babelJest,
      {
        ...babelOptions,
        plugins: [...(babelOptions.plugins ?? []), require.resolve('./scripts/jest.lateImport.js')],
      },
    ],
  },
  testEnvironment: '<rootDir>/scripts/jest.environment.js',
  moduleFileExtensions: ['testing.ts', 'testing.tsx', 'ts', 'tsx', 'js', 'mjs', 'jsx', 'json'],
  moduleNameMapper: { ...preset.moduleNameMapper, '^@/(.*)$': '<rootDir>/src/$1' },
  transformIgnorePatterns: [
    'node_modules/(?!((jest-)?react-native|@react-native(-community)?|expo(nent)?|@expo(nent)?/.*|expo-.*|@noble/.*|@react-navigation/.*|standard-navigation)/?)',
  ],
  setupFilesAfterEnv: ['<rootDir>/src/testing/setup.ts'],
  testTimeout: 60_000,
  // Workers keep memory from file to file, up to 2 GB each: more than a laptop has.
  workerIdleMemoryLimit: '600MB',
};
