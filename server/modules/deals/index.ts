/*
 * Lists, creates, changes and deletes deals, and hangs the routes for pipelines and for the
 * records of a single deal onto the same api. What a client sends passes through written before it
 * reaches a stored deal, and answers pass through withOthers, which joins the referenced records
 * by id. Every change by PUT runs through change, which also writes the stage history that other
 * modules read. Deleting a deal has to clear its records as well, because its id can be given
 * again.
 */
import type { Opportunity } from '@/corvane/records/deals/deal';

import { pipelinePaths, stagesOf } from './pipelines';
import { askedDeal, forgetDeal, recordPaths, writerOf } from './records';
import { checkFields, isBlank, nextId, remove } from '../../answers';
import type { Books } from '../../books';
import { serverTime } from '../../clock';
import { listAnswer, sentFields } from '../../firm-records';
import type { Api, Ctx, World } from '../../types';

export const seed = ({ firm: { deals, pipelines, dealRecords } }: Books) => ({
  deals,
  pipelines,
  ...dealRecords,
});

/** A deal with what it refers to, as it is now. */
function withOthers(world: World, deal: Opportunity): Opportunity {
  // Builds a new object for the answer; the deal in the world keeps only the ids.
  const { contacts, companies, deals, staff, tasks } = world;
  const manager = staff.find(({ id }) => id === deal.project_manager_person_id);
  return {
    ...deal,
    person: contacts.find(({ id }) => id === deal.person_id),
    company: companies.find(({ id }) => id === deal.company_id),
    pipeline_stage: stagesOf(deals.pipelines).find(({ id }) => id === deal.pipeline_stage_id),
    project_manager: manager && { name: manager.name, lastname: manager.lastname },
    tasks: tasks.filter(({ opportunity_id }) => opportunity_id === deal.id),
    workstation: { company_name: 'Corvane Chicago' },
  };
}

/** What was sent of a deal. Refuses what can't be. */
function written(c: Ctx): Partial<Opportunity> {
  const fields = sentFields<Partial<Opportunity>>(c);
  const { contacts, companies, staff, deals } = c.get('world');
  // Null and undefined pass, so a request may leave a reference out or clear it with null. Any
  // other id has to exist.
  const isOne = (rows: { id: number }[], id: unknown) =>
    id == null || rows.some((r) => r.id === id);
  // Fields that weren't sent pass, which lets one check serve partial updates. Creating a deal
  // therefore needs its own check for the required ones.
  checkFields({
    name: fields.name !== undefined && isBlank(fields.name) && 'The name field is required.',
    value: Number.isNaN(Number(fields.value ?? 0)) && 'The value must be a number.',
    person_id: !isOne(contacts, fields.person_id) && 'The contact does not exist.',
    company_id: !isOne(companies, fields.company_id) && 'The company does not exist.',
    project_manager_person_id:
      !isOne(staff, fields.project_manager_person_id) && 'The project manager does not exist.',
    pipeline_stage_id:
      !isOne(stagesOf(deals.pipelines), fields.pipeline_stage_id) && 'The stage does not exist.',
    status:
      fields.status !== undefined &&
      !['open', 'won', 'lost', 'abandoned'].includes(String(fields.status)) &&
      'The status is invalid.',
  });
  return fields;
}

/**
 * Serves the general PUT route and those for stage, status and project manager alike. They differ
 * only in their path: each takes whichever fields were sent.
 */
function change(c: Ctx) {
  const { deals } = c.get('world');
  const deal = askedDeal(c);
  const fields = written(c);
  const stages = stagesOf(deals.pipelines);
  // Read before the fields are assigned, since the deal then already carries the new stage.
  const from = stages.find(({ id }) => id === deal.pipeline_stage_id);
  const to = stages.find(({ id }) => id === fields.pipeline_stage_id);
  // Without a stage in the request, or with the one the deal is in, no history is written.
  if (to && to !== from) {
    // The pipeline follows from the stage, whatever the request says, so that the two can't
    // disagree after a move between pipelines.
    fields.pipeline_id = to.pipeline_id;
    // Stage names are copied rather than referenced by id, so an entry keeps the names of the time
    // of the move.
    deals.history.push({
      id: nextId(deals.history),
      opportunity_id: deal.id,
      from_stage: { name: from?.name },
      to_stage: { name: to.name },
      changed_by: writerOf(c),
      changed_at: serverTime(),
    });
  }
  Object.assign(deal, fields);
  return c.json({ data: withOthers(c.get('world'), deal) });
}

export function paths(api: Api) {
  pipelinePaths(api);

  api.get('/admin/opportunities', (c) => {
    const world = c.get('world');
    // Reverses a copy, so that the last added deals come first. The page size falls back to 1
    // because an empty list would make it 0.
    return listAnswer(c, world.deals.deals.toReversed(), {
      filters: ['status', 'pipeline_id', 'person_id'],
      shown: (deal) => withOthers(world, deal),
      // The board shows all open deals of a pipeline.
      perPage: world.deals.deals.length || 1,
    });
  });
  api.get('/admin/opportunities/:id', (c) =>
    c.json({ data: withOthers(c.get('world'), askedDeal(c)) }),
  );
  api.post('/admin/opportunities', (c) => {
    const world = c.get('world');
    const { deals } = world.deals;
    const { name, person_id } = c.get('body');
    // Only demands that a contact is named; whether it exists is checked by written.
    checkFields({
      name: isBlank(name) && 'The name field is required.',
      person_id: !person_id && 'The contact does not exist.',
    });
    // written runs before the push, so a refused deal is never stored. The status comes after the
    // sent fields, so a new deal starts as open whatever was sent.
    const deal = { ...written(c), id: nextId(deals), status: 'open', created_at: serverTime() };
    deals.push(deal);
    return c.json({ data: withOthers(world, deal) });
  });

  api.put('/admin/opportunities/:id', change);
  for (const part of ['stage', 'status', 'project-manager'])
    api.put(`/admin/opportunities/:id/${part}`, change);

  api.delete('/admin/opportunities/:id', (c) => {
    const deal = askedDeal(c);
    // Both steps belong together: without the second, a new deal with the same id would show the
    // notes and history of the deleted one.
    remove(c.get('world').deals.deals, deal);
    forgetDeal(c.get('world'), deal.id);
    return c.json({ success: true });
  });

  recordPaths(api);
}
