import Constants, { ExecutionEnvironment } from 'expo-constants';

import type { BuildSettings } from '../../app.config';

/** The settings of this build. `app.config.ts` documents them. */
export const build = (Constants.expoConfig?.extra ?? {}) as Partial<BuildSettings>;

/** Whether the app runs in Expo Go, which lacks the native modules of this app's own builds. */
export const insidePreviewApp = Constants.executionEnvironment === ExecutionEnvironment.StoreClient;
