/*
 * Checks the fallbacks behind an opportunity's stage label and customer name.
 */
import { opportunityCustomer, stageLabel } from './opportunity-texts';

// An empty name counts as missing, so the next source is tried. The id is used only when neither
// record has a name.
test.each([
  [{ pipeline_stage: { name: '' }, stage: { name: 'Won' } }, 'Won'],
  [{ pipeline_stage: { name: 'Intake' }, stage: { name: 'Won' } }, 'Intake'],
  [{ stage_id: 7 }, 'Stage 7'],
  [{}, undefined],
])('the stage of %j', (opportunity, stage) => {
  expect(stageLabel({ id: 1, ...opportunity })).toBe(stage);
});

test('an opportunity is with its person, else with its client', () => {
  expect(opportunityCustomer({ id: 1, person: '', client: { name: 'Ada', lastname: null } })).toBe(
    'Ada',
  );
});
