import { recordIn } from '@/core/api/answers';
import type { Stored } from '@/core/api/change-record';
import { api } from '@/core/api/client';
import { inThisSpace } from '@/core/spaces/active-workstation';
import { createOnce } from '@/corvane/kit/data/create-once';
import { listOf } from '@/corvane/kit/data/list-of';
import { formatMoneyOrHidden } from '@/corvane/kit/format/money';
import type { Cart } from '@/corvane/money/items/cart';
import type { EstimateItem } from '@/corvane/money/items/item';
import { newestEmail } from '@/corvane/money/newest-email';
import type { Estimate } from '@/corvane/records/estimates/estimate';

import { estimateIn, estimatePath } from '../estimates-api';
import { estimateBody, formOf, type EstimateForm } from './estimate-form';

/**
 * Reads and saves a stored estimate. `lines` are those on screen. `read` returns neither lines nor CC
 * address, so a save that changes them counts as failed if its response is lost.
 */
export function estimateRecord(
  id: number,
  { contact }: EstimateForm,
  lines: EstimateItem[],
  cart: Cart,
): Stored<EstimateForm> {
  return {
    name: estimatePath(id),
    read: async () => {
      const estimate = estimateIn((await api.get(estimatePath(id))).data);
      const now = estimate && formOf({ estimate });
      // If it is still the same contact, return the form's copy: `newestEmail` needs the address on screen.
      return now && now.contact?.id === contact?.id ? { ...now, contact } : now;
    },
    write: async (form) => {
      const body = estimateBody(form, lines, await newestEmail(form.contact!));
      await cart.send(() => api.put(estimatePath(id), body));
      cart.close();
    },
  };
}

/**
 * Creates an estimate and returns its id, if the response has one. `total` is the expected total, which
 * helps to find the estimate after a lost response.
 */
export async function createEstimate(
  form: EstimateForm,
  lines: EstimateItem[],
  total: number,
  cart: Cart,
): Promise<number | undefined> {
  const { company, contact } = form;
  const make = inThisSpace(createOnce<Partial<Estimate>>);
  const body = estimateBody(form, lines, await newestEmail(contact!));
  const { location_id, payment_type, description, tax_exempt } = body;
  const made = await make({
    kind: 'estimate',
    sent: {
      company: { id: company!.id },
      company_name: company!.name,
      client: { id: contact!.id },
      ...{ location_id, payment_type, description, tax_exempt, total },
    },
    make: async () => {
      const { data } = await cart.send(() => api.post('admin/estimates', body));
      return recordIn<Estimate>(data);
    },
    list: async () => {
      const params = { person_id: contact!.id, per_page: 50 };
      return listOf<Estimate>((await api.get('admin/estimates', { params })).data);
    },
    inWords: ({ company_name, total: sum }) => [company_name, formatMoneyOrHidden(sum)],
  });
  cart.close();
  return made.id;
}
