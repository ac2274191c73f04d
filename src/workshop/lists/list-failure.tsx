import { RetryText } from '@/core/ui/retry-text';
import { RetryMessage } from '@/core/ui/states';

import type { useListaTaller } from './use-workshop-list';

type Props = { list: Pick<ReturnType<typeof useListaTaller>, 'data' | 'isError' | 'refetch'> };

/** That a workshop list could not be read: in its place, or above the rows of before. */
export function ListFailure({ list: { data, isError, refetch } }: Props) {
  if (!isError) return null;
  return data ? (
    <RetryText inLine text="No se pudo cargar. Reintentar" onRetry={refetch} />
  ) : (
    <RetryMessage texto="No se pudo cargar." onRetry={refetch} />
  );
}
