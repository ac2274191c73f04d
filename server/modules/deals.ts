/*
 * Serves the pipelines and lists, shows and creates deals. Deals are stored with plain ids of
 * their contact, company, stage and manager; withOthers looks these up for each answer, so a
 * renamed contact shows its new name without any change to the deal. The stored deal itself is
 * never given these records.
 */
import type { NewOpportunity } from '@/corvane/deals/api';
import type { Opportunity } from '@/corvane/deals/deal';

import { checkFields, found, isBlank, nextId, pageOf } from '../answers';
import type { Books } from '../books';
import { serverTime } from '../clock';
import type { Api, World } from '../types';

export const seed = ({ firm: { deals, pipelines } }: Books) => ({ deals, pipelines });

/** A deal with what it refers to, as it is now. */
function withOthers({ contacts, companies, deals, staff }: World, deal: Opportunity): Opportunity {
  // Stages live inside their pipelines, so they are flattened for the search by id; a pipeline
  // without stages adds none.
  const stages = deals.pipelines.flatMap((pipeline) => pipeline.stages ?? []);
  const manager = staff.find(({ id }) => id === deal.project_manager_person_id);
  // The looked-up records come after the deal's own fields and so replace any of the same name.
  return {
    ...deal,
    person: contacts.find(({ id }) => id === deal.person_id),
    company: companies.find(({ id }) => id === deal.company_id),
    pipeline_stage: stages.find(({ id }) => id === deal.pipeline_stage_id),
    project_manager: manager && { name: manager.name, lastname: manager.lastname },
    workstation: { company_name: 'Corvane Chicago' },
  };
}

export function paths(api: Api) {
  api.get('/admin/pipelines', (c) => c.json({ data: c.get('world').deals.pipelines }));

  api.get('/admin/opportunities', (c) => {
    const world = c.get('world');
    const asked = c.req.query();
    const filters = ['status', 'pipeline_id', 'person_id'] as const;
    // A filter that is absent or empty lets every deal through. Query values are text, hence the
    // conversion: person_id 12 matches "12".
    const deals = world.deals.deals.filter((deal) =>
      filters.every((field) => !asked[field] || String(deal[field]) === asked[field]),
    );
    // toReversed works on a copy, so the last added deals come first while the stored order stays.
    // Only the deals of the asked page are joined with their records.
    const { data, meta } = pageOf(c, deals.toReversed(), 100);
    return c.json({ data: { data: data.map((deal) => withOthers(world, deal)), ...meta } });
  });

  api.get('/admin/opportunities/:id', (c) => {
    const world = c.get('world');
    const deal = world.deals.deals.find(({ id }) => id === Number(c.req.param('id')));
    return c.json({ data: withOthers(world, found(deal)) });
  });

  api.post('/admin/opportunities', (c) => {
    const world = c.get('world');
    const { deals } = world.deals;
    const { workstation_id: _, ...fields } = c.get('body') as NewOpportunity & {
      workstation_id?: number;
    };
    // A missing value becomes NaN and is refused, while null or an empty string counts as 0 and
    // passes. The contact's id has to match in type as well.
    checkFields({
      name: isBlank(fields.name) && 'The name field is required.',
      person_id:
        !world.contacts.some(({ id }) => id === fields.person_id) && 'The contact does not exist.',
      value: Number.isNaN(Number(fields.value)) && 'The value must be a number.',
    });
    // The server's id, status and creation time follow the submitted fields and override them.
    const deal = { ...fields, id: nextId(deals), status: 'open', created_at: serverTime() };
    deals.push(deal);
    return c.json({ data: withOthers(world, deal) });
  });
}
