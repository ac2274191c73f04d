const { writePageLibraries } = require('./scripts/page-libraries');

// The app imports these generated files, which don't exist before the first build.
writePageLibraries();

// A fixed time zone, the same as in the browser tests.
process.env.TZ = 'America/Mexico_City';

module.exports = {
  testTimeout: 30_000,
  projects: [
    {
      // The app's code, compiled as for Android.
      displayName: 'app',
      preset: 'jest-expo/android',
      testEnvironment: '<rootDir>/phone/engine.js',
      resolver: 'react-native-worklets/jest/resolver',
      moduleNameMapper: {
        // Expo Router's native menus, which the app doesn't use and which load slowly.
        '^@expo/ui/jetpack-compose$': '<rootDir>/phone/nothing.js',
        '^@/assets/(.*)$': '<rootDir>/assets/$1',
        '^@/(.*)$': '<rootDir>/src/$1',
        '^lucide-react-native/icons/(.*)$':
          '<rootDir>/node_modules/lucide-react-native/dist/cjs/icons/$1.js',
      },
      setupFiles: ['<rootDir>/jest.setup.ts'],
      setupFilesAfterEnv: ['<rootDir>/jest.retry.ts'],
      testMatch: ['<rootDir>/{src,phone}/**/*.test.ts?(x)'],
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
