/*
 * Lets the user link an order to an invoice or remove the link. The choices are loaded for the
 * active workstation, while the linked order itself belongs to the parent form, which receives
 * each change through onChange. Because the label travels with the id, the field can show an order
 * that came from the route before the list has loaded.
 */
import { useState } from 'react';

import { path } from '@/core/api/path';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { listOf } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import { FieldButton } from '@/corvane/kit/ui/forms/field-button';
import { FormField } from '@/corvane/kit/ui/forms/form-field';
import { SelectSheet } from '@/corvane/kit/ui/select-sheet';
import type { Order } from '@/corvane/records/orders/order';

import type { InvoiceDraft } from './create-invoice';

/**
 * Null means that no order is linked.
 */
type Linked = InvoiceDraft['order'];
type Props = { value: Linked; onChange: (order: Linked) => void };

const ordersPath = (space: number) => path`admin/orders/active/${space}`;

const LABEL = 'Order (optional)';

/** The field that links one of the workstation's active orders to an invoice. */
export function OrderField({ value, onChange }: Props) {
  const space = useActiveWorkstation();
  const orders = useQuery(space ? ordersPath(space) : null, undefined, listOf<Order>);
  const [choosing, setChoosing] = useState(false);
  // Empty until the orders have arrived. An empty client name becomes undefined, so that it counts
  // as no name at all.
  const options = (orders.data ?? []).map(({ id, client }) => ({
    id,
    label: `#${id}`,
    sublabel: client?.name || undefined,
  }));

  const link = (id: number) => {
    // The sheet reports just an id, so the name is looked up again in the options. Order 31 of a
    // client called Bakery becomes "#31 · Bakery", and without a name "#31".
    const client = options.find((option) => option.id === id)?.sublabel;
    setChoosing(false);
    onChange({ id, label: client ? `#${id} · ${client}` : `#${id}` });
  };

  return (
    <FormField label={LABEL}>
      <FieldButton
        label={LABEL}
        text={value?.label}
        placeholder="Link an order…"
        onPress={() => setChoosing(true)}
        onClear={() => onChange(null)}
      />
      <SelectSheet
        visible={choosing}
        title="Link an order"
        options={options}
        selectedId={value?.id}
        loading={orders.waiting}
        error={orders.error}
        onRetry={orders.refetch}
        leadingIcon="cube-outline"
        onSelect={link}
        onClose={() => setChoosing(false)}
      />
    </FormField>
  );
}
