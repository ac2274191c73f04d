/*
 * Lays the moves still under way over the fetched list of keys, so a row changes at once and
 * follows the server's list again when its move is dropped.
 */
import { useState } from 'react';

import { recordIn } from '@/core/api/answers';
import { api, CHANGES_NOTHING } from '@/core/api/client';
import { queryClient } from '@/corvane/kit/data/query-client';
import { useFetched } from '@/corvane/kit/data/use-fetched';

const ARCHIVE = 'admin/chat/archived';
const LIST = ['archived chats'];

type Move = { key: string; archived: boolean };

/**
 * The user's archived conversations, by row key. Changes show optimistically and are checked
 * against the server's list.
 */
export function useArchivedChats() {
  const { data } = useFetched(LIST, readKeys, '');
  const [underWay, setUnderWay] = useState<Move[]>([]);
  const keys = new Set(data);
  // Moves apply in the order they were made, so archiving and then unarchiving a key leaves it
  // out.
  for (const { key, archived } of underWay) {
    if (archived) keys.add(key);
    else keys.delete(key);
  }

  const send = async (route: string, move: Move) => {
    setUnderWay((others) => [...others, move]);
    await api.post(route, { conversation_key: move.key }, CHANGES_NOTHING).catch(() => undefined);
    // The refetch must end before the move is dropped, or the old list would show for a moment. A
    // failed post still gets here, because its error is swallowed.
    await queryClient.invalidateQueries({ queryKey: LIST });
    setUnderWay((others) => others.filter((other) => other !== move));
  };

  return {
    count: keys.size,
    isArchived: (key: string) => keys.has(key),
    archive: (key: string) => void send(ARCHIVE, { key, archived: true }),
    unarchive: (key: string) => void send(`${ARCHIVE}/unarchive`, { key, archived: false }),
  };
}

async function readKeys(): Promise<string[]> {
  const { keys } = recordIn((await api.get(ARCHIVE)).data);
  return Array.isArray(keys) ? keys.map(String) : [];
}
