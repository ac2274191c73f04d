/*
 * Sends an estimate's finished request body to the server, as an update or as a new record.
 * Creation goes through `createOnce`, which gets the request itself, a way to list the contact's
 * estimates and the values that identify this one. A failed update rejects to the caller.
 */
import { api } from '@/core/api/client';
import { createOnce } from '@/corvane/kit/data/create-once';
import { recordIn } from '@/corvane/kit/data/created-record';
import { listOf } from '@/corvane/kit/data/list-of';
import { formatMoneyOrHidden } from '@/corvane/kit/format/money';
import type { Estimate } from '@/corvane/records/estimates/estimate';

import { estimatePath } from '../estimates-api';
import type { estimateBody } from './estimate-form';
import type { Parties } from './parties';

type Body = ReturnType<typeof estimateBody>;

export async function updateEstimate(id: number, body: Body): Promise<void> {
  await api.put(estimatePath(id), body);
}

/** `total` is what it should come to. Not every answer says which one was made. */
export async function createEstimate(
  body: Body,
  { company, contact }: Parties,
  total: number,
): Promise<number | undefined> {
  const { location_id, payment_type, description, tax_exempt } = body;
  // Company and contact must be present by now, as the `!` marks only silence the type checker.
  // `total` isn't part of the request body and serves only to describe the estimate here.
  const made = await createOnce<Partial<Estimate>>({
    kind: 'estimate',
    sent: {
      company: { id: company!.id },
      company_name: company!.name,
      client: { id: contact!.id },
      ...{ location_id, payment_type, description, tax_exempt, total },
    },
    make: async () => recordIn<Estimate>((await api.post('admin/estimates', body)).data),
    list: async () => {
      const params = { person_id: contact!.id, per_page: 50 };
      return listOf<Estimate>((await api.get('admin/estimates', { params })).data);
    },
    inWords: ({ company_name, total: sum }) => [company_name, formatMoneyOrHidden(sum)],
  });
  return made.id;
}
