/*
 * Pins how tags are read from a list or a comma-separated text, and how a deal's pipeline is
 * found.
 */
import { pipelineIdForOpportunity, tagList } from './deal';

test.each([
  [['Booths', '', null], ['Booths']],
  [' Booths,, Patio ', ['Booths', 'Patio']],
  [undefined, []],
  [7, []],
])('the tags %j', (tags, list) => {
  expect(tagList({ tags })).toEqual(list);
});

test.each([
  [{ pipeline_id: 4 }, 4],
  [{}, 1],
  [{ pipeline_stage_id: 20 }, 2],
  [{ pipeline_stage_id: 99 }, 1],
])('the pipeline of %j', (deal, id) => {
  // Stage 20 leads to pipeline 2; the unknown stage 99 falls back to the first.
  const pipelines = [{ id: 1 }, { id: 2, stages: [{ id: 20 }] }];
  expect(pipelineIdForOpportunity(deal, pipelines)).toBe(id);
  expect(pipelineIdForOpportunity({}, [])).toBeNull();
});
