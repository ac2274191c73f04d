import { defaultPipelineId, stagesToMoveTo } from '../stages';
import { boardRows, visibleOpportunities } from './board-rows';

const stages = (count: number) => Array.from({ length: count }, (_, id) => ({ id, status: 0 }));

test.each([
  [{ Wholesale: 3, Sales: 5, Service: 8 }, 'Sales'],
  [{ Install: 2, Repair: 2 }, 'Install'],
])('of %j the board opens with %s', (lengths, name) => {
  const pipelines = Object.entries(lengths).map(([name, count], id) => ({
    id,
    name,
    stages: stages(count),
  }));
  expect(pipelines[defaultPipelineId(pipelines)]!.name).toBe(name);
});

test('an opportunity can go to the active stages of its own pipeline, else of the one that is shown', () => {
  const shown = { id: 1, stages: [{ id: 1 }, { id: 2, status: '0' }, { id: 3, status: '1' }] };
  const other = { id: 2, stages: [{ id: 4, status: 0 }, { id: 5 }] };
  const idsFrom = (stage: number | null) =>
    stagesToMoveTo(stage, [shown, other], shown).map(({ id }) => id);
  expect(idsFrom(4)).toEqual([5]);
  expect(idsFrom(null)).toEqual([1, 3]);
});

test('a search finds opportunities by their name, person, source and workstation', () => {
  const acme = { id: 1, pipeline_stage_id: 7, workstation: { company_name: 'ACME Corp' } };
  const ann = { id: 2, pipeline_stage_id: 7, person: { name: 'Ann', lastname: 'Lee' } };
  const elsewhere = { id: 3, pipeline_stage_id: 8, name: 'Acme booths' };
  const found = (stage: number | null, text: string) =>
    visibleOpportunities([acme, ann, elsewhere], stage, text).map(({ id }) => id);
  expect(found(7, ' acme')).toEqual([1]);
  expect(found(7, 'ann lee')).toEqual([2]);
  expect(found(null, '')).toEqual([1, 2, 3]);
});

test('without a chosen stage opportunities stand under their stages, in the order of the board', () => {
  const pipelines = [
    {
      id: 1,
      stages: [
        { id: 4, description: 'Late', position: 2 },
        { id: 9, name: 'Early', position: 1 },
      ],
    },
  ];
  const opportunities = [
    { id: 1 },
    { id: 2, pipeline_stage_id: 70 },
    { id: 3, pipeline_stage_id: 4, value: '1234.50' },
    { id: 4, pipeline_stage_id: 9 },
    { id: 5, pipeline_stage_id: 4, value: 'n/a' },
  ];
  expect(
    boardRows(opportunities, pipelines).map((row) =>
      row.type === 'opp' ? row.opp.id : [row.stageName, row.count, row.total],
    ),
  ).toEqual([
    ['Early', 1, 0],
    4,
    ['Late', 2, 1234.5],
    3,
    5,
    ['Stage 70', 1, 0],
    2,
    ['No stage', 1, 0],
    1,
  ]);
});
