import axios from 'axios';

import { API_ROOT } from '@/core/api/roots';
import { getToken } from '@/core/api/storage';

const LIFETIME = 240_000;

type ServiceToken = { text: string; expires: number };

/**
 * The cached token and the request in flight, each valid only for the session that asked for it.
 */
let cached: (ServiceToken & { session: string }) | null = null;
let pending: { session: string; answer: Promise<string | null> } | null = null;

/** The short-lived token that authenticates the user to the chat server; null if unavailable. */
export async function getMicroserviceToken(): Promise<string | null> {
  const session = await getToken().catch(() => null);
  if (!session) return null;
  if (cached?.session === session && cached.expires > Date.now()) return cached.text;
  if (pending?.session === session) return pending.answer;

  const fetching = { session, answer: fetchToken(session) };
  pending = fetching;
  const text = await fetching.answer;
  if (pending === fetching) {
    pending = null;
    cached = text ? { text, session, expires: Date.now() + LIFETIME } : null;
  }
  return text;
}

/**
 * Sends the request without the `api` client, which would end the session if the server refused it.
 */
async function fetchToken(session: string): Promise<string | null> {
  try {
    const { data } = await axios.get(`${API_ROOT}/api/auth/microservice-token`, {
      headers: { Authorization: `Bearer ${session}`, Accept: 'application/json' },
      timeout: 15_000,
    });
    return typeof data?.token === 'string' && data.token ? data.token : null;
  } catch {
    return null;
  }
}
