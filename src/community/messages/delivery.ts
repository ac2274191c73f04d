import type { QueryClient } from '@tanstack/react-query';

import { mayBeDone } from '@/core/api/errors';
import type { PickedFile } from '@/core/device/files';

import { mensajes, photosOf, type MensajeDirecto } from './api';
import { threadQuery } from './queries';

/** A message as it was sent, after the newest one known then. */
type Sent = { to: number; text: string; withPhoto: boolean; after: number };

/** It was sent, and no answer tells what became of it. */
export class Unconfirmed extends Error {
  constructor(readonly sent: Sent) {
    super('');
  }
}

export const hasArrived = ({ to, text, withPhoto, after }: Sent, messages: MensajeDirecto[] = []) =>
  messages.some(
    (one) =>
      one.id > after &&
      Number(one.outgoing_person_id) !== to &&
      (one.message ?? '').trim() === text &&
      photosOf(one).length > 0 === withPhoto,
  );

/** Sends a message. When no answer comes, the conversation tells whether it is there all the same. */
export async function deliver(
  cache: QueryClient,
  userId: number | undefined,
  to: number,
  text: string,
  photo: PickedFile | null,
): Promise<void> {
  const thread = threadQuery(userId, to);
  const known = cache.getQueryData(thread.queryKey)?.messages ?? [];
  const sent = { to, text, withPhoto: !!photo, after: Math.max(0, ...known.map(({ id }) => id)) };
  try {
    await mensajes.enviar(to, text, photo);
  } catch (failure) {
    if (!mayBeDone(failure)) throw failure;
    // A read that is on its way may have begun too early.
    await cache.cancelQueries({ queryKey: thread.queryKey });
    const page = await cache.fetchQuery(thread).catch(() => undefined);
    if (!page || !hasArrived(sent, page.messages)) throw new Unconfirmed(sent);
  }
}
