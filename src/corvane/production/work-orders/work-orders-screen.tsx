import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';

import { useDebounce } from '@/core/query/use-debounce';
import { listOf } from '@/corvane/kit/data/list-of';
import { usePaginatedList } from '@/corvane/kit/data/use-paginated-list';
import { spacing } from '@/corvane/kit/theme/tokens';
import { FilterChips } from '@/corvane/kit/ui/filter-chips';
import { Header } from '@/corvane/kit/ui/header';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Screen } from '@/corvane/kit/ui/screen';
import { SearchBar } from '@/corvane/kit/ui/search-bar';
import { SearchOlder } from '@/corvane/kit/ui/search-older';
import { text } from '@/corvane/kit/ui/styles';
import { WORK_ORDER_STATUSES, type WorkOrder } from '@/corvane/records/work-orders/work-order';

import { WorkOrderCard } from './work-order-card';
import { WorkOrderFormModal } from './work-order-form-modal';
import { WORK_ORDERS } from './work-orders-api';

const ALL = '';
const CHIPS = [
  { key: ALL, label: 'All' },
  ...WORK_ORDER_STATUSES.map((status) => ({ key: status, label: status })),
];

/**
 * The list of work orders. The server does the search; the status filter applies only to the rows
 * already loaded.
 */
export function WorkOrdersScreen() {
  const [typed, setTyped] = useState('');
  const search = useDebounce(typed, 400).trim();
  const [status, setStatus] = useState<string>(ALL);
  const [creating, setCreating] = useState(false);
  const list = usePaginatedList(WORK_ORDERS, { search: search || null }, listOf<WorkOrder>);
  const shown = list.items.filter((order) => status === ALL || order.status === status);
  const isNarrowed = shown.length < list.items.length;
  return (
    <Screen>
      <Header
        title="Work Orders"
        right={
          <IconButton icon="add" label="New work order" circled onPress={() => setCreating(true)} />
        }
      />
      <SearchBar value={typed} onChangeText={setTyped} placeholder="Search work orders..." />
      <RowList
        list={{ ...list, items: shown }}
        view={`${status} ${search}`}
        header={
          <>
            <Text style={[text.caption, styles.caption]}>Status</Text>
            <FilterChips items={CHIPS} activeKey={status} onSelect={setStatus} scroll />
          </>
        }
        loading="Loading work orders…"
        empty="No work orders found"
        emptyIcon="construct-outline"
        footer={isNarrowed && <SearchOlder title="Search older work orders" list={list} />}
        renderRow={(order) => <WorkOrderCard wo={order} />}
      />
      <WorkOrderFormModal visible={creating} workOrder={null} onClose={() => setCreating(false)} />
    </Screen>
  );
}

const styles = StyleSheet.create({ caption: { paddingHorizontal: spacing.lg } });
