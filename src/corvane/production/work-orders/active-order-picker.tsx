import { useState } from 'react';

import { path } from '@/core/api/path';
import { getWorkstationId } from '@/core/spaces/active-workstation';
import { listOf } from '@/corvane/kit/data/list-of';
import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useQuery } from '@/corvane/kit/data/use-query';
import { PickRow } from '@/corvane/kit/ui/pick-row';
import { PickerSheet } from '@/corvane/kit/ui/picker-sheet';
import { isSelected } from '@/corvane/kit/ui/select-options';
import type { Order } from '@/corvane/records/orders/order';

import { orderLabel } from './work-order-texts';

type Props = {
  visible: boolean;
  selectedId: number | string | null;
  onClose: () => void;
  onSelect: (order: Order) => void;
};

const activeOrdersIn = (workstation: number | string) => path`admin/orders/active/${workstation}`;

/** Lets the user pick one of the active orders. Keeps the search text while closed. */
export function OrderPicker({ visible, selectedId, onClose, onSelect }: Props) {
  const [search, setSearch] = useState('');
  const workstation = getWorkstationId();
  const orders = useQuery(
    visible && workstation ? activeOrdersIn(workstation) : null,
    undefined,
    listOf<Order>,
  );
  const list = rowsOfQuery(orders);
  return (
    <PickerSheet
      visible={visible}
      title="Select order"
      closesOnTapOutside
      search={search}
      onSearch={setSearch}
      searchPlaceholder="Search orders..."
      list={{ ...list, items: list.items.filter((order) => isFound(order, search)) }}
      loading="Loading orders…"
      empty="No active orders"
      emptyIcon="cube-outline"
      renderRow={(order) => (
        <PickRow
          icon="cube-outline"
          title={orderLabel(order)}
          selected={isSelected(order.id, selectedId)}
          onPress={() => {
            onSelect(order);
            onClose();
          }}
        />
      )}
      onClose={onClose}
    />
  );
}

function isFound({ id, client, company }: Order, search: string): boolean {
  const needle = search.trim().toLowerCase();
  return [String(id), client?.name, company?.name].some((text) =>
    text?.toLowerCase().includes(needle),
  );
}
