import { cents, sumOf } from '@/core/format/cents';

import type { PartidaDeCotizacion } from './types';

type Figures = Pick<PartidaDeCotizacion, 'cantidad' | 'precio'>;

/** What a line of a quote comes to, in whole cents as it is written: totals add up what one reads. */
export const lineTotal = ({ cantidad, precio }: Figures): number => cents(cantidad * precio) / 100;

export const quoteTotal = (lines: Figures[]): number => sumOf(lines.map(lineTotal));

/** The half that is due before the work begins. */
export const advanceOf = (total: number): number => cents(total / 2) / 100;
