import { useState } from 'react';

import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';

import { mensajes, type HiloMensajes } from './api';
import { threadQuery } from './queries';
import { withOlderPage, withNewestPage, EMPTY_THREAD } from './thread';

/** A conversation: its newest page, read every three seconds, and the older ones one asked for. */
export function useThread(other: number) {
  const { user } = useAuth();
  const [thread, setThread] = useState(EMPTY_THREAD);
  const [included, setIncluded] = useState<HiloMensajes>();
  const [older, setOlder] = useState<'idle' | 'loading' | 'failed'>('idle');

  // Only what is read here draws the screen again, so a poll without news draws nothing.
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
    /** Whether the server answered the last time it was asked. */
    answers: isSuccess,
    /** Nothing could be read yet. The polls go on, and would make this flicker as an error flag. */
    failed: !data && errorUpdateCount > 0,
    retry: refetch,
    hasOlder: thread.olderCursor !== null,
    older,
    cargarAnteriores,
  };
}
