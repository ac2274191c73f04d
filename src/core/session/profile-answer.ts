import { isRecord } from '@/core/api/answers';
import { api } from '@/core/api/client';

import type { SignedInUser } from './types';

/** The user record of an answer, wherever the server put it. A name that is no text is none. */
export function profileFromResponse(body: any): SignedInUser | null {
  const user = [body?.userData, body?.data, body].find(isRecord) as SignedInUser | undefined;
  if (!user) return null;
  return typeof (user.name ?? '') === 'string' ? user : { ...user, name: undefined };
}

/** Whose session it is. */
export const readProfile = async (signal?: AbortSignal): Promise<SignedInUser | null> =>
  profileFromResponse((await api.get('/user-profile', { signal })).data);
