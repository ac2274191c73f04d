import { answerWith } from '@/core/api/testing';
import { aiWinProbability, updateStatus } from '@/corvane/customers/opportunities/api';

test.each([
  [{ queued: true }, { queued: true, probability: null }],
  [{ data: { probability: '72', rationale: 'Fast' } }, { probability: 72, rationale: 'Fast' }],
  [{ data: { probability: 0 } }, { queued: false, probability: 0 }],
  ['', { queued: false, probability: null }],
])('the estimate in %j', async (answer, estimate) => {
  answerWith(() => answer);
  expect(await aiWinProbability(3)).toMatchObject(estimate);
});

test('a reason is only sent when there is one', async () => {
  const sent: unknown[] = [];
  answerWith(({ data }) => {
    sent.push(JSON.parse(data));
    return {};
  });
  await updateStatus(3, 'won', '');
  await updateStatus(3, 'lost', 'Price');
  expect(sent).toEqual([{ status: 'won' }, { status: 'lost', lost_reason: 'Price' }]);
});
