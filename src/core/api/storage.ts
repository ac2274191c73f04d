import { secureStore } from '@/core/device/secure-store';

import { SANITISED_ROOT } from './roots';

const TOKEN_KEY = `access_token_${SANITISED_ROOT}`;

export const getToken = () => secureStore.get(TOKEN_KEY);
export const setToken = (token: string) => secureStore.set(TOKEN_KEY, token);
export const clearToken = () => secureStore.delete(TOKEN_KEY);

/** What the server gives a file for, where the client doesn't fetch it. */
export const sessionHeaders = async () => ({ Authorization: `Bearer ${await getToken()}` });

const LAST_PERSON_KEY = `last_person_${SANITISED_ROOT}`;

/** Who is signed in or was the last, until they sign out themselves: what waits on the phone is theirs. */
export const getLastPerson = () => secureStore.get(LAST_PERSON_KEY);
export const setLastPerson = (id: number) => secureStore.set(LAST_PERSON_KEY, String(id));
export const clearLastPerson = () => secureStore.delete(LAST_PERSON_KEY);

/** Small values that other features keep in the secure store, under keys of their own. */
export const getPref = (key: string) => secureStore.get(key);
export const setPref = (key: string, value: string) => secureStore.set(key, value);
export const clearPref = (key: string) => secureStore.delete(key);
