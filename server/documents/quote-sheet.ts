import { sumOf } from '@/corvane/kit/format/cents';

import type { Logo } from './logo';

type Item = { descripcion: string; cantidad: number; precio: number };
type Party = { name: string; lines: string[] };

/** What stands on the document of a quote, whichever its design. */
export type QuoteSheet = {
  shop: Party & { logo?: Logo };
  client: Party | null;
  number: number;
  title: string;
  /** YYYY-MM-DD */
  validUntil: string | null;
  items: Item[];
  notes: string | null;
  /** Three letters, as banks write it. */
  currency: string;
  footer: string | null;
};

/** What the items of a quote come to. */
export const totalOf = (items: Omit<Item, 'descripcion'>[]) =>
  sumOf(items.map(({ cantidad, precio }) => cantidad * precio));
