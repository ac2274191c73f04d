import { useRef, useState } from 'react';

import { serverMessage } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { changeStage } from '@/corvane/records/deals/api';
import type { Opportunity } from '@/corvane/records/deals/deal';

type StageId = number | null;
type Move = {
  to: StageId;
  /** Where the server has the deal, as far as it has said so. */
  from: StageId;
  saving: boolean;
};
type Moves = ReadonlyMap<number, Move>;

const NONE: Moves = new Map();

/**
 * Shows deals where they were moved to while that is being saved. A refused move goes back alone,
 * whatever else was moved meanwhile. The moves of one deal go out one after the other, and only the
 * newest counts.
 */
export function useMoves(deals: Opportunity[] | null, reload: () => void) {
  const [moves, setMoves] = useState(NONE);
  const latest = useRef(moves);
  const change = (id: number, move: Move) => {
    latest.current = new Map(latest.current).set(id, move);
    setMoves(latest.current);
  };

  // An answer tells where all deals are, but for those that are still on their way.
  const [answer, setAnswer] = useState(deals);
  if (answer !== deals) {
    setAnswer(deals);
    setMoves(new Map([...moves].filter(([, { saving }]) => saving)));
  }

  const move = async ({ id, pipeline_stage_id: shown = null }: Opportunity, to: number) => {
    if (to === shown) return;
    const before = latest.current.get(id);
    change(id, { to, from: before ? before.from : shown, saving: true });
    if (before?.saving) return;
    await deliver(id);
  };
  return { moves, move };
}
