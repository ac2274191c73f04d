import type { Tema } from '@/core/theme/themes';

import type { Kind } from './movements';

/** Green for income, red for expenses. */
const ON_DARK: Record<Kind, string> = { cobrados: '#4BCB88', gastos: '#EF6B73' };
/** The same colours in darker shades, which are readable on a light background. */
const ON_LIGHT: Record<Kind, string> = { cobrados: '#15803D', gastos: '#B91C1C' };

export const kindColor = (kind: Kind, { dark }: Tema): string => (dark ? ON_DARK : ON_LIGHT)[kind];
