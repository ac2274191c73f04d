import { useEffect, useRef } from 'react';

import { useDraft } from '@/core/session/use-draft';

import { resolveSendFailure, type MapError, type PendingSend } from './pending-send';
import { notArrived, type Sent } from './server-copy';

type Options<Message> = {
  /** Names the messages that are kept together, like the place of a draft. */
  place: string;
  /** What was sent since the thread was opened. */
  pending: PendingSend<Message>[];
  fromServer: Sent[];
  mapError?: MapError;
  /** Says so where it fails only after the thread was left. */
  tell: (failure: unknown, message: Message) => void;
};

const NONE: PendingSend<never>[] = [];

/**
 * The list of what was sent ends with its thread, and with it the way to send it again. What has not
 * gone out is therefore kept, for whom it was written to and under its token: where only the answer
 * was lost, it can't arrive twice.
 */
export function useUndelivered<Message extends Sent>(options: Options<Message>) {
  const { place, pending, fromServer, mapError, tell } = options;
  const { draft: kept, setDraft } = useDraft<PendingSend<Message>[]>(`undelivered ${place}`, NONE);
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const missing = notArrived(kept, fromServer);
  const hasArrived = missing.length < kept.length;
  useEffect(() => {
    if (hasArrived) setDraft((entries) => notArrived(entries, fromServer));
  }, [hasArrived, fromServer, setDraft]);

  return {
    /** What failed on an earlier visit, to be sent again. */
    undelivered: notArrived(
      missing,
      pending.map(({ message }) => message),
    ),
    /** Watches over the sending of a message. */
    deliver: async <Result>(message: Message, sending: Promise<Result>): Promise<Result> => {
      const others = (entries: PendingSend<Message>[]) => notArrived(entries, [message]);
      try {
        const result = await sending;
        setDraft(others);
        return result;
      } catch (failure) {
        const tmpId = `tmp_${message.client_token}`;
        const { error } = resolveSendFailure(failure, mapError);
        const entry = { ...message, id: tmpId };
        setDraft((entries) => [
          ...others(entries),
          { tmpId, status: 'failed', message: entry, sentAt: Date.now(), error },
        ]);
        if (!isOpen.current) tell(failure, message);
        throw failure;
      }
    },
  };
}
