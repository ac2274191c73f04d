/*
 * Loads a company's scans and keeps them beside a state that tells loading, success, a refused
 * role (status 403) and other failures apart. The effect fetches on mount, for another company and
 * after `reload`, while `drop` changes only the local list.
 */
import { useCallback, useEffect, useState } from 'react';

import { httpStatus } from '@/core/api/errors';

import type { Scan } from './scan';
import { fetchCompanyScans } from './scans-api';

type State = 'loading' | 'ready' | 'refused' | 'failed';

export function useCompanyScans(companyId: number) {
  const [state, setState] = useState<State>('loading');
  const [scans, setScans] = useState<Scan[]>([]);
  // Serves only as a dependency of the effect: a higher number makes it fetch again.
  const [run, setRun] = useState(0);

  useEffect(() => {
    // Set by the cleanup, so that a late answer for an earlier company or run cannot replace a
    // newer one.
    let outdated = false;
    fetchCompanyScans(companyId).then(
      (found) => {
        if (outdated) return;
        setScans(found);
        setState('ready');
      },
      (failure) => {
        if (!outdated) setState(httpStatus(failure) === 403 ? 'refused' : 'failed');
      },
    );
    return () => {
      outdated = true;
    };
  }, [companyId, run]);

  // The scans found before stay in `scans` until the new answer arrives, and also if it fails.
  const reload = () => {
    setState('loading');
    setRun(run + 1);
  };
  /** Takes one out that is no longer there. */
  const drop = useCallback(
    (id: number) => setScans((now) => now.filter((scan) => scan.id !== id)),
    [],
  );
  return { state, scans, reload, drop };
}
