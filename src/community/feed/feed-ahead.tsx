import { useQueryClient } from '@tanstack/react-query';
import { usePathname } from 'expo-router';
import { useEffect } from 'react';

import { useAuth } from '@/core/session/auth-provider';

import { feedQuery } from './queries';

/** Asks for the feed while the app still learns who is there, and no screen stands yet. Draws nothing. */
export function FeedAhead() {
  const { token, isLoading } = useAuth();
  const cache = useQueryClient();
  const isWanted = usePathname() === '/' && !!token && isLoading;
  useEffect(() => {
    if (isWanted) void cache.prefetchInfiniteQuery(feedQuery);
  }, [isWanted, cache]);
  return null;
}
