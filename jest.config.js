const shippedAsModules =
  '(jest-)?react-native|@react-native(-community)?|@react-navigation|expo(nent)?|@expo(nent)?|react-redux|redux|@redux-saga|reselect|standard-navigation|@noble|uqr|aedes/|@velmora';

const shared = {
  transformIgnorePatterns: [`/node_modules/(?!(${shippedAsModules}))`],
  moduleNameMapper: { '^mqtt$': '<rootDir>/node_modules/mqtt/build/index.js' },
  modulePathIgnorePatterns: ['<rootDir>/dist', '<rootDir>/.cache'],
};

const APP_TESTS = '<rootDir>/{src,packages,platform}/**/*.test';

const app = {
  ...shared,
  resolver: 'react-native-worklets/jest/resolver',
  setupFiles: ['react-native-gesture-handler/jestSetup.js'],
  setupFilesAfterEnv: ['<rootDir>/platform/testing/setup.ts'],
};

module.exports = {
  // With a warm compile cache the slowest test takes a few seconds. `npm test` warms it first.
  testTimeout: 90_000,
  projects: [
    {
      ...app,
      displayName: 'app',
      preset: 'jest-expo',
      testMatch: [`${APP_TESTS}.{ts,tsx}`],
      testPathIgnorePatterns: ['/node_modules/', '/android[^/]*$'],
    },
    // The tests that render run as iOS and as Android: sheets, pickers and headers differ. A file whose name begins
    // with one of the two runs only as that.
    {
      ...app,
      displayName: 'android',
      preset: 'jest-expo/android',
      testMatch: [`${APP_TESTS}.tsx`],
      testPathIgnorePatterns: ['/node_modules/', '/ios[^/]*$'],
    },
    {
      ...shared,
      displayName: 'node',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/{gateway,scripts}/**/*.test.ts'],
    },
  ],
};
