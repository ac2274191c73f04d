/*
 * Loads orders page by page and narrows them by a search text and a status. Both filters are state
 * held here and feed the query parameters, so changing one changes the request. The statuses and
 * their counts come from two further requests, which supply the filter chips and the pipeline on
 * each card. The total is reported to the parent through `onCount`.
 */
import { useEffect, useState } from 'react';

import { useDebounce } from '@/core/query/use-debounce';
import { listOf, rowsIn } from '@/corvane/kit/data/list-of';
import { usePaginatedList } from '@/corvane/kit/data/use-paginated-list';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useRouter } from '@/corvane/kit/navigation/router';
import { FilterChips } from '@/corvane/kit/ui/filter-chips';
import { RowList } from '@/corvane/kit/ui/row-list';
import { SearchBar } from '@/corvane/kit/ui/search-bar';
import type { Order, OrderStatus } from '@/corvane/records/orders/order';
import { OrderCard } from '@/corvane/records/orders/order-card';
import { buildOrderPipeline } from '@/corvane/records/orders/order-format';

import { ALL, readStatusCounts, statusChips } from './status-chips';

type Props = {
  /** Called with the number of matching orders. */
  onCount?: (total: number) => void;
};

/** The list of all orders, with a search and a status filter. */
export function OrdersList({ onCount }: Props) {
  const router = useRouter();
  const [typed, setTyped] = useState('');
  // Holds the key of the active chip: ALL, or a status id as text, which is turned into a number
  // for the request. Pressing the active chip again returns to ALL.
  const [status, setStatus] = useState(ALL);
  // The search follows the typed text after a pause of 350 ms, so a request isn't made for each
  // keystroke. Trimming keeps a trailing space from counting as a new search.
  const search = useDebounce(typed, 350).trim();
  const orders = usePaginatedList(
    'admin/orders',
    {
      order_status_id: status === ALL ? null : Number(status),
      search: search || null,
      sort: 'status_age',
    },
    listOf<Order>,
  );
  // The empty list lets the chips and the pipeline be built before the statuses have loaded.
  const statuses = useQuery('admin/order-statuses', undefined, rowsIn<OrderStatus>).data ?? [];
  const counts = useQuery('admin/orders/status-counts', undefined, readStatusCounts);
  const pipeline = buildOrderPipeline(statuses);

  // The counts on the chips have a request of their own. Without repeating it here, they would
  // fall out of step with the refreshed rows.
  const refresh = () => {
    orders.refresh();
    counts.refetch(true);
  };

  const { total } = orders;
  // Reported from an effect because the parent sets state in `onCount`, which mustn't happen
  // during this component's render. A total of 0 is passed on; only an undefined one is held back.
  useEffect(() => {
    if (total !== undefined) onCount?.(total);
  }, [total, onCount]);

  const open = (id: number) => router.push(`/orders/${id}`);

  return (
    <RowList
      list={{ ...orders, refresh }}
      view={`${status} ${search}`}
      header={
        <>
          <SearchBar
            value={typed}
            onChangeText={setTyped}
            placeholder="Search by customer, status or #id"
            busy={orders.loading && search !== ''}
          />
          <FilterChips
            items={statusChips(statuses, counts.data)}
            activeKey={status}
            scroll
            onSelect={(key) => setStatus(key === status ? ALL : key)}
          />
        </>
      }
      headerStays
      loading="Loading orders…"
      empty="No orders found"
      emptyIcon="cube-outline"
      renderRow={(order) => (
        <OrderCard order={order} pipeline={pipeline} onPress={() => open(order.id)} />
      )}
    />
  );
}
