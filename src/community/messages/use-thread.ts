import { useState } from 'react';

import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';

import { mensajes, type HiloMensajes } from './api';
import { threadQuery } from './queries';
import { withOlderPage, withNewestPage, EMPTY_THREAD } from './thread';

/**
 * A conversation: its newest page, polled every three seconds, and the older pages loaded on
 * demand.
 */
export function useThread(other: number) {
  const { user } = useAuth();
  const [thread, setThread] = useState(EMPTY_THREAD);
  const [included, setIncluded] = useState<HiloMensajes>();
  const [older, setOlder] = useState<'idle' | 'loading' | 'failed'>('idle');

  // Only the properties read here cause a re-render, so a poll without changes causes none.
  const { data, isSuccess, errorUpdateCount, refetch } = useQuery(threadQuery(user?.id, other));
  if (data && data !== included) {
    setIncluded(data);
    setThread(withNewestPage(thread, data));
  }

  const cargarAnteriores = async () => {
    const cursor = thread.olderCursor;
    if (!cursor || older === 'loading') return;
    setOlder('loading');
    try {
      const page = await mensajes.leer(other, cursor);
      setThread((current) => withOlderPage(current, page, cursor));
      setOlder('idle');
    } catch {
      setOlder('failed');
    }
  };

  return {
    messages: data && thread.messages,
    participants: data?.participants,
    /** Whether the last fetch succeeded. */
    answers: isSuccess,
    /**
     * Whether loading has failed and there is nothing to show. `isError` would flicker with each
     * poll.
     */
    failed: !data && errorUpdateCount > 0,
    retry: refetch,
    hasOlder: thread.olderCursor !== null,
    older,
    cargarAnteriores,
  };
}
