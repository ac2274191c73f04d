import { sumOf } from '@/corvane/kit/format/cents';
import { contactEmail } from '@/corvane/money/contact-texts';
import { subtotalOf, type EstimateItem } from '@/corvane/money/items/item';
import { PAYMENT_TYPES } from '@/corvane/money/items/payment-types';
import type { SalesTaxPreview } from '@/corvane/money/items/sales-tax';
import type { Estimate } from '@/corvane/records/estimates/estimate';

import type { Choice, Parties } from './parties';

export type EstimateForm = Choice & {
  payment_type: string;
  description: string;
  tax_exempt: boolean;
  /** An address that gets a copy. */
  cc: string;
};

/** What the form begins with. Nobody is chosen: the records say who it is for. */
export const formOf = (estimate?: Estimate | null): EstimateForm => ({
  company: null,
  contact: null,
  payment_type: estimate?.payment_type || PAYMENT_TYPES[0]!,
  description: estimate?.description ?? estimate?.order_description ?? '',
  tax_exempt: Boolean(estimate?.tax_exempt ?? true),
  cc: '',
});

/** What keeps it from being saved, for an alert. Lines that aren't known yet are looked at later. */
export function whatIsMissing(
  { company, contact }: Parties,
  lines: EstimateItem[] | null,
): [title: string, message: string] | null {
  if (!company) return ['Company required', 'Select a company before saving.'];
  if (!contact?.id) return ['Contact required', 'Select or add an associated contact.'];
  return lines?.length === 0 ? ['No items', NO_LINES] : null;
}

export const NO_LINES = 'Add at least one item before saving.';

export function totalsOf(lines: EstimateItem[], tax_exempt: boolean, preview: SalesTaxPreview) {
  const subtotal = subtotalOf(lines);
  const tax = tax_exempt ? 0 : preview.tax;
  const total = (!tax_exempt && preview.total) || sumOf([subtotal, tax]);
  return { subtotal, tax, total };
}

export function estimateBody(form: EstimateForm, parties: Parties, lines: EstimateItem[]) {
  const { company, contact, site } = parties;
  const email = contactEmail(contact);
  const cc = form.cc.trim();
  return {
    person_client_id: contact!.id!,
    location_id: site.id,
    company_id: company!.id,
    payment_type: form.payment_type || null,
    description: form.description || null,
    tax_exempt: form.tax_exempt,
    cc_email: { client: email ? [email] : [], admins: cc ? [cc] : [] },
    items: buildItemsPayload(lines),
  };
}

/** The lines of a saved estimate. The server knows the name and the category of each product. */
export const buildItemsPayload = (lines: EstimateItem[]) =>
  lines.map((line) => ({
    product_id: line.product_id ?? line.product?.id ?? null,
    quantity: String(line.quantity ?? 1),
    price: Number(line.price ?? 0),
    width: line.width ?? null,
    height: line.height ?? null,
    length: line.length ?? null,
    lineal_feet: line.lineal_feet ?? null,
    price_per_feet: line.price_per_feet ?? null,
    total_feet: line.total_feet ?? null,
    style: line.style ?? null,
    material: line.material ?? null,
    custom_text: line.custom_text ?? null,
  }));
