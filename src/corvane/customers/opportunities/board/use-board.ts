import { useState } from 'react';

import { changeStage } from '@/corvane/customers/opportunities/api';
import { listOf } from '@/corvane/kit/data/list-of';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { useQuery } from '@/corvane/kit/data/use-query';
import {
  pipelinesIn,
  type Opportunity,
  type Pipeline,
} from '@/corvane/records/opportunities/opportunity';

import { activeStages, byPosition } from '../stages';
import { useShownPipeline } from './use-shown-pipeline';

const NO_PIPELINES: Pipeline[] = [];

type Move = { id: number; to: number };

export type Board = ReturnType<typeof useBoard>;

/** The data of the board: the open opportunities of one pipeline, shown one stage at a time. */
export function useBoard() {
  const pipelines = useQuery('admin/pipelines', undefined, pipelinesIn);
  const all = pipelines.data ?? NO_PIPELINES;
  const [shownId, showPipeline] = useShownPipeline(all);
  const shown = all.find(({ id }) => id === shownId);
  const stages = activeStages(shown).sort(byPosition);

  const [chosenStage, chooseStage] = useState<number | null>(null);
  const isOffered = stages.some(({ id }) => id === chosenStage);
  const stageId = isOffered || !stages[0] ? chosenStage : stages[0].id;
  if (stageId !== chosenStage) chooseStage(stageId);

  const opportunities = useQuery(
    shownId === null ? null : 'admin/opportunities',
    { status: 'open', pipeline_id: shownId },
    opportunitiesOf,
  );
  const { jobs, run } = useJobs<Move>('moves of opportunities', 'Opportunities');
  const movesOf = (id: number) =>
    jobs.filter(({ status, content }) => status === 'running' && content.id === id);
  /** While a move is being saved, show the opportunity in the stage of its latest move. */
  const shownNow = (opportunity: Opportunity) => {
    const move = movesOf(opportunity.id).at(-1);
    return move ? { ...opportunity, pipeline_stage_id: move.content.to } : opportunity;
  };

  return {
    pipelines,
    all,
    shown,
    stages,
    stageId,
    chooseStage,
    showPipeline: (id: number) => {
      chooseStage(null);
      showPipeline(id);
    },
    opportunities,
    rows: (opportunities.data ?? []).map(shownNow),
    refresh: () => {
      pipelines.refetch();
      opportunities.refetch();
    },
    /** Whether the pipeline to show is still being determined. */
    undecided: shownId === null && all.length > 0,
    move: ({ id, name, pipeline_stage_id }: Opportunity, to: number) => {
      if (to === pipeline_stage_id) return;
      // Number the moves, so that each has its own name. Otherwise moving an opportunity there,
      // back and there again would lose the last move, as a double tap.
      void run(`${id} to ${to} after ${movesOf(id).length}`, () => changeStage(id, to), 'Error', {
        about: name || `Opportunity #${id}`,
        whyNot: 'Failed to move opportunity',
        content: { id, to },
        turn: `opportunity ${id}`,
      });
    },
  };
}

/** The opportunities in a response, without duplicates. */
function opportunitiesOf(body: unknown): Opportunity[] {
  const opportunities = new Map<number, Opportunity>();
  for (const opportunity of listOf<Opportunity>(body))
    if (!opportunities.has(opportunity.id)) opportunities.set(opportunity.id, opportunity);
  return [...opportunities.values()];
}
