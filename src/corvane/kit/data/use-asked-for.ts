import type { UseQueryResult } from '@tanstack/react-query';
import { useState } from 'react';

/**
 * Tells what somebody asked for from what is read again by itself: only the former shows that it is being
 * read, and takes away why it failed before.
 */
export function useAskedFor(
  subject: string,
  query: Pick<UseQueryResult, 'status' | 'error' | 'refetch'>,
) {
  const [asked, setAsked] = useState(false);
  const [last, setLast] = useState({ subject, error: query.error });
  const isNews = last.subject !== subject || last.error !== query.error;
  if (isNews && (query.status !== 'pending' || last.subject !== subject)) {
    setLast({ subject, error: query.error });
  }
  return {
    refreshing: asked,
    error: query.error ?? (asked || last.subject !== subject ? null : last.error),
    ask: async () => {
      setAsked(true);
      await query.refetch();
      setAsked(false);
    },
  };
}
