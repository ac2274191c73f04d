import { recordIn } from '@/core/api/answers';
import type { FilterChipItem } from '@/corvane/kit/ui/filter-chips';
import type { OrderStatus } from '@/corvane/records/orders/order';
import { statusChipCount, type StatusCounts } from '@/corvane/records/orders/order-format';

export const ALL = 'all';

/** The filter chips of the order list, one for each order status. A status without a group counts as one. */
export function statusChips(
  statuses: OrderStatus[],
  counts: StatusCounts | null,
): FilterChipItem[] {
  const chips = statuses
    .filter(({ group }) => !group || group === 'order')
    .sort((a, b) => (a.position ?? 0) - (b.position ?? 0))
    .map(({ id, label, name, color }) => ({
      key: String(id),
      label: label || name || String(id),
      color,
      count: statusChipCount(counts, id!),
    }));
  return [{ key: ALL, label: 'All', count: counts?.all }, ...chips];
}

export const readStatusCounts = (body: unknown) => recordIn<StatusCounts>(body);
