import Constants, { ExecutionEnvironment } from 'expo-constants';

import type { BuildSettings } from '../../app.config';

/** This build's settings; app.config.ts says where each comes from. */
export const build = (Constants.expoConfig?.extra ?? {}) as Partial<BuildSettings>;

/** The framework's preview app carries none of the native parts that a build of our own has. */
export const insidePreviewApp = Constants.executionEnvironment === ExecutionEnvironment.StoreClient;
