const BROWSER_ONLY_MODULES = require('./scripts/browserOnlyModules');

// The stores' time zone: midnight in UTC, which a date without a time stands for, is the same day there.
process.env.TZ = 'Asia/Kolkata';

const shared = {
  preset: 'jest-expo/android',
  testEnvironment: '<rootDir>/scripts/jestEnvironment.js',
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/app/$1' },
  transformIgnorePatterns: [
    'node_modules/(?!((jest-)?react-native|@react-native(-community)?|expo(nent)?|@expo(nent)?/.*|@expo-google-fonts/.*|react-navigation|@react-navigation/.*|@sentry/react-native|react-native-svg|immer|@reduxjs|react-redux|@shopify)/?)',
  ],
};
const SETUP = ['./node_modules/react-native-gesture-handler/jestSetup.js', './scripts/jestSetup.js'];

module.exports = {
  // The first test of a file pays for loading the app, which takes long on a busy machine.
  testTimeout: process.env.CASES ? 3600000 : 60000,
  projects: [
    {
      ...shared,
      displayName: 'Units',
      roots: ['<rootDir>/app', '<rootDir>/pod'],
      setupFiles: [...SETUP, './scripts/jestUnits.js'],
    },
    {
      ...shared,
      displayName: 'Entry',
      roots: ['<rootDir>/tests/android'],
      setupFiles: SETUP,
      transform: { '\\.[jt]sx?$': '<rootDir>/tests/android/bundleTransform.js' },
      moduleNameMapper: {
        ...shared.moduleNameMapper,
        [BROWSER_ONLY_MODULES.source]: 'metro-runtime/src/modules/empty-module.js',
      },
    },
  ],
};
