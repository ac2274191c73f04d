import { sumOf } from '@/core/format/cents';
import { isMoneyKnown } from '@/corvane/kit/format/money';
import { subtotalOf, whyNoPrice, type EstimateItem } from '@/corvane/money/items/item';
import { PAYMENT_TYPES } from '@/corvane/money/items/payment-types';
import type { SalesTaxPreview } from '@/corvane/money/items/sales-tax';

import { choiceIn, type Choice, type OnFile, type Parties } from './parties';

export type EstimateForm = Choice & {
  payment_type: string;
  description: string;
  tax_exempt: boolean;
  /** The CC address. The server never returns it, so it always starts empty. */
  cc: string;
  /** The estimate's lines, for the form's draft. Null while a stored estimate's lines are unedited. */
  lines: EstimateItem[] | null;
};

/** The form's starting values: those of the stored estimate, or the defaults of a new one. */
export function formOf(onFile: Pick<OnFile, 'estimate' | 'client'>): EstimateForm {
  const { estimate } = onFile;
  return {
    ...choiceIn(onFile),
    payment_type: estimate?.payment_type || PAYMENT_TYPES[0]!,
    description: estimate?.description ?? estimate?.order_description ?? '',
    tax_exempt: Boolean(estimate?.tax_exempt ?? true),
    cc: '',
    lines: null,
  };
}

/** The alert for the first required value that is missing, or null if the estimate can be saved. */
export function whatIsMissing(
  { company, contact }: Parties,
  lines: EstimateItem[],
): [title: string, message: string] | null {
  if (!company) return ['Company required', 'Select a company before saving.'];
  if (!contact?.id) return ['Contact required', 'Select or add an associated contact.'];
  if (!lines.length) return ['No items', 'Add at least one item before saving.'];
  const unknown = lines.find(({ price }) => !isMoneyKnown(price));
  return unknown ? ['Price not known', whyNoPrice(unknown.product?.name)] : null;
}

export function totalsOf(lines: EstimateItem[], tax_exempt: boolean, preview: SalesTaxPreview) {
  const subtotal = subtotalOf(lines);
  const tax = tax_exempt ? 0 : preview.tax;
  const total = (!tax_exempt && preview.total) || sumOf([subtotal, tax]);
  return { subtotal, tax, total };
}

/** The request body that creates or updates an estimate. `email` is the contact's email address. */
export function estimateBody(form: EstimateForm, lines: EstimateItem[], email: string | null) {
  const { company, contact, location_id, tax_exempt } = form;
  const cc = form.cc.trim();
  return {
    person_client_id: contact!.id!,
    location_id,
    company_id: company!.id,
    payment_type: form.payment_type || null,
    description: form.description || null,
    tax_exempt,
    cc_email: { client: email ? [email] : [], admins: cc ? [cc] : [] },
    items: buildItemsPayload(lines),
  };
}

/** The `items` of a save request. Name and category are left out: the server stores them on the product. */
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
