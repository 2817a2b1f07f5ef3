// React Native's set-up remembers each of React's many looks at the clock, which slows whatever renders.
performance.now = Date.now;
jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
// The real one starts a timer at its import, which keeps the test process alive.
jest.mock('@sentry/react-native', () => ({
  init: jest.fn(),
  wrap: (component) => component,
  captureException: jest.fn(),
  captureMessage: jest.fn(),
  addBreadcrumb: jest.fn(),
  setUser: jest.fn(),
}));
// The store's checks for changed and unsaveable state stay; how long they take says nothing on a busy machine.
jest.mock('@reduxjs/toolkit', () => {
  const toolkit = jest.requireActual('@reduxjs/toolkit');
  const untimed = (check) => check !== false && { ...check, warnAfter: Number.POSITIVE_INFINITY };
  return {
    ...toolkit,
    configureStore: ({ middleware = (getDefault) => getDefault(), ...options }) =>
      toolkit.configureStore({
        ...options,
        middleware: (getDefault) =>
          middleware(({ serializableCheck, immutableCheck, ...others } = {}) =>
            getDefault({
              ...others,
              serializableCheck: untimed(serializableCheck),
              immutableCheck: untimed(immutableCheck),
            }),
          ),
      }),
  };
});
// The navigation library still uses what React Native is giving up; nothing in the app does.
jest.mock('react-native/Libraries/Utilities/warnOnce', () => {
  const { default: warnOnce } = jest.requireActual('react-native/Libraries/Utilities/warnOnce');
  const isOurs = (key) => key !== 'interaction-manager-deprecated';
  return { __esModule: true, default: (key, message) => isOurs(key) && warnOnce(key, message) };
});
