import { useState } from 'react';

import { errorMessage } from '@/core/api/errors';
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
import { buildWorkOrderPayload, initialFor } from './work-order-form';
import { DEPARTMENTS, orderLabel } from './work-order-texts';
import { createWorkOrder, updateWorkOrder } from './work-orders-api';

type Props = {
  visible: boolean;
  /** The one to correct. Without it a new one is made. */
  workOrder: WorkOrder | null;
  onClose: () => void;
  /** Once the server has it, before the form closes. */
  onSaved: () => void;
};

/** Creates and edits work orders. An order's own tab has a shorter form for new ones. */
export function WorkOrderFormModal({ visible, ...props }: Props) {
  return visible && <WorkOrderForm key={props.workOrder?.id} {...props} />;
}

const NO_DEPARTMENT = 'None';

function WorkOrderForm({ workOrder, onClose, onSaved }: Omit<Props, 'visible'>) {
  const id = workOrder?.id;
  const form = useFormDraft({
    place: id ? `work order ${id}` : 'new work order',
    title: id ? 'Edit work order' : 'New work order',
    start: initialFor(workOrder),
    whyNot: (failure) => errorMessage(failure, 'Failed to save work order.'),
    onClose,
  });
  const { orderId, orderLabelText, department } = form.fields;
  const [checked, setChecked] = useState(false);
  const [choosing, setChoosing] = useState(false);
  const missing = missingIn(form.fields);

  const save = async () => {
    setChecked(true);
    if (missing) return;
    await form.save(async (fields) => {
      const body = buildWorkOrderPayload(fields, workOrder);
      await (id ? updateWorkOrder(id, body) : createWorkOrder(body));
      onSaved();
    });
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
          text={orderLabelText}
          placeholder="Select an order"
          onPress={() => setChoosing(true)}
        />
      </FormField>
      <TextField label="Estimate price" kind="money" {...form.text('estimatePrice')} />
      <TextField label="Due date" kind="code" placeholder="YYYY-MM-DD" {...form.text('dueDate')} />
      {!!id && (
        <>
          <ChoiceField label="Status" options={WORK_ORDER_STATUSES} {...form.field('status')} />
          <ChoiceField
            label="Payment status"
            options={PAYMENT_STATUSES}
            {...form.field('paymentStatus')}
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
        selectedId={orderId}
        onClose={() => setChoosing(false)}
        onSelect={(order) => form.change({ orderId: order.id, orderLabelText: orderLabel(order) })}
      />
    </FormSheet>
  );
}

function missingIn({ title, orderId }: ReturnType<typeof initialFor>): string | null {
  if (!title.trim()) return 'Title is required';
  // Some records name order 0, which is none.
  return Number(orderId) ? null : 'A work order must be linked to an order — please pick one';
}
