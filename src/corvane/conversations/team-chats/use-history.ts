import { useState } from 'react';

import { api } from '@/core/api/client';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { useQuery } from '@/corvane/kit/data/use-query';
import {
  EMPTY_HISTORY,
  readPage,
  withNewestPage,
  withOlderPage,
} from '@/corvane/records/team-chat/history';
import { messagesPath, type Thread } from '@/corvane/records/team-chat/thread';

const PAGE_LENGTH = 40;
const REST_AFTER_FAILURE = 2000;

/**
 * What the server has of a thread: the newest page, and older ones as one comes to them. Nothing is
 * taken away from under someone who is reading the older ones.
 */
export function useHistory(thread: Thread, isReadingOlder: boolean) {
  const page = useQuery(thread.id ? messagesPath(thread) : null, undefined, readPage);
  const [history, setHistory] = useState(EMPTY_HISTORY);
  const [included, setIncluded] = useState<typeof page.data>(null);
  const older = useOneAtATime();

  if (page.data && page.data !== included) {
    setIncluded(page.data);
    setHistory(withNewestPage(history, page.data, isReadingOlder));
  }

  const loadOlderMessages = () => {
    const { hasMore, nextBeforeId: cursor } = history;
    if (!thread.id || !hasMore || cursor === null) return;
    void older.run(async () => {
      try {
        const params = { before_id: cursor, limit: PAGE_LENGTH };
        const { data } = await api.get(messagesPath(thread), { params });
        setHistory((current) => withOlderPage(current, readPage(data), cursor));
      } catch {
        // Whoever is still there asks again, only not at every move of a finger.
        await new Promise((resolve) => setTimeout(resolve, REST_AFTER_FAILURE));
      }
    });
  };

  return {
    messages: history.messages,
    participants: page.data?.participants ?? {},
    /** What a group is called, and its photo. */
    group: page.data && { name: page.data.groupName, avatar: page.data.groupPhoto },
    /** Nothing has come yet, and nothing has failed. */
    waiting: page.waiting,
    error: page.error,
    refetch: page.refetch,
    refreshing: page.refreshing,
    loadOlderMessages,
    loadingOlder: older.busy,
  };
}
