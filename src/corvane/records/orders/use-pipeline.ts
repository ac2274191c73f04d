import { rowsIn } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';

import type { OrderStatus } from './order';
import { buildPipeline } from './order-format';

/** The statuses that orders or estimates pass through. Cards do without until they are known. */
export function usePipeline(group: 'order' | 'estimate'): OrderStatus[] {
  const { data } = useQuery('admin/order-statuses', undefined, rowsIn<OrderStatus>);
  return buildPipeline(data ?? [], group);
}
