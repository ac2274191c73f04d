import { secureStore } from '@/core/device/secure-store';

import { SANITISED_ROOT } from './roots';

const TOKEN_KEY = `access_token_${SANITISED_ROOT}`;

/**
 * The token as this run last saw it. It only serves to recognise answers to requests of a former
 * session; requests themselves read the store.
 */
let latestToken: string | null = null;

export async function getToken(): Promise<string | null> {
  latestToken = await secureStore.get(TOKEN_KEY);
  return latestToken;
}

export async function setToken(token: string): Promise<void> {
  latestToken = token;
  await secureStore.set(TOKEN_KEY, token);
}

export async function clearToken(): Promise<void> {
  latestToken = null;
  await secureStore.delete(TOKEN_KEY);
}

export const currentToken = () => latestToken;

/** Small values that other features keep in the secure store, under keys of their own. */
export const getPref = (key: string) => secureStore.get(key);
export const setPref = (key: string, value: string) => secureStore.set(key, value);
export const clearPref = (key: string) => secureStore.delete(key);
