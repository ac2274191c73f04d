import { OddAnswer } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { build } from '@/core/build';

import { facebookSdk } from './facebook-sdk';

type FacebookAnswer = { access_token?: string; link_required?: boolean; link_ticket?: string };

export function facebookLoginAvailable(): boolean {
  return !!build.facebookLoginEnabled && facebookSdk.isPresent();
}

/** Signs in with the user's Facebook identity. Null if the user cancels Facebook's dialog. */
export async function loginWithFacebook(): Promise<FacebookAnswer | null> {
  if (!facebookLoginAvailable()) {
    throw new Error('Facebook estará disponible en la próxima versión de la app.');
  }
  const nonce = (await api.post('/auth/velmora/facebook/challenge')).data?.nonce;
  if (!nonce) throw new OddAnswer();
  const { isCancelled, token } = await facebookSdk.logIn(nonce);
  if (isCancelled) return null;
  if (!token) throw new Error('No pudimos obtener tu acceso con Facebook. Intenta de nuevo.');
  const answer = await api.post('/auth/velmora/facebook/login', { token, kind: 'classic', nonce });
  return answer.data;
}

/** Links the Facebook identity to an existing account, and returns that account's token. */
export async function linkFacebookAccount(
  link_ticket: string,
  email: string,
  password: string,
): Promise<string> {
  const { data } = await api.post('/auth/velmora/facebook/link', {
    link_ticket,
    email: email.trim(),
    password,
  });
  return data?.access_token;
}
