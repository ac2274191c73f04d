import { stageName, type Pipeline } from './opportunity';

type Chosen = { pipelineId: number | null; stageId: number | null };

/**
 * Where a new opportunity stands: where the person put it, else in the sales pipeline, where its clients
 * come in. A choice that is no longer on offer gives way, too.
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
