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
 * A thread's messages: the newest page, and older pages as the user scrolls. No loaded message is
 * dropped while `isReadingOlder`.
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
        // After a failure, stay busy for a moment, so that scrolling doesn't retry on every move.
        await new Promise((resolve) => setTimeout(resolve, REST_AFTER_FAILURE));
      }
    });
  };

  return {
    messages: history.messages,
    participants: page.data?.participants ?? {},
    /** The name and photo of a group chat. */
    group: page.data && { name: page.data.groupName, avatar: page.data.groupPhoto },
    /** Whether the first load is running, with neither data nor an error yet. */
    waiting: page.waiting,
    error: page.error,
    refetch: page.refetch,
    refreshing: page.refreshing,
    loadOlderMessages,
    loadingOlder: older.busy,
  };
}
