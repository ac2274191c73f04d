import { cents, sumOf } from '@/core/format/cents';

import type { PartidaDeCotizacion } from './types';

type Figures = Pick<PartidaDeCotizacion, 'cantidad' | 'precio'>;

/**
 * The total of a quote's line, rounded to whole cents, so that the quote's total is the sum of the
 * amounts shown.
 */
export const lineTotal = ({ cantidad, precio }: Figures): number => cents(cantidad * precio) / 100;

export const quoteTotal = (lines: Figures[]): number => sumOf(lines.map(lineTotal));

/** The advance payment, which is half of the total. */
export const advanceOf = (total: number): number => cents(total / 2) / 100;
