import type { Opportunity, Pipeline } from '@/corvane/records/deals/deal';

/** A deal as it is being edited: amounts are texts until they are saved. */
export type OpportunityForm = {
  name: string;
  value: string;
  probability: string;
  source: string | null;
  status: string;
  pipeline_id: number | null;
  pipeline_stage_id: number | null;
  project_manager_person_id: number | null;
  person_id: number | null;
};

export const formOf = (deal: Opportunity): OpportunityForm => ({
  name: deal.name ?? '',
  value: String(deal.value ?? ''),
  probability: String(deal.probability ?? ''),
  source: deal.source ?? null,
  status: deal.status ?? 'open',
  pipeline_id: deal.pipeline_id ?? null,
  pipeline_stage_id: deal.pipeline_stage_id ?? null,
  project_manager_person_id: deal.project_manager_person_id ?? null,
  person_id: deal.person_id ?? null,
});

/** What differs from what was saved of it: it was typed meanwhile. */
export const stillTyped = (typed: Partial<OpportunityForm>, saved: OpportunityForm) =>
  Object.fromEntries(
    Object.entries(typed).filter(([field, value]) => value !== saved[field as keyof typeof saved]),
  ) as Partial<OpportunityForm>;

/** An older deal may only name its stage. */
export const pipelineOf = (
  { pipeline_id, pipeline_stage_id }: OpportunityForm,
  pipelines: Pipeline[],
): Pipeline | undefined =>
  pipelines.find(({ id, stages }) =>
    pipeline_id === null
      ? stages?.some((stage) => stage.id === pipeline_stage_id)
      : id === pipeline_id,
  );

export const percentOf = (probability: string): number =>
  Math.min(100, Math.max(0, Number(probability) || 0));

/** What a save sends. */
export const bodyOf = (form: OpportunityForm, pipelines: Pipeline[]) => ({
  ...form,
  name: form.name.trim(),
  value: Number(form.value.replace(/[^\d.]/g, '')) || 0,
  probability: percentOf(form.probability),
  source: form.source || null,
  pipeline_id: form.pipeline_id ?? pipelineOf(form, pipelines)?.id ?? null,
});
