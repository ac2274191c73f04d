/*
 * Answers a token request with `voice-` followed by the identity sent.
 */
import type { Api } from '../types';

export function paths(api: Api) {
  api.post('/admin/twilio/token', (c) => c.json({ token: `voice-${c.get('body').identity}` }));
}
