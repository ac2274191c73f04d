import { useCallback, useEffect, useEffectEvent, useState } from 'react';

import { api } from '@/core/api/client';
import { errorMessage } from '@/core/api/errors';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';

export type Query<T> = {
  /** Null until the first success; then the last good answer, also beside an error. */
  data: T | null;
  /** Raised only until the first refetch. */
  loading: boolean;
  error: string | null;
  refetch: (silent?: boolean) => void;
  refreshing: boolean;
};

/**
 * Reads a path for one screen, and again when its path, its params or the active workstation
 * change. Nothing is shared with other screens, and nothing is asked while there is no path.
 * `select` makes the kept data of the answer's body; it must be able to take any body.
 */
export function useQuery<T = any>(
  path: string | null,
  params?: object,
  select?: (body: any) => T,
): Query<T> {
  const workstation = useActiveWorkstation();
  const sentParams = JSON.stringify(params ?? {});
  const [state, setState] = useState({
    run: '',
    refetches: 0,
    data: null as T | null,
    loading: true,
    error: null as string | null,
    refreshing: false,
  });
  const { refetches, data, loading, error, refreshing } = state;

  // A new run shows in the very render that starts it, so that no screen takes it for ended.
  const run = JSON.stringify([path, sentParams, refetches, workstation]);
  if (state.run !== run) {
    setState(
      path
        ? { ...state, run, error: null, loading: loading || refetches === 0 }
        : { ...state, run, loading: false, refreshing: false },
    );
  }

  const choose = useEffectEvent((body: unknown) => (select ? select(body) : (body as T)));

  useEffect(() => {
    if (!path) return;
    let superseded = false;
    const end = (outcome: { data: T } | { error: string }) => {
      if (superseded) return;
      setState((now) => ({ ...now, ...outcome, loading: false, refreshing: false }));
    };
    api
      .get(path, { params: JSON.parse(sentParams) })
      .then((answer) => end({ data: choose(answer.data) }))
      .catch((failure) => end({ error: errorMessage(failure, 'Failed to load') }));
    return () => {
      superseded = true;
    };
  }, [path, sentParams, refetches, workstation]);

  const refetch = useCallback(
    (silent = false) => {
      setState((now) => ({
        ...now,
        refetches: now.refetches + 1,
        refreshing: now.refreshing || !silent,
      }));
    },
    [setState],
  );

  return { data, loading, error, refetch, refreshing };
}
