/*
 * Previews the sales tax of a sale. The lines are added up twice, in full and without the untaxed
 * categories. The state's rate applies to the second sum, and the resulting tax is added to the
 * first.
 */
import { sumOf } from '@/core/format/cents';
import type { SalesTaxPreview } from '@/corvane/money/items/sales-tax';

/** The sales tax of each US state, in percent. States without one are left out. */
const RATES: Record<string, number> = {
  AL: 4,
  AR: 6.5,
  AZ: 5.6,
  CA: 7.25,
  CO: 2.9,
  CT: 6.35,
  DC: 6,
  FL: 6,
  GA: 4,
  HI: 4,
  IA: 6,
  ID: 6,
  IL: 6.25,
  IN: 7,
  KS: 6.5,
  KY: 6,
  LA: 5,
  MA: 6.25,
  MD: 6,
  ME: 5.5,
  MI: 6,
  MN: 6.875,
  MO: 4.225,
  MS: 7,
  NC: 4.75,
  ND: 5,
  NE: 5.5,
  NJ: 6.625,
  NM: 4.875,
  NV: 6.85,
  NY: 4,
  OH: 5.75,
  OK: 4.5,
  PA: 6,
  PR: 10.5,
  RI: 7,
  SC: 6,
  SD: 4.2,
  TN: 7,
  TX: 6.25,
  UT: 6.1,
  VA: 5.3,
  VT: 6,
  WA: 6.5,
  WI: 5,
  WV: 6,
  WY: 4,
};

/** Categories without sales tax: labour and delivery, when they are separate items. */
const UNTAXED = ['reupholstery_service', 'delivery', 'installation'];

type Sold = { category?: string | null; price: number; quantity: number };

export function salesTaxOf(lines: Sold[], state: string, tax_exempt: boolean): SalesTaxPreview {
  const amountOf = (some: Sold[]) => sumOf(some.map(({ price, quantity }) => price * quantity));
  // A line without a category counts as taxed.
  const isTaxed = ({ category }: Sold) => !UNTAXED.includes(category ?? '');
  const subtotal = amountOf(lines);
  const taxable_subtotal = amountOf(lines.filter(isTaxed));
  // A state that isn't in the table gives 0, just as an exemption does.
  const percent = tax_exempt ? 0 : (RATES[state] ?? 0);
  // With 200 of fabric and 50 of delivery in TX, the tax is 200 * 6.25 / 100 = 12.5 and the total
  // 262.5. A negative sum gives no tax instead of a negative one.
  const tax = sumOf([(Math.max(0, taxable_subtotal) * percent) / 100]);
  return {
    subtotal,
    taxable_subtotal,
    non_taxable_subtotal: sumOf([subtotal, -taxable_subtotal]),
    rate: percent / 100,
    rate_label: `${state} sales tax`,
    state,
    tax,
    total: sumOf([subtotal, tax]),
    tax_exempt,
  };
}
