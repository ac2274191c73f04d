import { Platform } from 'react-native';

import { build } from '@/core/build';

/**
 * The default server, if the build names none: the web build uses its own origin, and the phone
 * uses the stand-in server on the development machine (10.0.2.2 is an Android emulator's host).
 */
const besideThisApp = Platform.OS === 'web' ? globalThis.location?.origin : undefined;

export const API_ROOT = build.apiRoot || besideThisApp || 'http://10.0.2.2:4600';
export const API_URL = `${API_ROOT}/api/v1`;
export const CHAT_WS_URL = build.chatRoot || API_ROOT;

/** The server root, reduced to the characters that storage keys allow. */
export const SANITISED_ROOT = API_ROOT.replace(/[^A-Za-z0-9._-]/g, '_');
