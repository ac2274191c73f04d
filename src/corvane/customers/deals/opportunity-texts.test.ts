import { dealCustomer, stageLabel } from './opportunity-texts';

test.each([
  [{ pipeline_stage: { name: '' }, stage: { name: 'Won' } }, 'Won'],
  [{ pipeline_stage: { name: 'Intake' }, stage: { name: 'Won' } }, 'Intake'],
  [{ stage_id: 7 }, 'Stage 7'],
  [{}, undefined],
])('the stage of %j', (deal, stage) => {
  expect(stageLabel({ id: 1, ...deal })).toBe(stage);
});

test('a deal is with its person, else with its client', () => {
  expect(dealCustomer({ id: 1, person: '', client: { name: 'Ada', lastname: null } })).toBe('Ada');
});
