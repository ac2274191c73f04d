import type { UseQueryResult } from '@tanstack/react-query';
import { useState } from 'react';

/**
 * Separates a refetch that the user asked for (`ask`) from a background refetch. Only the former
 * shows as `refreshing` and hides the previous error.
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
