import { numberOf } from '@/corvane/kit/format/money';

import type { BillAddr } from './bill-address';
import type { EstimateItem } from './item';

/** The server's tax calculation for lines that are not saved yet. */
export type SalesTaxPreview = {
  subtotal: number;
  taxable_subtotal: number;
  non_taxable_subtotal: number;
  /** The tax rate as a fraction: 0.086 is 8.6 %. */
  rate: number;
  rate_label: string | null;
  state: string | null;
  tax: number;
  total: number;
  tax_exempt: boolean;
};

export const EMPTY_TAX_PREVIEW: SalesTaxPreview = {
  subtotal: 0,
  taxable_subtotal: 0,
  non_taxable_subtotal: 0,
  rate: 0,
  rate_label: null,
  state: null,
  tax: 0,
  total: 0,
  tax_exempt: false,
};

export type TaxQuestion = {
  items: EstimateItem[];
  state: string;
  taxExempt: boolean;
  workstationId: number | string | null;
  billAddr: BillAddr | null;
};

/** The request body for a sales tax preview. */
export function taxRequest({ items, state, taxExempt, workstationId, billAddr }: TaxQuestion) {
  const code = stateIn(state) ?? stateIn(billAddr?.state);
  return {
    state: code,
    tax_exempt: taxExempt,
    workstation_id: Number(workstationId) || null,
    bill_addr: billAddr?.state
      ? {
          line1: billAddr.line1 || null,
          city: billAddr.city || null,
          state: code,
          zip: billAddr.zip || null,
          country: 'US',
        }
      : null,
    items: items.map(({ product, price, quantity }) => ({
      category: product?.category ?? null,
      name: product?.name ?? null,
      price: numberOf(price),
      quantity: numberOf(quantity) || 1,
    })),
  };
}

/** A key that changes when the preview must be refetched. Renaming a line doesn't change it. */
export const taxKey = (question: TaxQuestion): string =>
  JSON.stringify({
    ...question,
    items: question.items.map(({ product, price, quantity }) => [
      product?.category ?? '',
      numberOf(price),
      numberOf(quantity),
    ]),
  });

function stateIn(text: string | null | undefined): string | null {
  const state = text?.trim().toUpperCase();
  return state?.length === 2 ? state : null;
}
