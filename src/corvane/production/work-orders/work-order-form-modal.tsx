import { useState } from 'react';

import { ChoiceField } from '@/corvane/kit/ui/forms/choice-field';
import { FieldButton } from '@/corvane/kit/ui/forms/field-button';
import { FormField } from '@/corvane/kit/ui/forms/form-field';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import {
  PAYMENT_STATUSES,
  WORK_ORDER_STATUSES,
  type WorkOrder,
} from '@/corvane/records/work-orders/work-order';

import { OrderPicker } from './active-order-picker';
import { buildWorkOrderPayload, dueDay, linkedOrder, orderIdOf } from './work-order-form';
import { DEPARTMENTS } from './work-order-texts';
import { createWorkOrder, workOrderRecord } from './work-orders-api';

type Props = {
  visible: boolean;
  /** The work order to edit. Null creates a new one. */
  workOrder: WorkOrder | null;
  onClose: () => void;
};

/** Creates and edits work orders. An order's own tab has a shorter form for new ones. */
export function WorkOrderFormModal({ visible, ...props }: Props) {
  return visible && <WorkOrderForm key={props.workOrder?.id} {...props} />;
}

const NO_DEPARTMENT = 'None';

function WorkOrderForm({ workOrder, onClose }: Omit<Props, 'visible'>) {
  const id = workOrder?.id;
  const form = useFormDraft<Partial<WorkOrder>>({
    place: id ? `work order ${id}` : 'new work order',
    title: id ? 'Edit work order' : 'New work order',
    start: workOrder ?? {},
    record: id ? workOrderRecord(id) : null,
    whyNot: 'Failed to save work order.',
    onClose,
  });
  const { status, payment_status, department } = form.fields;
  const [checked, setChecked] = useState(false);
  const [choosing, setChoosing] = useState(false);
  const missing = missingIn(form.fields);

  const save = async () => {
    setChecked(true);
    if (missing) return;
    await form.save((fields) => createWorkOrder(buildWorkOrderPayload(fields)));
  };

  return (
    <FormSheet
      {...form.frame}
      error={(checked && missing) || form.frame.error}
      saveLabel={id ? 'Save changes' : 'Create work order'}
      onSave={save}
    >
      <TextField label="Title" required placeholder="Title" {...form.text('title')} />
      <TextField
        label="Description"
        placeholder="Description"
        multiline
        {...form.text('description')}
      />
      <FormField label="Order" required>
        <FieldButton
          label="Order"
          icon="cube-outline"
          text={linkedOrder(form.fields)}
          placeholder="Select an order"
          onPress={() => setChoosing(true)}
        />
      </FormField>
      <TextField label="Estimate price" kind="money" {...form.text('estimate_price')} />
      <TextField
        label="Due date"
        kind="code"
        placeholder="YYYY-MM-DD"
        {...form.text('due_date')}
        value={dueDay(form.fields)}
      />
      {!!id && (
        <>
          <ChoiceField
            label="Status"
            options={WORK_ORDER_STATUSES}
            value={status || 'Not Started'}
            onChange={(chosen) => form.set('status', chosen)}
          />
          <ChoiceField
            label="Payment status"
            options={PAYMENT_STATUSES}
            value={payment_status || 'Unpaid'}
            onChange={(chosen) => form.set('payment_status', chosen)}
          />
        </>
      )}
      <ChoiceField
        label="Department"
        options={[NO_DEPARTMENT, ...DEPARTMENTS]}
        value={department || NO_DEPARTMENT}
        onChange={(chosen) => form.set('department', chosen === NO_DEPARTMENT ? '' : chosen)}
      />
      <OrderPicker
        visible={choosing}
        selectedId={orderIdOf(form.fields)}
        onClose={() => setChoosing(false)}
        onSelect={({ id, client, company }) =>
          form.change({
            order_id: id,
            order: { id, client: named(client), company: named(company) },
          })
        }
      />
    </FormSheet>
  );
}

/**
 * Keeps only a customer's name. A stored work order has no other customer fields, so comparing it with
 * the form would fail.
 */
const named = (customer?: { name?: string | null } | null) => customer && { name: customer.name };

function missingIn(record: Partial<WorkOrder>): string | null {
  if (!record.title?.trim()) return 'Title is required';
  // Some work orders have 0 as the order's id, which means no order.
  return Number(orderIdOf(record))
    ? null
    : 'A work order must be linked to an order — please pick one';
}
