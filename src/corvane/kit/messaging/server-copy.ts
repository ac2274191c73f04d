import { textOf } from '@/core/api/answers';
import { parseServerDate } from '@/core/dates/server-date';
import { randomId } from '@/core/device/random-id';

import type { PendingSend } from './pending-send';

/** How far the server's clock may be behind the phone's, in ms. */
const CLOCK_TOLERANCE = 60_000;

export type Sent = {
  id?: number | string | null;
  client_token?: string | null;
  created_at?: string | null;
};

/**
 * Creates the token that identifies a message before it has a server id. Retries reuse the token,
 * so that neither the server nor the thread gets a duplicate.
 */
export const newClientToken = randomId;

/** Whether a message exists only on this phone: its id is that of a pending send. */
export const isLocal = ({ id }: Sent): boolean => textOf(id).startsWith('tmp_');

/**
 * The pending sends that aren't in the server's list of messages yet. A message can be listed while
 * its request is still running, or although the response was lost.
 */
export function notArrived<Message extends Sent>(
  pending: PendingSend<Message>[],
  listed: Sent[],
): PendingSend<Message>[] {
  const arrived = new Set(listed.map(({ client_token }) => client_token).filter(Boolean));
  return pending.filter(({ message }) => !arrived.has(message.client_token));
}

/**
 * Finds the server's copies of pending sends among the listed messages, for `reconcileMatched`: by
 * their tokens, and by text and time where a copy came without one.
 */
export function serverCopyMatcher<Field extends string, Message extends Sent>(
  listed: (Message & { [Text in Field]?: string | null })[],
  sentByMe: (message: Message) => boolean,
  textField: Field,
) {
  const candidates = listed
    .filter((message) => !isLocal(message) && sentByMe(message))
    .map((message) => ({
      id: textOf(message.id),
      token: message.client_token,
      text: textOf(message[textField]).trim(),
      time: parseServerDate(message.created_at)?.getTime() ?? 0,
    }))
    .sort((a, b) => a.time - b.time);

  return (
    { message, sentAt }: PendingSend<Sent & { [Text in Field]?: string | null }>,
    claimed: ReadonlySet<string>,
  ): string | null => {
    const free = candidates.filter(({ id }) => !claimed.has(id));
    const token = message.client_token;
    const text = textOf(message[textField]).trim();
    const copy =
      (token && free.find((candidate) => candidate.token === token)) ||
      free.find(
        (candidate) =>
          !candidate.token && candidate.text === text && candidate.time >= sentAt - CLOCK_TOLERANCE,
      );
    return copy ? copy.id : null;
  };
}
