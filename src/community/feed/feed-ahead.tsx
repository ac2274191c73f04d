import { useQueryClient } from '@tanstack/react-query';
import { usePathname } from 'expo-router';
import { useEffect } from 'react';

import { useAuth } from '@/core/session/auth-provider';

import { feedQuery } from './queries';

/**
 * Prefetches the feed while the user's profile is still loading, before any screen is mounted.
 * Renders nothing.
 */
export function FeedAhead() {
  const { token, isLoading } = useAuth();
  const cache = useQueryClient();
  const isWanted = usePathname() === '/' && !!token && isLoading;
  useEffect(() => {
    if (isWanted) void cache.prefetchInfiniteQuery(feedQuery);
  }, [isWanted, cache]);
  return null;
}
