const { getDefaultConfig } = require('expo/metro-config');

const { writePageLibraries } = require('./scripts/page-libraries');

writePageLibraries();

// The app has no native tabs, whose icons would bring a font of 1 MB along.
process.env.EXPO_ROUTER_DISABLE_NATIVE_TABS_MD = '1';

const config = getDefaultConfig(__dirname);

// A web bundle carries the build's settings inside its modules, so modules that were kept from a
// build with other settings must not be taken for this one.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env).filter(([name]) => name.startsWith('VELMORA_')),
);

// A module runs when something of it is first used, not when the app starts: half of them belong to
// screens that a person may never open.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
