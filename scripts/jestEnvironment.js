const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');

// Left to itself, Node first frees all that the tests have left. That takes half a second, and Jest would
// report that the process hangs.
process.once('beforeExit', () => process.exit());

/**
 * Ends the app's timers with each test file. Otherwise a toast's ten seconds, or the delayed saving of the
 * state, would keep Jest's process from exiting.
 */
module.exports = class extends ReactNativeEnvironment {
  timers = [];

  async setup() {
    await super.setup();
    for (const name of ['setTimeout', 'setInterval']) {
      const start = this.global[name];
      this.global[name] = (...args) => {
        const timer = start(...args);
        this.timers.push(timer);
        return timer;
      };
    }
  }

  async teardown() {
    for (const timer of this.timers) clearTimeout(timer);
    await super.teardown();
  }
};
