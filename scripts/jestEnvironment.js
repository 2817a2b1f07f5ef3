const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');

// Node's own way out clears away all that the tests have left, which takes half a second. Jest would think it hangs.
process.once('beforeExit', () => process.exit());

/**
 * A test file plays one run of the app, so the app's timers end with it. Node would let them run on: a toast's ten
 * seconds, or the saving of the state, then keep the worker from exiting.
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
