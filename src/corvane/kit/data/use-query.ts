import { useCallback, useEffect, useEffectEvent, useState } from 'react';

import { api } from '@/core/api/client';
import { errorMessage, httpStatus } from '@/core/api/errors';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';

export type Query<T> = {
  /** Null until the first success; then the last good answer, also beside an error. */
  data: T | null;
  /** Raised only until the first refetch. */
  loading: boolean;
  error: string | null;
  refetch: (silent?: boolean) => void;
  refreshing: boolean;
  /**
   * Names what `data` was read for, and stays while it is read again. Null while `data` is still that
   * of an earlier path, or of a sheet that was closed since: no form may begin with it.
   */
  dataKey: number | null;
  /** There is nothing yet of what is asked for now, and no error either. */
  waiting: boolean;
  /** The server says that there is no such record. */
  notFound: boolean;
};

/**
 * Reads a path for one screen, and again when its path, its params or the active workstation
 * change. Nothing is shared with other screens, and nothing is asked while there is no path.
 * `select` makes the kept data of the answer's body: `listOf` for rows, `dataOf` for a record. Where
 * it throws, the read has failed. `RowList` and `RecordView` show what comes of it, and `explain` says
 * why it failed, on a screen that isn't in English.
 */
export function useQuery<T = any>(
  path: string | null,
  params?: object,
  select?: (body: any) => T,
  explain = explained,
): Query<T> {
  const workstation = useActiveWorkstation();
  const sentParams = JSON.stringify(params ?? {});
  const [state, setState] = useState({
    asked: '',
    run: '',
    refetches: 0,
    data: null as T | null,
    loading: true,
    error: null as string | null,
    notFound: false,
    refreshing: false,
    /** Counts what was asked for, without the refetches of the same. */
    subject: 0,
    subjectOfData: null as number | null,
  });
  const { refetches, data, loading, error, notFound, refreshing, subject } = state;

  // A new run shows in the very render that starts it, so that no screen takes it for ended.
  const asked = JSON.stringify([path, sentParams, workstation]);
  const run = `${asked} ${refetches}`;
  if (state.run !== run) {
    const begun = { ...state, asked, run };
    setState(
      path
        ? {
            ...begun,
            subject: asked === state.asked ? subject : subject + 1,
            error: null,
            notFound: false,
            loading: loading || refetches === 0,
          }
        : { ...begun, loading: false, refreshing: false },
    );
  }

  const choose = useEffectEvent((body: unknown) => (select ? select(body) : (body as T)));
  const say = useEffectEvent(explain);

  useEffect(() => {
    if (!path) return;
    let superseded = false;
    const end = (outcome: { data: T } | { error: string; notFound: boolean }) => {
      if (superseded) return;
      setState((now) => ({
        ...now,
        ...outcome,
        subjectOfData: 'data' in outcome ? now.subject : now.subjectOfData,
        loading: false,
        refreshing: false,
      }));
    };
    api
      .get(path, { params: JSON.parse(sentParams) })
      .then((answer) => end({ data: choose(answer.data) }))
      .catch((failure) =>
        end({
          error: say(failure),
          notFound: httpStatus(failure) === 404,
        }),
      );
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

  const dataKey = state.subjectOfData === subject ? subject : null;
  const waiting = !!path && dataKey === null && error === null;
  return { data, loading, error, refetch, refreshing, dataKey, waiting, notFound };
}

const explained = (failure: unknown) => errorMessage(failure, 'Failed to load');
