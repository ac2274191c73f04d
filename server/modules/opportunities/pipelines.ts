/*
 * Serves the admin endpoints that create, rename and delete pipelines and their stages, all held
 * in the request's world. Each pipeline carries its own stages, so a stage is looked up by
 * flattening the stages of all pipelines first. Handlers change the stored objects in place and
 * answer with the changed row or a success flag. Before a deletion, they check that no opportunity
 * still refers to the row.
 */
import type { Pipeline, PipelineStage } from '@/corvane/records/opportunities/opportunity';

import { checkFields, found, isBlank, nextId, refuse, remove, rowById } from '../../answers';
import type { Api, Ctx } from '../../types';

/**
 * A pipeline without a stage list counts as having no stages.
 */
export const stagesOf = (pipelines: Pipeline[]): PipelineStage[] =>
  pipelines.flatMap(({ stages }) => stages ?? []);

const pipelinesOf = (c: Ctx) => c.get('world').opportunities.pipelines;
const askedPipeline = (c: Ctx) => rowById(c, pipelinesOf(c));
const askedStage = (c: Ctx) => rowById(c, stagesOf(pipelinesOf(c)));

function writtenName(c: Ctx): string {
  const { name } = c.get('body');
  checkFields({ name: isBlank(name) && 'The name field is required.' });
  return name;
}

/** Rejects the deletion of a pipeline or stage that still contains opportunities. */
function refuseWithOpportunities(c: Ctx, field: 'pipeline_id' | 'pipeline_stage_id', id: number) {
  if (c.get('world').opportunities.opportunities.some((opportunity) => opportunity[field] === id))
    refuse(422, 'Move its opportunities elsewhere first.');
}

export function pipelinePaths(api: Api) {
  api.get('/admin/pipelines', (c) => c.json({ data: pipelinesOf(c) }));
  api.post('/admin/pipelines', (c) => {
    const pipeline = { id: nextId(pipelinesOf(c)), name: writtenName(c), stages: [] };
    pipelinesOf(c).push(pipeline);
    return c.json({ data: pipeline });
  });
  api.put('/admin/pipelines/:id', (c) =>
    c.json({ data: Object.assign(askedPipeline(c), { name: writtenName(c) }) }),
  );
  api.delete('/admin/pipelines/:id', (c) => {
    const pipeline = askedPipeline(c);
    refuseWithOpportunities(c, 'pipeline_id', pipeline.id);
    remove(pipelinesOf(c), pipeline);
    return c.json({ success: true });
  });

  api.post('/admin/pipelines/stages', (c) => {
    const { pipeline_id, position } = c.get('body');
    const pipeline = found(pipelinesOf(c).find(({ id }) => id === pipeline_id));
    // Stage ids are numbered across all pipelines, because askedStage finds a stage by its id
    // alone, without knowing its pipeline.
    const id = nextId(stagesOf(pipelinesOf(c)));
    const stage = { id, name: writtenName(c), position, status: 1, pipeline_id };
    pipeline.stages = [...(pipeline.stages ?? []), stage];
    return c.json({ data: stage });
  });
  api.put('/admin/pipelines/stages/:id', (c) =>
    c.json({ data: Object.assign(askedStage(c), { name: writtenName(c) }) }),
  );
  api.delete('/admin/pipelines/stages/:id', (c) => {
    const stage = askedStage(c);
    refuseWithOpportunities(c, 'pipeline_stage_id', stage.id);
    const pipeline = found(pipelinesOf(c).find(({ id }) => id === stage.pipeline_id));
    // Comparing by reference works because stagesOf flattens the arrays without copying the stages
    // in them.
    pipeline.stages = pipeline.stages!.filter((one) => one !== stage);
    return c.json({ success: true });
  });
}
