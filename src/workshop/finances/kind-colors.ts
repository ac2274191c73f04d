import type { Tema } from '@/core/theme/themes';

import type { Kind } from './movements';

/** Green for what comes in, red for what goes out: darker ones on light ground, to stay readable. */
export const kindColor = (kind: Kind, { dark }: Tema): string =>
  kind === 'gastos' ? (dark ? '#EF6B73' : '#B91C1C') : dark ? '#4BCB88' : '#15803D';
