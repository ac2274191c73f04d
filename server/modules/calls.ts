import type { Hono } from 'hono';

import type { Env } from '../stand-in';

/** Calls run between phones; the server only lets people in. */
export function seed() {
  return {};
}

export function paths(api: Hono<Env>) {
  api.post('/admin/twilio/token', (c) => c.json({ token: `voice-${c.get('body').identity}` }));
}
