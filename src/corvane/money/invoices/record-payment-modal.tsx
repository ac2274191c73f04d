import { isUnanswered, serverMessage } from '@/core/api/errors';
import { cents, sumOf } from '@/corvane/kit/format/cents';
import { decimalText } from '@/corvane/kit/format/decimal-text';
import { formatMoney } from '@/corvane/kit/format/money';
import { ChoiceField } from '@/corvane/kit/ui/forms/choice-field';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { SwitchRow } from '@/corvane/kit/ui/forms/switch-row';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import type { PaymentEntry } from '@/corvane/records/invoices/record-payment';

type Props = {
  visible: boolean;
  invoiceId: number;
  /** What remains to be paid, where that is known. */
  balance: number | null;
  onClose: () => void;
  /** Throws when the payment may not have been recorded. */
  onSubmit: (entry: PaymentEntry) => Promise<void>;
};

const METHODS = ['Cash', 'Check', 'Bank Transfer', 'Other'];

/** Takes down a payment that was received. */
export function RecordPaymentModal({ visible, ...props }: Props) {
  return visible && <PaymentForm {...props} />;
}

function PaymentForm(props: Omit<Props, 'visible'>) {
  const { invoiceId, balance, onClose, onSubmit } = props;
  const form = useFormDraft({
    place: `payment of invoice ${invoiceId}`,
    title: 'Record payment',
    start: {
      amount: balance && balance > 0 ? String(balance) : '',
      method: METHODS[0]!,
      reference: '',
      note: '',
      mailed: true,
    },
    whyNot,
    onClose,
  });
  const { amount, method, reference, note, mailed } = form.fields;

  const record = () =>
    form.save(() =>
      onSubmit({
        amount: sumOf([amount]),
        payment_method: method,
        payment_ref_num: reference.trim(),
        private_note: note.trim(),
        generate_receipt: true,
        send_email: mailed,
      }),
    );

  return (
    <FormSheet
      {...form.frame}
      withCancel
      saveLabel="Record payment"
      disabled={cents(amount) <= 0}
      onSave={record}
    >
      <TextField
        label="Amount"
        sign="$"
        kind="money"
        value={amount}
        onChangeText={(typed) => form.set('amount', decimalText(typed))}
        hint={balance === null ? undefined : `${formatMoney(balance)} to be paid`}
      />
      <ChoiceField label="Method" options={METHODS} {...form.field('method')} />
      <TextField
        label="Reference #"
        placeholder="Check / transaction # (optional)"
        autoCapitalize="characters"
        {...form.text('reference')}
      />
      <TextField
        label="Note"
        placeholder="Private note (optional)"
        multiline
        {...form.text('note')}
      />
      <SwitchRow label="Email receipt to client" {...form.field('mailed')} />
    </FormSheet>
  );
}

function whyNot(failure: unknown): string {
  if (!isUnanswered(failure)) return serverMessage(failure) ?? 'Could not record the payment';
  return 'Could not record payment\nThe server gave no answer. Should the payment be there all the same, you are asked before another one is recorded.';
}
