import { useCallback, useLayoutEffect, useRef, useState } from 'react';

import {
  isReconcilable,
  resolveSendFailure,
  resolveSendSuccess,
  type MapError,
  type MapSuccess,
  type PendingSend,
} from './pending-send';

type Options<Result> = { mapError?: MapError; mapSuccess?: MapSuccess<Result> };

/**
 * Shows messages the moment they are sent. The caller makes the message and runs the request; a
 * failed one can be sent again in its place, and one that has arrived goes as soon as the caller finds
 * the server's copy of it.
 */
export function useOptimisticSend<Message, Result = unknown>(options: Options<Result> = {}) {
  type Entry = PendingSend<Message>;
  const [optimistic, setOptimistic] = useState<Entry[]>([]);
  const sends = useRef(0);
  const latest = useRef(options);
  useLayoutEffect(() => {
    latest.current = options;
  });

  const execute = useCallback(async (tmpId: string, run: () => Promise<Result>) => {
    const settle = (outcome: Partial<Entry>) =>
      setOptimistic((entries) =>
        entries.map((entry) =>
          entry.tmpId === tmpId ? { ...unsettled(entry), ...outcome } : entry,
        ),
      );
    try {
      const result = await run();
      settle(resolveSendSuccess(result, latest.current.mapSuccess));
    } catch (failure) {
      settle({ status: 'failed', ...resolveSendFailure(failure, latest.current.mapError) });
    }
  }, []);

  const send = useCallback(
    (build: (tmpId: string) => Message, run: () => Promise<Result>) => {
      const tmpId = `tmp_${sends.current++}`;
      const entry: Entry = { tmpId, status: 'sending', message: build(tmpId), sentAt: Date.now() };
      setOptimistic((entries) => [...entries, entry]);
      void execute(tmpId, run);
    },
    [execute],
  );

  const retry = useCallback(
    (tmpId: string, run: () => Promise<Result>) => {
      setOptimistic((entries) =>
        entries.map((entry) => (entry.tmpId === tmpId ? unsettled(entry) : entry)),
      );
      void execute(tmpId, run);
    },
    [execute],
  );

  const reconcile = useCallback((arrived: (entry: Entry) => boolean) => {
    setOptimistic((entries) =>
      without(
        entries,
        entries.filter((entry) => isReconcilable(entry) && arrived(entry)),
      ),
    );
  }, []);

  /** `match` names the server's copy of a message, and never one that an earlier message has claimed. */
  const reconcileMatched = useCallback(
    (match: (entry: Entry, claimed: ReadonlySet<string>) => string | null | undefined) => {
      setOptimistic((entries) => {
        const claimed = new Set<string>();
        const arrived = entries.filter((entry) => {
          const copy = isReconcilable(entry) ? match(entry, claimed) : null;
          if (copy != null) claimed.add(copy);
          return copy != null;
        });
        return without(entries, arrived);
      });
    },
    [],
  );

  return { optimistic, send, retry, reconcile, reconcileMatched };
}

/** As it was when it was first sent. */
function unsettled<Message>({
  tmpId,
  message,
  sentAt,
}: PendingSend<Message>): PendingSend<Message> {
  return { tmpId, status: 'sending', message, sentAt };
}

/** The same list when nothing goes, so that nothing is drawn again. */
const without = <Entry>(entries: Entry[], gone: Entry[]): Entry[] =>
  gone.length ? entries.filter((entry) => !gone.includes(entry)) : entries;
