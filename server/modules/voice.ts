import { randomUUID } from 'node:crypto';

import { addressIn, refuse } from '../answers';
import type { Api } from '../types';

/** Unused one-time secrets for connecting to the speech service. */
export const seed = () => new Set<string>();

/**
 * Replaces the speech recognition service. It always fails, so the app offers a voice note instead.
 */
export function openPaths(api: Api) {
  api.post('/speech', (c) => {
    const secret = c.req.header('authorization')?.replace('Bearer ', '') ?? '';
    if (!c.get('world').voice.delete(secret)) refuse(401, 'This secret is used up.');
    return refuse(503, 'There is no speech service.');
  });
}

export function paths(api: Api) {
  api.post('/admin/voice/realtime-token', (c) => {
    const client_secret = randomUUID();
    c.get('world').voice.add(client_secret);
    const url = addressIn(c, '/speech');
    return c.json({ data: { client_secret, url, model: 'transcription' } });
  });
}
