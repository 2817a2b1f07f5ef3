// The app's stores lie east of UTC, where a day given without a time is that day.
process.env.TZ = 'Asia/Kolkata';

module.exports = {
  preset: 'jest-expo/android',
  // The first test of a file pays for loading the app, which takes long on a busy machine.
  testTimeout: 30000,
  roots: ['<rootDir>/app', '<rootDir>/pod'],
  setupFiles: ['./node_modules/react-native-gesture-handler/jestSetup.js', './scripts/jestSetup.js'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/app/$1' },
  transformIgnorePatterns: [
    'node_modules/(?!((jest-)?react-native|@react-native(-community)?|expo(nent)?|@expo(nent)?/.*|@expo-google-fonts/.*|react-navigation|@react-navigation/.*|@sentry/react-native|react-native-svg|immer|@reduxjs|react-redux|@shopify)/?)',
  ],
};
