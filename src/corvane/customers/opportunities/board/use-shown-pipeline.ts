import { useEffect, useState } from 'react';

import { getPref, setPref } from '@/core/api/storage';
import type { Pipeline } from '@/corvane/records/opportunities/opportunity';

import { defaultPipelineId } from '../stages';

const KEY = 'opp_last_pipeline_id';

/** The pipeline on the board: the one last picked on this device, otherwise the default. */
export function useShownPipeline(pipelines: Pipeline[]) {
  const [pickedId, setPickedId] = useState<number | null>(null);
  // If the picked pipeline was deleted, another is chosen.
  const shownId = pipelines.some(({ id }) => id === pickedId) ? pickedId : null;
  const undecided = shownId === null && pipelines.length > 0;

  useEffect(() => {
    if (!undecided) return;
    let outdated = false;
    getPref(KEY)
      // Treat a storage error as no stored pick.
      .catch(() => null)
      .then((stored) => {
        if (outdated) return;
        const last = pipelines.find(({ id }) => stored && id === Number(stored));
        setPickedId(last?.id ?? defaultPipelineId(pipelines));
      });
    return () => {
      outdated = true;
    };
  }, [undecided, pipelines]);

  const pick = (id: number) => {
    setPickedId(id);
    // If the selection can't be stored, it is still used until the screen closes.
    setPref(KEY, String(id)).catch(() => undefined);
  };
  return [shownId, pick] as const;
}
