import { useQueryClient, type QueryKey } from '@tanstack/react-query';
import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

/**
 * Reads an entry again when people come back to the screen and it has grown old. The screens of the
 * tabs stay while others lie over them, so they are not built anew, which would do the same.
 */
export function useFreshOnReturn(queryKey: QueryKey): void {
  const cache = useQueryClient();
  const refresh = useCallback(() => {
    const old = { queryKey, exact: true, stale: true, type: 'active' } as const;
    void cache.refetchQueries(old, { cancelRefetch: false });
  }, [cache, queryKey]);
  useFocusEffect(refresh);
}
