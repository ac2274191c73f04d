/*
 * Shows a searchable sheet of orders and hands the tapped one to the caller as an id with its
 * label. The search text goes to the server as a parameter of the paginated list, so the rows
 * aren't filtered here.
 */
import { useState } from 'react';

import { listOf } from '@/corvane/kit/data/list-of';
import { searchedRows } from '@/corvane/kit/data/row-source';
import { usePaginatedList } from '@/corvane/kit/data/use-paginated-list';
import { PickRow } from '@/corvane/kit/ui/pick-row';
import { PickerSheet } from '@/corvane/kit/ui/picker-sheet';

import type { Order } from './order';
import { orderDetails, orderLabel } from './order-label';

/**
 * The label is the row's title, so the caller can show the linked order without loading it.
 */
type LinkedOrder = { id: number; label: string };

type Props = {
  visible: boolean;
  onClose: () => void;
  /** Called with the tapped order. The picker stays open until the caller closes it. */
  onSelect: (order: LinkedOrder) => void;
};

/** Lets the user search for an order. Keeps the search text while closed. */
export function OrderPicker({ visible, onClose, onSelect }: Props) {
  const [search, setSearch] = useState('');
  // While the sheet is hidden the path is null, so no list is asked for. A search of only spaces
  // is sent as null, the same as no search.
  const orders = usePaginatedList(
    visible ? 'admin/orders' : null,
    { search: search.trim() || null },
    listOf<Order>,
  );
  return (
    <PickerSheet
      visible={visible}
      title="Link an order"
      closesOnTapOutside
      search={search}
      onSearch={setSearch}
      searchPlaceholder="Search by order # or client"
      list={searchedRows(orders)}
      empty="No orders found."
      emptyIcon="cube-outline"
      renderRow={(order) => (
        <PickRow
          icon="cube-outline"
          title={orderLabel(order)}
          subtitle={orderDetails(order)}
          endIcon="chevron-forward"
          onPress={() => onSelect({ id: order.id, label: orderLabel(order) })}
        />
      )}
      onClose={onClose}
    />
  );
}
