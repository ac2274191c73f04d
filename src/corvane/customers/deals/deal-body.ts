/*
 * Turns a deal into the body of a save: the name is trimmed, value and probability become numbers,
 * and absent ids become null. Where the deal has no pipeline id, pipelineOf finds the pipeline
 * that holds its stage.
 */
import { plainAmount } from '@/corvane/kit/format/typed-amount';
import type { Opportunity, Pipeline } from '@/corvane/records/deals/deal';

/** An older deal may only name its stage. */
export const pipelineOf = (
  { pipeline_id, pipeline_stage_id }: Opportunity,
  pipelines: Pipeline[],
): Pipeline | undefined =>
  pipelines.find(({ id, stages }) =>
    pipeline_id == null
      ? stages?.some((stage) => stage.id === pipeline_stage_id)
      : id === pipeline_id,
  );

/**
 * Keeps the result within 0 and 100: "150" gives 100, -5 gives 0, and null or unreadable text
 * gives 0.
 */
export const percentOf = (probability: Opportunity['probability']): number =>
  Math.min(100, Math.max(0, Number(probability) || 0));

/** What a save sends. */
export const bodyOf = (deal: Opportunity, pipelines: Pipeline[]) => ({
  name: (deal.name ?? '').trim(),
  value: Number(plainAmount(String(deal.value ?? ''))) || 0,
  probability: percentOf(deal.probability),
  source: deal.source || null,
  status: deal.status ?? 'open',
  pipeline_id: deal.pipeline_id ?? pipelineOf(deal, pipelines)?.id ?? null,
  pipeline_stage_id: deal.pipeline_stage_id ?? null,
  project_manager_person_id: deal.project_manager_person_id ?? null,
  person_id: deal.person_id ?? null,
});
