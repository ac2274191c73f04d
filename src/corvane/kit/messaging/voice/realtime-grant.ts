import { api, CHANGES_NOTHING } from '@/core/api/client';

/** The credentials for one connection to the transcription service. */
export type RealtimeToken = { client_secret: string; url: string; model: string };

export async function fetchRealtimeToken(): Promise<RealtimeToken> {
  const { data: answer } = await api.post('admin/voice/realtime-token', undefined, CHANGES_NOTHING);
  const grant: Partial<RealtimeToken> | undefined = answer?.data;
  const { client_secret, url, model } = grant ?? {};
  if (!client_secret || !url || !model) {
    throw new Error('Malformed realtime token response (missing client_secret/url/model)');
  }
  return { client_secret, url, model };
}

export const buildSdpRequest = ({ url, client_secret }: RealtimeToken, offer: string) => ({
  url,
  request: {
    method: 'POST',
    headers: { Authorization: `Bearer ${client_secret}`, 'Content-Type': 'application/sdp' },
    body: offer,
  },
});

/**
 * Sends our SDP offer to the transcription service and returns its SDP answer. Bypasses `api`,
 * which would send the session token and the workstation id to a third party.
 */
export async function exchangeSdp(grant: RealtimeToken, offer: string): Promise<string> {
  const { url, request } = buildSdpRequest(grant, offer);
  const answer = await fetch(url, request);
  if (!answer.ok) throw new Error(`SDP exchange failed (${answer.status})`);
  return answer.text();
}
