import type { PartidaDeCotizacion } from '@/workshop/records/types';

import type { Logo } from './logo';

type Party = { name: string; lines: string[] };

/** The content of a quote's PDF, the same for all designs. */
export type QuoteSheet = {
  shop: Party & { logo?: Logo };
  client: Party | null;
  number: number;
  title: string;
  /** The last day on which the quote is valid, written YYYY-MM-DD. */
  validUntil: string | null;
  items: PartidaDeCotizacion[];
  notes: string | null;
  /** Currency code with three letters, such as MXN. */
  currency: string;
  footer: string | null;
};
