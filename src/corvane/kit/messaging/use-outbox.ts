import { useEffect, useState } from 'react';

import type { PendingSend } from './pending-send';
import { newClientToken, notArrived, type Sent } from './server-copy';
import { useOptimisticSend, type AlertWords, type SendOptions } from './use-optimistic-send';

type Options<Message, Result> = SendOptions<Result> & {
  /** The thread's messages as the server lists them. */
  listed: Sent[];
  /** A `serverCopyMatcher` for the listed messages. */
  findCopy: (entry: PendingSend<Message>, claimed: ReadonlySet<string>) => string | null;
  post: (message: Message) => Promise<Result>;
};

/**
 * Sends messages to a thread. Messages that are being sent, or couldn't be, are in `pending` until
 * the server lists them.
 */
export function useOutbox<Message extends Sent, Result = unknown>({
  listed,
  findCopy,
  post,
  ...options
}: Options<Message, Result>) {
  const { optimistic, send, retry, reconcileMatched, drop } = useOptimisticSend<Message, Result>(
    options,
  );
  const [lastSentTmpId, setLastSentTmpId] = useState<string | null>(null);
  const pending = notArrived(optimistic, listed);

  useEffect(() => {
    if (!optimistic.length) return;
    reconcileMatched(findCopy);
    // A failed send that the server lists did arrive: only its response was lost.
    for (const entry of optimistic) {
      if (entry.status === 'failed' && !pending.includes(entry)) drop(entry.tmpId);
    }
  });

  /** Gives the message a client token, which every retry reuses. */
  const begin = (
    written: Message,
    run: (message: Message) => Promise<Result>,
    alert?: AlertWords,
  ) => {
    const message = { client_token: `tmp_${newClientToken()}`, ...written };
    const build = (id: string) => {
      setLastSentTmpId(id);
      return { ...message, id };
    };
    send(build, () => run(message), alert);
  };

  return {
    pending,
    lastSentTmpId,
    send: (message: Message, alert?: AlertWords) => begin(message, post, alert),
    /** Shows a message that has already been sent, such as an email, until the server lists it. */
    add: (message: Message) => begin(message, async () => undefined as Result),
    retry: (message: Message) => {
      const id = String(message.id);
      setLastSentTmpId(id);
      retry(id, () => post(message));
    },
    drop,
  };
}
