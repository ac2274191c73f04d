const { writePageLibraries } = require('./scripts/page-libraries');

// The app imports them, and no build may have written them yet.
writePageLibraries();

// The same day everywhere, as in the browser tests.
process.env.TZ = 'America/Mexico_City';

/** The app's own code runs as on an Android phone. */
const app = {
  preset: 'jest-expo/android',
  testEnvironment: '<rootDir>/phone/engine.js',
  resolver: 'react-native-worklets/jest/resolver',
  moduleNameMapper: {
    '^@/assets/(.*)$': '<rootDir>/assets/$1',
    '^@/(.*)$': '<rootDir>/src/$1',
    '^lucide-react-native/icons/(.*)$':
      '<rootDir>/node_modules/lucide-react-native/dist/cjs/icons/$1.js',
  },
};

module.exports = {
  testTimeout: 30_000,
  projects: [
    {
      ...app,
      displayName: 'unit',
      setupFiles: ['<rootDir>/jest.setup.ts'],
      setupFilesAfterEnv: ['<rootDir>/jest.retry.ts'],
      testMatch: ['<rootDir>/src/**/*.test.ts?(x)'],
    },
    {
      ...app,
      displayName: 'phone',
      setupFiles: ['<rootDir>/jest.setup.ts', '<rootDir>/phone/setup.ts'],
      setupFilesAfterEnv: ['<rootDir>/jest.retry.ts'],
      testMatch: ['<rootDir>/phone/**/*.test.ts?(x)'],
    },
    {
      displayName: 'server',
      testEnvironment: 'node',
      moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
      setupFiles: ['<rootDir>/server/test-time.ts'],
      setupFilesAfterEnv: ['<rootDir>/jest.retry.ts'],
      testMatch: ['<rootDir>/server/**/*.test.ts'],
    },
  ],
};
