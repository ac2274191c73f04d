const { getDefaultConfig } = require('expo/metro-config');

const { writePageLibraries } = require('./scripts/page-libraries');

writePageLibraries();

// Leaves out Expo Router's native tabs, which the app doesn't use, with their icon font of 1 MB.
process.env.EXPO_ROUTER_DISABLE_NATIVE_TABS_MD = '1';

const config = getDefaultConfig(__dirname);

// Web builds inline the build settings into modules, so modules cached with other settings can't be
// reused.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env).filter(([name]) => name.startsWith('VELMORA_')),
);

// Run each module on first use instead of at start-up, since half of them belong to screens that the
// user may never open.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
