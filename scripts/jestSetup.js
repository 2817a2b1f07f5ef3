// React Native's set-up mocks this and records every call: so many that rendering gets slow.
performance.now = Date.now;
jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
// In a test there is nobody to report to, and the real one takes long to load.
jest.mock('@sentry/react-native', () => ({
  init: jest.fn(),
  wrap: (component) => component,
  captureException: jest.fn(),
  captureMessage: jest.fn(),
  addBreadcrumb: jest.fn(),
  setUser: jest.fn(),
}));
// Keeps Redux's checks of the state, but not their warnings that they take long: on a busy machine they do.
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
// Hides the warning that `InteractionManager` is deprecated: only the navigation library uses it.
jest.mock('react-native/Libraries/Utilities/warnOnce', () => {
  const { default: warnOnce } = jest.requireActual('react-native/Libraries/Utilities/warnOnce');
  const isOurs = (key) => key !== 'interaction-manager-deprecated';
  return { __esModule: true, default: (key, message) => isOurs(key) && warnOnce(key, message) };
});
