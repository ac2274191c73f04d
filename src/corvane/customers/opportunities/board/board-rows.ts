import { sumOf } from '@/core/format/cents';
import { displayText } from '@/corvane/kit/ui/display-text';
import {
  stageName,
  type Opportunity,
  type Pipeline,
} from '@/corvane/records/opportunities/opportunity';

import { byPosition } from '../stages';

export type BoardRow =
  | { type: 'header'; key: string; stageName: string; count: number; total: number }
  | { type: 'opp'; key: string; opp: Opportunity };

/** A stage id for opportunities without a stage. They come last, under a heading of their own. */
const NO_STAGE = -1;

/** Filters opportunities by a search text and by stage. A null `stageId` allows every stage. */
export function visibleOpportunities(
  opportunities: Opportunity[],
  stageId: number | null,
  search: string,
): Opportunity[] {
  const sought = search.trim().toLowerCase();
  return opportunities.filter(
    (opportunity) =>
      (stageId === null || opportunity.pipeline_stage_id === stageId) &&
      (!sought || textOf(opportunity).includes(sought)),
  );
}

const textOf = ({ name, person, source, workstation }: Opportunity) =>
  [name, displayText(person), source, workstation?.company_name].join(' ').toLowerCase();

/** Builds the board's rows: the heading of each stage, followed by the stage's opportunities. */
export function boardRows(opportunities: Opportunity[], pipelines: Pipeline[]): BoardRow[] {
  const stages = new Map(
    pipelines.flatMap((pipeline) => pipeline.stages ?? []).map((stage) => [stage.id, stage]),
  );
  const stageOf = (id: number) => stages.get(id) ?? { id };
  const groups = new Map<number, Opportunity[]>();
  for (const opportunity of opportunities) {
    const key = opportunity.pipeline_stage_id ?? NO_STAGE;
    const group = groups.get(key);
    if (group) group.push(opportunity);
    else groups.set(key, [opportunity]);
  }
  return [...groups]
    .sort(([one], [other]) => {
      if (one === NO_STAGE || other === NO_STAGE) return one === NO_STAGE ? 1 : -1;
      return byPosition(stageOf(one), stageOf(other));
    })
    .flatMap(([key, rows]) => [
      {
        type: 'header' as const,
        key: `h_${key}`,
        stageName: key === NO_STAGE ? 'No stage' : stageName(stageOf(key)),
        count: rows.length,
        total: sumOf(rows.map(({ value }) => value)),
      },
      ...rows.map((opp) => ({ type: 'opp' as const, key: `o_${opp.id}`, opp })),
    ]);
}
