const { testEnvironment } = require('jest-expo/jest-preset');

const Environment = require(testEnvironment);

// Freeing its memory takes a worker longer than Jest waits before it speaks of tests that leak.
if (require.main?.filename.includes('jest-worker')) process.on('exit', (code) => process.exit(code));

/** What the sandbox says is only shown for a test that fails. */
module.exports = class extends Environment {
  handleTestEvent({ name, test }) {
    if (name === 'test_start') this.global.sandboxLines = [];
    if (name === 'test_done' && test.errors.length > 0)
      process.stdout.write(this.global.sandboxLines.join(''));
  }
};
