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
    /** The space in which it was asked. */
    space?: number | null;
  }
}

/** The one way to the firm's server. It adds who asks and in which space, and retries nothing. */
export const api = axios.create({
  baseURL: API_URL,
  timeout: 20_000,
  headers: { Accept: 'application/json', 'X-Requested-With': 'XMLHttpRequest' },
});

// Read as each request is made: it may wait a little before it is sent.
Object.defineProperty(api.defaults, 'space', { get: getWorkstationId, enumerable: true });

/** For requests that carry files: they take their time on a slow line. */
export const UPLOAD = { timeout: 120_000 };

/** For what is no read by its method, and still leaves all that is on screen as it was. */
export const CHANGES_NOTHING = { changesNothing: true };

let held: Promise<void> | undefined;

/** Sends nothing until the returned function is called. */
export function holdRequests(): () => void {
  let release = () => {};
  held = new Promise((resolve) => (release = resolve));
  return () => {
    held = undefined;
    release();
  };
}

let onUnauthorized: (() => void) | undefined;

/** What happens when the server no longer knows the session. One handler; a later one replaces it. */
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
  // What it would have answered can't be shown: all that may hold it is read again.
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

/** Before somebody is signed in there is nothing on screen that could change. */
function noteWrite(request: InternalAxiosRequestConfig | undefined, isLost = false): void {
  if (!request || request.method === 'get' || request.changesNothing) return;
  if (request.headers.has('Authorization')) tellNews(isLost);
}

/**
 * A café's sign-on page answers every request for the server, and with success. Nothing was read or
 * saved then: it counts as no connection, unless the caller asked for a page.
 */
export function refuseWebPage(answer: AxiosResponse): AxiosResponse {
  const { config, request, headers, data } = answer;
  const askedForIt = !!config.responseType && config.responseType !== 'json';
  // Some servers also call an empty answer or their data a page, which says that all went well.
  const text = typeof data === 'string' ? data.trim() : '';
  const isPage =
    /^<(!doctype html|html)/i.test(text) ||
    (text !== '' && /text\/html/i.test(String(headers['content-type'] ?? '')));
  if (!isPage || askedForIt) return answer;
  throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config, request);
}

/** A late answer to a request of the session before this one must not end this one. */
async function isOfThisSession({ config }: AxiosError): Promise<boolean> {
  const token = await getToken().catch(() => null);
  return (config?.headers.get('Authorization') ?? null) === (token ? `Bearer ${token}` : null);
}

/** Android reports the end of the time like a lost connection: only the text tells them apart. */
const ranOutOfTime = ({ request }: AxiosError): boolean =>
  !request?.responseType && request?.responseText === 'timeout';
