import { RetryText } from '@/core/ui/retry-text';
import { RetryMessage } from '@/core/ui/states';

import type { useListaTaller } from './use-workshop-list';

type Props = { list: Pick<ReturnType<typeof useListaTaller>, 'data' | 'isError' | 'refetch'> };

/**
 * The error for a workshop list that failed to load: in place of the list, or above the loaded
 * rows.
 */
export function ListFailure({ list: { data, isError, refetch } }: Props) {
  if (!isError) return null;
  return data ? (
    <RetryText inLine text="No se pudo cargar. Reintentar" onRetry={refetch} />
  ) : (
    <RetryMessage texto="No se pudo cargar." onRetry={refetch} />
  );
}
