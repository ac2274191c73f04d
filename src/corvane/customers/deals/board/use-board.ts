/*
 * Gathers what the deal board needs: the pipelines, the shown pipeline with its stages, the chosen
 * stage and the open deals. Moves are kept apart from the server's answer and laid over it in
 * rows, so a deal appears in its new stage before the answer has it there.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';

import { serverMessage } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { changeStage } from '@/corvane/customers/deals/api';
import { listOf } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import type { Opportunity, Pipeline } from '@/corvane/records/deals/deal';

import { makeMoves } from './moves';
import { activeStages, byPosition } from '../stages';
import { useShownPipeline } from './use-shown-pipeline';

/**
 * One shared array, so that all keeps its identity between renders while there is no data.
 */
const NO_PIPELINES: Pipeline[] = [];

export type Board = ReturnType<typeof useBoard>;

/** The open deals of one pipeline, of which the board shows a stage at a time. */
export function useBoard() {
  const pipelines = useQuery('admin/pipelines', undefined, listOf<Pipeline>);
  const all = pipelines.data ?? NO_PIPELINES;
  const [shownId, showPipeline] = useShownPipeline(all);
  const shown = all.find(({ id }) => id === shownId);
  const stages = activeStages(shown).sort(byPosition);

  const [chosenStage, chooseStage] = useState<number | null>(null);
  const isOffered = stages.some(({ id }) => id === chosenStage);
  // A choice that the pipeline doesn't offer gives way to its first stage: with 7 chosen and
  // stages 3 and 5, it becomes 3. Without stages the old choice stays, which also keeps the next
  // line from setting state again and again.
  const stageId = isOffered || !stages[0] ? chosenStage : stages[0].id;
  if (stageId !== chosenStage) chooseStage(stageId);

  const deals = useQuery(
    shownId === null ? null : 'admin/opportunities',
    { status: 'open', pipeline_id: shownId },
    dealsOf,
  );
  // Made once by the state initializer, so pending moves outlast each render.
  const [moves] = useState(() =>
    makeMoves({
      send: changeStage,
      onRefused: (failure) =>
        showAlert('Error', serverMessage(failure) ?? 'Failed to move opportunity'),
    }),
  );
  const moved = useSyncExternalStore(moves.listen, moves.now);
  useEffect(() => moves.answered(), [moves, deals.data]);

  return {
    pipelines,
    all,
    shown,
    stages,
    stageId,
    chooseStage,
    showPipeline: (id: number) => {
      // Clears the choice, so the new pipeline starts at its first stage.
      chooseStage(null);
      showPipeline(id);
    },
    deals,
    rows: (deals.data ?? []).map((deal) => {
      const move = moved.get(deal.id);
      return move ? { ...deal, pipeline_stage_id: move.to } : deal;
    }),
    refresh: () => {
      pipelines.refetch();
      deals.refetch();
    },
    /** Which pipeline to show isn't known yet. */
    undecided: shownId === null && all.length > 0,
    move: ({ id, pipeline_stage_id: from = null }: Opportunity, to: number) => {
      if (to !== from) void moves.move(id, from, to);
    },
  };
}

/** Each deal once, however often the answer has it. */
function dealsOf(body: unknown): Opportunity[] {
  const deals = new Map<number, Opportunity>();
  for (const deal of listOf<Opportunity>(body)) if (!deals.has(deal.id)) deals.set(deal.id, deal);
  return [...deals.values()];
}
