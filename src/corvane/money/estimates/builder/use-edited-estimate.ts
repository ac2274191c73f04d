/*
 * Loads a stored estimate and its cart lines side by side and reports both as one state. If either
 * fails, an alert is shown and the estimate is null, until `retry` raises `run` and so starts the
 * effect again.
 */
import { useEffect, useState } from 'react';

import { dataOf, isRecord, OddAnswer } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { serverMessage } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import type { Estimate } from '@/corvane/records/estimates/estimate';

import { estimatePath } from '../estimates-api';

/**
 * The estimate that is edited. It counts as loaded once its lines are in the cart too: what lay there
 * before belongs to another one.
 */
export function useEditedEstimate(
  id: number | undefined,
  loadLines: (id: number) => Promise<unknown>,
) {
  const [run, setRun] = useState(0);
  const [state, setState] = useState({ estimate: null as Estimate | null, loading: !!id });

  useEffect(() => {
    if (!id) return;
    let left = false;
    const end = (estimate: Estimate | null) => {
      if (!left) setState({ estimate, loading: false });
    };
    // `loadLines` is a dependency of this effect, so callers must pass a stable function, or each
    // new one loads everything again.
    Promise.all([readSaved(id), loadLines(id)]).then(
      ([estimate]) => end(estimate),
      (failure) => {
        if (!left) tellNotLoaded(failure);
        end(null);
      },
    );
    // Answers that arrive after unmounting or for a previous id are dropped, with neither state
    // nor alert.
    return () => {
      left = true;
    };
  }, [id, run, loadLines]);

  return {
    ...state,
    retry: () => {
      setState({ estimate: null, loading: true });
      setRun(run + 1);
    },
  };
}

export const tellNotLoaded = (failure?: unknown) =>
  showAlert('Could not load estimate', serverMessage(failure) ?? 'Failed to load the estimate.');

async function readSaved(id: number): Promise<Estimate> {
  const { estimate } = dataOf<{ estimate?: unknown }>((await api.get(estimatePath(id))).data);
  // Throwing sends an answer without an estimate down the same path as a failed request.
  if (!isRecord(estimate)) throw new OddAnswer();
  return estimate as Estimate;
}
