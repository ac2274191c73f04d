import { isRecord } from '@/core/api/answers';
import { api } from '@/core/api/client';

import type { SignedInUser } from './types';

/**
 * The user record of a response, in any of its envelopes. A name that isn't a string is dropped.
 */
export function profileFromResponse(body: any): SignedInUser | null {
  const user = [body?.userData, body?.data, body].find(isRecord) as SignedInUser | undefined;
  if (!user) return null;
  return typeof (user.name ?? '') === 'string' ? user : { ...user, name: undefined };
}

/** Fetches the signed-in user. */
export const readProfile = async (signal?: AbortSignal): Promise<SignedInUser | null> =>
  profileFromResponse((await api.get('/user-profile', { signal })).data);
