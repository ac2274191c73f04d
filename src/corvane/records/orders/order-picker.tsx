import { useState } from 'react';

import { listOf } from '@/corvane/kit/data/list-of';
import { searchedRows } from '@/corvane/kit/data/row-source';
import { usePaginatedList } from '@/corvane/kit/data/use-paginated-list';
import { BottomSheet } from '@/corvane/kit/ui/bottom-sheet';
import { PickRow } from '@/corvane/kit/ui/pick-row';
import { RowList } from '@/corvane/kit/ui/row-list';
import { SearchBar } from '@/corvane/kit/ui/search-bar';

import { orderDetails, orderLabel } from './order-label';
import type { Order } from './types';

type LinkedOrder = { id: number; label: string };

type Props = {
  visible: boolean;
  onClose: () => void;
  /** The sheet stays open: the caller closes it. */
  onSelect: (order: LinkedOrder) => void;
};

/** Finds one of the orders. The search is still there when it opens again. */
export function OrderPicker({ visible, onClose, onSelect }: Props) {
  const [search, setSearch] = useState('');
  const orders = usePaginatedList(
    visible ? 'admin/orders' : null,
    { search: search.trim() || null },
    listOf<Order>,
  );
  return (
    <BottomSheet
      visible={visible}
      title="Link an order"
      maxHeight={0.85}
      tall
      scrolls={false}
      closesOnTapOutside
      onClose={onClose}
    >
      <RowList
        list={searchedRows(orders)}
        header={
          <SearchBar
            value={search}
            onChangeText={setSearch}
            placeholder="Search by order # or client"
          />
        }
        headerStays
        empty="No orders found."
        emptyIcon="cube-outline"
        bottomSpace={0}
        renderRow={(order) => (
          <PickRow
            icon="cube-outline"
            title={orderLabel(order)}
            subtitle={orderDetails(order)}
            endIcon="chevron-forward"
            onPress={() => onSelect({ id: order.id, label: orderLabel(order) })}
          />
        )}
      />
    </BottomSheet>
  );
}
