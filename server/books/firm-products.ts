/** A product, which the lines of estimates and invoices refer to. */
type Product = { id: number; name: string; category: string };

const CATALOG: [name: string, category: string, price: number][] = [
  ['Single booth, plain back', 'corvane_ready', 685],
  ['Patio booth, marine vinyl', 'corvane_ready', 740],
  ['Dining booth, tufted back', 'corvane_crafted', 865],
  ['Channel-back booth', 'corvane_custom', 920],
];

export const makeProducts = (): Product[] =>
  CATALOG.map(([name, category], i) => ({ id: i + 1, name, category }));

/** Finds the booth and the quantity whose price adds up to `total`. */
export function boothsFor(total: number) {
  const i = CATALOG.findIndex(([, , price]) => total % price === 0 && total / price <= 24);
  const price = CATALOG[i]![2];
  return { product_id: i + 1, price, quantity: total / price };
}
