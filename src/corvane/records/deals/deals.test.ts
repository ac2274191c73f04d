import { answerWith } from '@/core/api/testing';

import { aiWinProbability, updateStatus } from './api';
import { pipelineIdForOpportunity, tagList } from './deal';
import { createPipeline } from './pipelines-api';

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
  const pipelines = [{ id: 1 }, { id: 2, stages: [{ id: 20 }] }];
  expect(pipelineIdForOpportunity(deal, pipelines)).toBe(id);
  expect(pipelineIdForOpportunity({}, [])).toBeNull();
});

test.each([
  [{ queued: true }, { queued: true, probability: null }],
  [{ data: { probability: '72', rationale: 'Fast' } }, { probability: 72, rationale: 'Fast' }],
  [{ data: { probability: 0 } }, { queued: false, probability: 0 }],
  ['', { queued: false, probability: null }],
])('the estimate in %j', async (answer, estimate) => {
  answerWith(() => answer);
  expect(await aiWinProbability(3)).toMatchObject(estimate);
});

test('a reason is only sent when there is one, and an answer may lack the id', async () => {
  const sent: unknown[] = [];
  answerWith(({ data }) => {
    sent.push(JSON.parse(data));
    return {};
  });
  await updateStatus(3, 'won', '');
  await updateStatus(3, 'lost', 'Price');
  expect(sent).toEqual([{ status: 'won' }, { status: 'lost', lost_reason: 'Price' }]);
  expect(await createPipeline('Trade')).toBeNull();
});
