import type { PartidaDeCotizacion } from '@/workshop/records/types';

import type { Logo } from './logo';

type Party = { name: string; lines: string[] };

/** What stands on the document of a quote, whichever its design. */
export type QuoteSheet = {
  shop: Party & { logo?: Logo };
  client: Party | null;
  number: number;
  title: string;
  /** YYYY-MM-DD */
  validUntil: string | null;
  items: PartidaDeCotizacion[];
  notes: string | null;
  /** Three letters, as banks write it. */
  currency: string;
  footer: string | null;
};
