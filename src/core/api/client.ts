import axios, { AxiosError, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';

import { getWorkstationId } from '@/core/spaces/active-workstation';

import { mayBeDone } from './errors';
import { tellNews } from './news';
import { API_URL } from './roots';
import { getToken } from './storage';
import { restoreTexts } from './texts';

declare module 'axios' {
  interface AxiosRequestConfig {
    changesNothing?: boolean;
    /** The workstation that was active when the request was made. */
    space?: number | null;
  }
}

/**
 * The app's HTTP client. Adds the bearer token and `workstation_id` to each request; never retries.
 */
export const api = axios.create({
  baseURL: API_URL,
  timeout: 20_000,
  headers: { Accept: 'application/json', 'X-Requested-With': 'XMLHttpRequest' },
});

// A getter, so that a request captures the active space (workstation) when it is made, not when it
// is finally sent.
Object.defineProperty(api.defaults, 'space', { get: getWorkstationId, enumerable: true });

/** Request config for file uploads: a longer timeout, in ms. */
export const UPLOAD = { timeout: 120_000 };

/**
 * Request config for a non-GET request that must not trigger a refetch: one that only reads, such
 * as a preview, or a real write that needs no refetch, such as a location ping.
 */
export const CHANGES_NOTHING = { changesNothing: true };

let held: Promise<void> | undefined;

/** Holds back all requests until the returned function is called. */
export function holdRequests(): () => void {
  let release = () => {};
  held = new Promise((resolve) => (release = resolve));
  return () => {
    held = undefined;
    release();
  };
}

let onUnauthorized: (() => void) | undefined;

/** Sets the handler for a 401 response, replacing the previous one. */
export function setUnauthorizedHandler(handler: () => void): void {
  onUnauthorized = handler;
}

api.interceptors.request.use(async (request) => {
  await held;
  const token = await getToken();
  if (token) request.headers.set('Authorization', `Bearer ${token}`);
  if (request.space != null) addWorkstation(request, request.space);
  return request;
});

function addWorkstation(request: InternalAxiosRequestConfig, workstation_id: number): void {
  if ((request.method ?? 'get').toLowerCase() === 'get') {
    request.params = { workstation_id, ...request.params };
  } else if (request.data instanceof FormData) {
    if (!request.data.has('workstation_id')) {
      request.data.append('workstation_id', String(workstation_id));
    }
  } else if (request.data == null) {
    request.data = { workstation_id };
  } else if (typeof request.data === 'object') {
    request.data = { workstation_id, ...request.data };
  }
}

api.interceptors.response.use(readAnswer, async (failure: AxiosError) => {
  if (!failure.response && ranOutOfTime(failure)) failure.code = AxiosError.ECONNABORTED;
  // A failed write may still be stored: refetch, including the lists that are normally updated from
  // responses.
  if (mayBeDone(failure)) noteWrite(failure.config, true);
  if (failure.response?.status === 401 && (await isOfThisSession(failure))) onUnauthorized?.();
  throw failure;
});

function readAnswer(answer: AxiosResponse): AxiosResponse {
  refuseWebPage(answer);
  noteWrite(answer.config);
  restoreTexts(answer.data);
  return answer;
}

/**
 * Triggers a refetch after a write. Skips requests without a token: nothing is cached before
 * sign-in.
 */
function noteWrite(request: InternalAxiosRequestConfig | undefined, isLost = false): void {
  if (!request || request.method === 'get' || request.changesNothing) return;
  if (request.headers.has('Authorization')) tellNews(isLost);
}

/**
 * Turns an unexpected HTML response into a network error. A Wi-Fi sign-on page answers every
 * request with status 200, although nothing reached the server.
 */
export function refuseWebPage(answer: AxiosResponse): AxiosResponse {
  const { config, request, headers, data } = answer;
  const askedForIt = !!config.responseType && config.responseType !== 'json';
  // Some servers label JSON or an empty body as text/html. Only a non-empty string counts as a
  // page.
  const text = typeof data === 'string' ? data.trim() : '';
  const isPage =
    /^<(!doctype html|html)/i.test(text) ||
    (text !== '' && /text\/html/i.test(String(headers['content-type'] ?? '')));
  if (!isPage || askedForIt) return answer;
  throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config, request);
}

/**
 * Whether the request carried the current token. A late 401 from an earlier session must not end
 * this one.
 */
async function isOfThisSession({ config }: AxiosError): Promise<boolean> {
  const token = await getToken().catch(() => null);
  return (config?.headers.get('Authorization') ?? null) === (token ? `Bearer ${token}` : null);
}

/** Android reports a timeout as a network error; only the response text tells the two apart. */
const ranOutOfTime = ({ request }: AxiosError): boolean =>
  !request?.responseType && request?.responseText === 'timeout';
