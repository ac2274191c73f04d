import type { ExpoConfig } from 'expo/config';

const config: ExpoConfig = {
  name: 'Velmora',
  slug: 'velmora',
  version: '1.0.0',
  scheme: 'velmora',
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  platforms: ['android', 'web'],
  android: { package: 'app.velmora' },
  web: { output: 'single', bundler: 'metro' },
  plugins: ['expo-router'],
  experiments: { reactCompiler: true },
};

export default config;
