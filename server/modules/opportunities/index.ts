/*
 * Serves the sales opportunities: listing, showing, creating, changing and deleting them. Stored
 * opportunities refer to contacts, companies, staff and stages by id, and the answers are filled
 * in with those records at the moment of sending. Creating and changing share one validation, and
 * all routes for changes share one handler, which also records each move between stages in the
 * history. The routes for pipelines and for the records of an opportunity are registered from here
 * too.
 */
import type { Opportunity } from '@/corvane/records/opportunities/opportunity';

import { pipelinePaths, stagesOf } from './pipelines';
import { askedOpportunity, forgetOpportunity, recordPaths, writerOf } from './records';
import { checkFields, isBlank, nextId, remove } from '../../answers';
import type { Books } from '../../books';
import { serverTime } from '../../clock';
import { listAnswer, sentFields } from '../../firm-records';
import type { Api, Ctx, World } from '../../types';

/**
 * Passes on the arrays of the books without copying them, so later changes to opportunities show
 * in the books as well.
 */
export const seed = ({ firm: { opportunities, pipelines, opportunityRecords } }: Books) => ({
  opportunities,
  pipelines,
  ...opportunityRecords,
});

/** An opportunity as sent to the app, with the current data of the records that it refers to. */
function withOthers(world: World, opportunity: Opportunity): Opportunity {
  // Builds a new object, so the looked-up records are never saved with the opportunity. A
  // reference without a match gives undefined, and JSON leaves such a field out.
  const { contacts, companies, opportunities, staff, tasks } = world;
  const manager = staff.find(({ id }) => id === opportunity.project_manager_person_id);
  return {
    ...opportunity,
    person: contacts.find(({ id }) => id === opportunity.person_id),
    company: companies.find(({ id }) => id === opportunity.company_id),
    pipeline_stage: stagesOf(opportunities.pipelines).find(
      ({ id }) => id === opportunity.pipeline_stage_id,
    ),
    project_manager: manager && { name: manager.name, lastname: manager.lastname },
    tasks: tasks.filter(({ opportunity_id }) => opportunity_id === opportunity.id),
    workstation: { company_name: 'Corvane Chicago' },
  };
}

/** Validates the submitted fields of an opportunity. */
function written(c: Ctx): Partial<Opportunity> {
  const fields = sentFields<Partial<Opportunity>>(c);
  const { contacts, companies, staff, opportunities } = c.get('world');
  // Null and undefined pass: a field that wasn't sent needs no check, and null can clear a
  // reference. Ids are compared strictly, so "5" doesn't match 5.
  const isOne = (rows: { id: number }[], id: unknown) =>
    id == null || rows.some((r) => r.id === id);
  // Each entry is either false or the error text for that field. The name may be missing, as in a
  // change of the stage alone, but may not be blank if sent. A null value counts as 0, and "12.5"
  // passes as a number.
  checkFields({
    name: fields.name !== undefined && isBlank(fields.name) && 'The name field is required.',
    value: Number.isNaN(Number(fields.value ?? 0)) && 'The value must be a number.',
    person_id: !isOne(contacts, fields.person_id) && 'The contact does not exist.',
    company_id: !isOne(companies, fields.company_id) && 'The company does not exist.',
    project_manager_person_id:
      !isOne(staff, fields.project_manager_person_id) && 'The project manager does not exist.',
    pipeline_stage_id:
      !isOne(stagesOf(opportunities.pipelines), fields.pipeline_stage_id) &&
      'The stage does not exist.',
    status:
      fields.status !== undefined &&
      !['open', 'won', 'lost', 'abandoned'].includes(String(fields.status)) &&
      'The status is invalid.',
  });
  return fields;
}

function change(c: Ctx) {
  const { opportunities } = c.get('world');
  const opportunity = askedOpportunity(c);
  // Validates before anything is changed, so refused fields leave neither a history entry nor a
  // half-changed opportunity.
  const fields = written(c);
  const stages = stagesOf(opportunities.pipelines);
  // Has to be looked up before the fields are assigned below; afterwards the old stage would be
  // lost and no move would be noticed.
  const from = stages.find(({ id }) => id === opportunity.pipeline_stage_id);
  const to = stages.find(({ id }) => id === fields.pipeline_stage_id);
  // `to` is undefined when no stage was sent, and equals `from` when the same one was sent again.
  // Neither adds to the history.
  if (to && to !== from) {
    // The pipeline follows from the stage and replaces any `pipeline_id` that was sent along, so
    // the two always agree after a move.
    fields.pipeline_id = to.pipeline_id;
    opportunities.history.push({
      id: nextId(opportunities.history),
      opportunity_id: opportunity.id,
      from_stage: { name: from?.name },
      to_stage: { name: to.name },
      changed_by: writerOf(c),
      changed_at: serverTime(),
    });
  }
  Object.assign(opportunity, fields);
  return c.json({ data: withOthers(c.get('world'), opportunity) });
}

export function paths(api: Api) {
  pipelinePaths(api);

  api.get('/admin/opportunities', (c) => {
    const world = c.get('world');
    // `toReversed` returns a copy with the last added first, and the stored order stays as it is.
    // `perPage` falls back to 1 so that an empty list doesn't lead to a page size of zero.
    return listAnswer(c, world.opportunities.opportunities.toReversed(), {
      filters: ['status', 'pipeline_id', 'person_id'],
      shown: (opportunity) => withOthers(world, opportunity),
      // One page contains all opportunities by default: the board shows every open one.
      perPage: world.opportunities.opportunities.length || 1,
    });
  });
  api.get('/admin/opportunities/:id', (c) =>
    c.json({ data: withOthers(c.get('world'), askedOpportunity(c)) }),
  );
  api.post('/admin/opportunities', (c) => {
    const world = c.get('world');
    const { opportunities } = world.opportunities;
    const { name, person_id } = c.get('body');
    // The shared validation lets missing fields pass, as changes need, so the two required for a
    // new opportunity are checked here first.
    checkFields({
      name: isBlank(name) && 'The name field is required.',
      person_id: !person_id && 'The contact does not exist.',
    });
    // The order matters: id, status and creation time come after the submitted fields and override
    // them. A new opportunity sent with the status "won" still starts as "open".
    const opportunity = {
      ...written(c),
      id: nextId(opportunities),
      status: 'open',
      created_at: serverTime(),
    };
    opportunities.push(opportunity);
    return c.json({ data: withOthers(world, opportunity) });
  });

  api.put('/admin/opportunities/:id', change);
  for (const part of ['stage', 'status', 'project-manager'])
    api.put(`/admin/opportunities/:id/${part}`, change);

  api.delete('/admin/opportunities/:id', (c) => {
    // Keeps hold of the object, because its id is needed once more after it has left the array.
    const opportunity = askedOpportunity(c);
    remove(c.get('world').opportunities.opportunities, opportunity);
    forgetOpportunity(c.get('world'), opportunity.id);
    return c.json({ success: true });
  });

  recordPaths(api);
}
