/*
 * Checks how `bodyOf` turns an opportunity into a request body: the amount, the probability and
 * the pipeline.
 */
import { bodyOf } from './opportunity-body';

// A comma before three digits separates thousands, while "12,50" has a decimal comma. Text that is
// no number, such as "1.2.3", is saved as 0.
test.each([
  ['1,234.50', 1234.5],
  ['12,50', 12.5],
  ['$ 99', 99],
  ['5000 USD', 5000],
  ['1.2.3', 0],
  ['.', 0],
  ['', 0],
  [0, 0],
  // A value that is hidden from the user, or not set yet, is left out of the request.
  [null, undefined],
  [undefined, undefined],
  ['***', undefined],
])('the value %j is saved as %j', (value, saved) => {
  expect(bodyOf({ id: 1, value }, []).value).toBe(saved);
});

test.each([
  [250, 100],
  [null, 0],
  [72, 72],
])('the probability %j is saved as %d', (probability, saved) => {
  expect(bodyOf({ id: 1, probability }, []).probability).toBe(saved);
});

test('an opportunity that only names its stage is in the pipeline of that stage', () => {
  const pipelines = [{ id: 1 }, { id: 2, stages: [{ id: 20 }] }];
  const pipelineOf = (opportunity: object) =>
    bodyOf({ id: 1, ...opportunity }, pipelines).pipeline_id;
  expect(pipelineOf({ pipeline_stage_id: 20 })).toBe(2);
  // The opportunity's own pipeline id wins, even though no pipeline 7 is in the list.
  expect(pipelineOf({ pipeline_stage_id: 20, pipeline_id: 7 })).toBe(7);
  expect(pipelineOf({})).toBeNull();
});
