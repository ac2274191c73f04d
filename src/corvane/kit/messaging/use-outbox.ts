import { useEffect, useState } from 'react';

import type { PendingSend } from './pending-send';
import { newClientToken, notArrived, type Sent } from './server-copy';
import { useOptimisticSend, type AlertWords, type SendOptions } from './use-optimistic-send';

type Options<Message, Result> = SendOptions<Result> & {
  /** What the server has of the thread. */
  listed: Sent[];
  /** A `serverCopyMatcher` of it. */
  findCopy: (entry: PendingSend<Message>, claimed: ReadonlySet<string>) => string | null;
  post: (message: Message) => Promise<Result>;
};

/** What this phone is sending to a thread, or couldn't send, until the server lists it. */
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
    // One that failed and is there all the same had only lost its answer.
    for (const entry of optimistic) {
      if (entry.status === 'failed' && !pending.includes(entry)) drop(entry.tmpId);
    }
  });

  /** Each message has a token of its own, which goes out again with each retry. */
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
    /** For what was sent in another way. */
    add: (message: Message) => begin(message, async () => undefined as Result),
    retry: (message: Message) => {
      const id = String(message.id);
      setLastSentTmpId(id);
      retry(id, () => post(message));
    },
    drop,
  };
}
