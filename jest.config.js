const shippedAsModules =
  '(jest-)?react-native|@react-native(-community)?|@react-navigation|expo(nent)?|@expo(nent)?|react-redux|redux|@redux-saga|reselect|standard-navigation|@noble|uqr|aedes/|@velmora';

const shared = {
  transformIgnorePatterns: [`/node_modules/(?!(${shippedAsModules}))`],
  moduleNameMapper: { '^mqtt$': '<rootDir>/node_modules/mqtt/build/index.js' },
  modulePathIgnorePatterns: ['<rootDir>/dist', '<rootDir>/.cache'],
};

module.exports = {
  // On a fresh clone, the first test that starts the app waits for all of it to be compiled:
  // minutes, on a busy machine.
  testTimeout: 600_000,
  projects: [
    {
      ...shared,
      displayName: 'app',
      preset: 'jest-expo',
      resolver: 'react-native-worklets/jest/resolver',
      testMatch: ['<rootDir>/{src,packages,platform}/**/*.test.{ts,tsx}'],
      setupFiles: ['react-native-gesture-handler/jestSetup.js'],
      setupFilesAfterEnv: ['<rootDir>/platform/testing/setup.ts'],
    },
    {
      ...shared,
      displayName: 'node',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/{gateway,scripts}/**/*.test.ts'],
    },
  ],
};
