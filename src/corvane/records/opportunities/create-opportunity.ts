/*
 * Posts a new opportunity through `createOnce`, which gets the body, the request that makes the
 * record and a way to list existing ones.
 */
import { recordIn } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { createOnce } from '@/corvane/kit/data/create-once';
import { listOf } from '@/corvane/kit/data/list-of';

import type { Opportunity } from './opportunity';

/** The request body that creates an opportunity. */
type NewOpportunity = {
  person_id: number;
  name: string;
  value: number | string;
  source: string | null;
  pipeline_id: number | null;
  pipeline_stage_id: number | null;
  company_id: number;
};

export async function createOpportunity(opportunity: NewOpportunity): Promise<void> {
  await createOnce<Opportunity>({
    kind: 'opportunity',
    sent: opportunity,
    make: async () =>
      recordIn<Opportunity>((await api.post('admin/opportunities', opportunity)).data),
    list: async () => {
      // Asks only for the opportunities of the same contact.
      const { person_id } = opportunity;
      return listOf((await api.get('admin/opportunities', { params: { person_id } })).data);
    },
    // A value of 1500 reads "$1500", while 0 or none is left out.
    inWords: ({ name, value }) => [name, value ? `$${value}` : null],
  });
}
