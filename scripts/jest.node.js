const { TestEnvironment } = require('jest-environment-node');
const { forTheApp } = require('./jest.environment');

/** For tests that need nothing of React Native. */
module.exports = forTheApp(TestEnvironment);
