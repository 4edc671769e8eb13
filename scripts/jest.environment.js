const { testEnvironment } = require('jest-expo/jest-preset');

// Freeing its memory takes a worker longer than Jest waits before it speaks of tests that leak.
if (require.main?.filename.includes('jest-worker')) process.on('exit', (code) => process.exit(code));

/** Shows what the sandbox says only for a test that fails, and ends what the app still waits for with its tests. */
const forTheApp = (Environment) =>
  class extends Environment {
    timers = new Set();

    async setup() {
      await super.setup();
      const { setTimeout, setInterval } = this.global;
      this.global.setTimeout = (work, ms, ...args) => {
        const timer = setTimeout(() => {
          this.timers.delete(timer);
          work(...args);
        }, ms);
        this.timers.add(timer);
        return timer;
      };
      this.global.setInterval = (...args) => {
        const timer = setInterval(...args);
        this.timers.add(timer);
        return timer;
      };
    }

    async teardown() {
      this.timers.forEach(clearTimeout);
      await super.teardown();
    }

    handleTestEvent({ name, test }) {
      if (name === 'test_start') this.global.sandboxLines = [];
      if (name === 'test_done' && test.errors.length > 0)
        process.stdout.write(this.global.sandboxLines.join(''));
    }
  };

module.exports = forTheApp(require(testEnvironment));
module.exports.forTheApp = forTheApp;
