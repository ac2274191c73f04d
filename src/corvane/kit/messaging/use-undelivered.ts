import { useEffect, useEffectEvent, useRef } from 'react';

import type { PendingSend } from './pending-send';
import { notArrived, type Sent } from './server-copy';

type Options<Message> = {
  pending: PendingSend<Message>[];
  fromServer: Sent[];
  textOf: (message: Message) => string;
  /** Takes a text that did not go out, as it was written. */
  keep: (text: string) => void;
  /** Says so where it fails only after the thread was left. */
  tell: (failure: unknown, text: string) => void;
};

/**
 * The list of what was sent ends with its thread, and with it the way to send it again: what has not
 * gone out by then is kept. Gives a function that watches over the sending of a text.
 */
export function useUndelivered<Message extends Sent>(options: Options<Message>) {
  const { pending, fromServer, textOf, keep, tell } = options;
  const isOpen = useRef(true);
  const leave = useEffectEvent(() => {
    for (const { status, message } of notArrived(pending, fromServer)) {
      if (status === 'failed') keep(textOf(message));
    }
  });
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
      leave();
    };
  }, []);

  return async <Result>(text: string, sending: Promise<Result>): Promise<Result> => {
    try {
      return await sending;
    } catch (failure) {
      if (!isOpen.current) {
        keep(text);
        tell(failure, text);
      }
      throw failure;
    }
  };
}
