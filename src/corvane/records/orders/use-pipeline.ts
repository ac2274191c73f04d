import { rowsIn } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';

import type { OrderStatus } from './order';
import { buildPipeline } from './order-format';

/** Loads the statuses that orders or estimates pass through, in order. Empty until they have loaded. */
export function usePipeline(group: 'order' | 'estimate'): OrderStatus[] {
  const { data } = useQuery('admin/order-statuses', undefined, rowsIn<OrderStatus>);
  return buildPipeline(data ?? [], group);
}
