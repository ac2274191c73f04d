import { secureStore } from '@/core/device/secure-store';

import { SANITISED_ROOT } from './roots';

const TOKEN_KEY = `access_token_${SANITISED_ROOT}`;

export const getToken = () => secureStore.get(TOKEN_KEY);
export const setToken = (token: string) => secureStore.set(TOKEN_KEY, token);
export const clearToken = () => secureStore.delete(TOKEN_KEY);

/** Auth headers for downloads that don't go through the HTTP client, such as images. */
export const sessionHeaders = async () => ({ Authorization: `Bearer ${await getToken()}` });

const LAST_PERSON_KEY = `last_person_${SANITISED_ROOT}`;

/**
 * The id of the current or last user, kept until a deliberate sign-out. Data left on the phone is
 * that user's.
 */
export const getLastPerson = () => secureStore.get(LAST_PERSON_KEY);
export const setLastPerson = (id: number) => secureStore.set(LAST_PERSON_KEY, String(id));
export const clearLastPerson = () => secureStore.delete(LAST_PERSON_KEY);

/** Read, write and delete small values that other features keep in the secure store. */
export const getPref = (key: string) => secureStore.get(key);
export const setPref = (key: string, value: string) => secureStore.set(key, value);
export const clearPref = (key: string) => secureStore.delete(key);
