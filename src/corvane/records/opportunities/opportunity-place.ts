import { stageName, type Pipeline } from './opportunity';

type Chosen = { pipelineId: number | null; stageId: number | null };

/**
 * The pipeline and stage of a new opportunity: the user's choice if it is still offered, else the
 * sales pipeline's stage for incoming clients.
 */
export function placeOfOpportunity(pipelines: Pipeline[], chosen: Chosen | null): Chosen {
  const kept = pipelines.some(({ id }) => id === chosen?.pipelineId);
  if (chosen && (kept || pipelines.length === 0)) return chosen;
  const named = (test: (name: string) => boolean) =>
    pipelines.find(({ name }) => test((name ?? '').toLowerCase()));
  const pipeline =
    named((name) => name.includes('sales')) ?? named((name) => name === 'general') ?? pipelines[0];
  const stages = pipeline?.stages ?? [];
  const intake = stages.find((stage) => stageName(stage).toLowerCase().includes('intake'));
  return { pipelineId: pipeline?.id ?? null, stageId: (intake ?? stages[0])?.id ?? null };
}
