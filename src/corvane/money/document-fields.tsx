/*
 * Shows three controlled fields and keeps no state: each value and its change handler come from
 * the form and are spread onto the field.
 */
import { SelectField } from '@/corvane/kit/ui/forms/select-field';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { PAYMENT_TYPES } from '@/corvane/money/items/payment-types';

type Text = { value: string; onChangeText: (text: string) => void };

type Props = {
  /**
   * A payment type is its own id and label, so `value` serves both as the selection and as the
   * text shown.
   */
  paymentType: { value: string; onChange: (type: string) => void };
  cc: Text;
  description: Text;
};

/** The last fields of the estimate and invoice forms: payment type, CC email and description. */
export const DocumentFields = ({ paymentType, cc, description }: Props) => (
  <>
    <SelectField
      label="Payment type"
      options={PAYMENT_TYPES.map((type) => ({ id: type, label: type }))}
      selectedText={paymentType.value}
      {...paymentType}
    />
    <TextField label="CC email (optional)" kind="email" placeholder="name@example.com" {...cc} />
    <TextField label="Description" placeholder="Description" multiline {...description} />
  </>
);
