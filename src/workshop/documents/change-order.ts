import type { QueryClient } from '@tanstack/react-query';

import { orderQuery } from '@/workshop/records/queries';
import { trabajos } from '@/workshop/records/resources';
import type { Trabajo } from '@/workshop/records/types';

/** Changes fields of an order. Its detail shows the answer at once, even if it can't be read again. */
export async function changeOrder(cache: QueryClient, order: Trabajo, fields: Partial<Trabajo>) {
  const stored = await trabajos.actualizar(order.id, fields);
  cache.setQueryData(orderQuery(order.id).queryKey, { ...order, ...stored });
}
