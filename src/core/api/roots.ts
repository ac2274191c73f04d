import { Platform } from 'react-native';

import { build } from '@/core/build';

/**
 * Where the servers are. A build may name them; without that, the web build asks
 * the address it was served from, and the phone asks the stand-in server on the computer beside it
 * (10.0.2.2 is how an Android emulator reaches its host).
 */
const besideThisApp = Platform.OS === 'web' ? globalThis.location?.origin : undefined;

export const API_ROOT = build.apiRoot || besideThisApp || 'http://10.0.2.2:4600';
export const API_URL = `${API_ROOT}/api/v1`;
export const CHAT_WS_URL = build.chatRoot || API_ROOT;

/** The server root in the form that names of stored values may have. */
export const SANITISED_ROOT = API_ROOT.replace(/[^A-Za-z0-9._-]/g, '_');
