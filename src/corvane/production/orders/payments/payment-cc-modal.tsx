import { Text } from 'react-native';

import { typedAmount } from '@/core/format/typed-amount';
import { joined } from '@/corvane/kit/format/words';
import { spacing } from '@/corvane/kit/theme/tokens';
import { ChoiceField } from '@/corvane/kit/ui/forms/choice-field';
import { FormField } from '@/corvane/kit/ui/forms/form-field';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import { text } from '@/corvane/kit/ui/styles';
import type { CcEmails } from '@/corvane/records/invoices/invoice';
import { toBePaid } from '@/corvane/records/invoices/to-be-paid';
import {
  recipientsOf,
  useRecipients,
  type RecipientSeed,
} from '@/corvane/records/recipients/recipients';
import { RecipientsField } from '@/corvane/records/recipients/recipients-field';

type Props = {
  /**
   * `place` is the key of the form's draft, such as `receipt 105`. `about` names the invoice or receipt
   * for the user.
   */
  place: string;
  about: string;
  /** The amount still due in dollars, or null if unknown. */
  due: number | null;
  title: string;
  subtitle: string;
  /** The suggested recipients. */
  seeds: RecipientSeed[];
  submitLabel: string;
  /** The title of the alert that reports a failed request. */
  failed: string;
  whyNot: string | ((failure: unknown) => string);
  /** Whether the form also asks for a payment's amount and type. */
  withAmount: boolean;
  onClose: () => void;
  /** Sends the form. `amount` and `paymentType` only have a meaning with `withAmount`. */
  onSubmit: (recipients: CcEmails, amount: number, paymentType: string) => Promise<unknown>;
  onDone: () => void;
};

const PAYMENT_TYPES = ['Cash', 'Check', 'Credit Card', 'Bank Transfer'];
const GROUPS = { client: 'Customer / CC', admin: 'Project Manager' };

/**
 * The form that emails an invoice or receipt to chosen recipients. For a new payment, it also asks for
 * the amount and payment type.
 */
export function PaymentCcModal(props: Props) {
  const { place, about, title, subtitle, seeds, submitLabel, failed, whyNot, withAmount } = props;
  const form = useFormDraft({
    place,
    about,
    title,
    start: { amount: '', type: PAYMENT_TYPES[0]!, recipients: recipientsOf(seeds) },
    alertTitle: failed,
    whyNot,
    onClose: props.onClose,
  });
  const recipients = useRecipients(seeds, 'client', form.field('recipients'));
  const { amount, type } = form.fields;
  const paid = typedAmount(amount);
  const aboutPayment = joined([about, toBePaid(props.due, paid)], ' · ');

  const submit = async () => {
    const { saved } = await form.save(() => props.onSubmit(recipients.chosen, paid ?? 0, type));
    if (saved) props.onDone();
  };
  return (
    <FormSheet
      {...form.frame}
      withCancel
      saveLabel={submitLabel}
      disabled={withAmount && paid === null}
      onSave={submit}
    >
      <Text style={[text.muted, { marginBottom: spacing.lg }]}>{subtitle}</Text>
      {withAmount && (
        <>
          <TextField
            label="Payment amount"
            kind="money"
            hint={amount.trim() && paid === null ? 'Enter a valid amount' : aboutPayment}
            {...form.text('amount')}
          />
          <ChoiceField label="Payment type" options={PAYMENT_TYPES} {...form.field('type')} />
        </>
      )}
      <FormField label="Recipients">
        <RecipientsField recipients={recipients} groups={GROUPS} />
      </FormField>
    </FormSheet>
  );
}
