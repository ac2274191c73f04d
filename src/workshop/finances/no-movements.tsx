import { EmptyState } from '@/core/ui/empty-state';

import type { Kind } from './movements';

/** The empty state of the list of incomes or expenses. */
export const NoMovements = ({ kind }: { kind: Kind }) =>
  kind === 'gastos' ? (
    <EmptyState
      icon="receipt-outline"
      title="Sin movimientos"
      text="Los gastos que registres aparecerán aquí."
    />
  ) : (
    <EmptyState
      icon="wallet-outline"
      title="Sin movimientos"
      text="Los cobros registrados aparecerán aquí."
    />
  );
