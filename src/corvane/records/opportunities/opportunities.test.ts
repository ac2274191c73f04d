/*
 * Tests how tags, pipelines and their stages are read from uneven server data.
 */
import { pipelineIdForOpportunity, pipelinesIn, tagList } from './opportunity';

test.each([
  [['Booths', '', null], ['Booths']],
  [' Booths,, Patio ', ['Booths', 'Patio']],
  [undefined, []],
  [7, []],
])('the tags %j', (tags, list) => {
  expect(tagList({ tags })).toEqual(list);
});

// Stage 20 leads to pipeline 2, which holds it. Stage 99 is in none, so the first pipeline is
// taken.
test.each([
  [{ pipeline_id: 4 }, 4],
  [{}, 1],
  [{ pipeline_stage_id: 20 }, 2],
  [{ pipeline_stage_id: 99 }, 1],
])('the pipeline of %j', (opportunity, id) => {
  const pipelines = [{ id: 1 }, { id: 2, stages: [{ id: 20 }] }];
  expect(pipelineIdForOpportunity(opportunity, pipelines)).toBe(id);
  expect(pipelineIdForOpportunity({}, [])).toBeNull();
});

test('what is no stage stands in no pipeline', () => {
  const intake = { id: 20, name: 'Intake' };
  // Entries such as null, 7 and {} are dropped, and stages that aren't a list become an empty one.
  const body = {
    data: [{ id: 1, stages: [null, 7, intake, {}] }, { id: 2, stages: 'none' }, null],
  };
  expect(pipelinesIn(body)).toEqual([
    { id: 1, stages: [intake] },
    { id: 2, stages: [] },
  ]);
});
