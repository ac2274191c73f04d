import { plainAmount } from '@/core/format/typed-amount';
import type { Opportunity, Pipeline } from '@/corvane/records/opportunities/opportunity';

/** Finds an opportunity's pipeline. Older records have only a stage id. */
export const pipelineOf = (
  { pipeline_id, pipeline_stage_id }: Opportunity,
  pipelines: Pipeline[],
): Pipeline | undefined =>
  pipelines.find(({ id, stages }) =>
    pipeline_id == null
      ? stages?.some((stage) => stage.id === pipeline_stage_id)
      : id === pipeline_id,
  );

export const percentOf = (probability: Opportunity['probability']): number =>
  Math.min(100, Math.max(0, Number(probability) || 0));

/**
 * The opportunity's amount to save. Undefined, and so left out of the request, if the server hides
 * it from the user by leaving it out or sending a text such as "***".
 */
function valueOf({ value }: Opportunity): number | undefined {
  if (value !== '' && !/[\d.,]/.test(String(value))) return undefined;
  return Number(plainAmount(String(value).replace(/[^\d.,]/g, ''))) || 0;
}

/** The request body for saving an opportunity. */
export const bodyOf = (opportunity: Opportunity, pipelines: Pipeline[]) => ({
  name: (opportunity.name ?? '').trim(),
  value: valueOf(opportunity),
  probability: percentOf(opportunity.probability),
  source: opportunity.source || null,
  status: opportunity.status ?? 'open',
  pipeline_id: opportunity.pipeline_id ?? pipelineOf(opportunity, pipelines)?.id ?? null,
  pipeline_stage_id: opportunity.pipeline_stage_id ?? null,
  project_manager_person_id: opportunity.project_manager_person_id ?? null,
  person_id: opportunity.person_id ?? null,
});
