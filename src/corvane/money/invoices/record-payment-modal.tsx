/*
 * Records a payment that was received on an invoice. The form starts with the open balance as its
 * amount and keeps its input in a form draft. On saving, it builds the entry, reads the invoice
 * again if the receipt is to be mailed, and passes everything to recordPayment. The caller hears
 * through onRecorded about success alone.
 */
import { newest } from '@/core/api/change-record';
import { cents } from '@/core/format/cents';
import { typedAmount } from '@/core/format/typed-amount';
import { inThisSpace } from '@/core/spaces/active-workstation';
import { decimalText } from '@/corvane/kit/format/decimal-text';
import { ChoiceField } from '@/corvane/kit/ui/forms/choice-field';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { SwitchRow } from '@/corvane/kit/ui/forms/switch-row';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import type { Invoice } from '@/corvane/records/invoices/invoice';
import { invoiceNow } from '@/corvane/records/invoices/read-invoice';
import { recordPayment } from '@/corvane/records/invoices/record-payment';
import { toBePaid } from '@/corvane/records/invoices/to-be-paid';

import { invoiceLabel, openBalance } from './invoice-figures';

type Props = {
  visible: boolean;
  invoice: Invoice;
  onClose: () => void;
  onRecorded: () => void;
};

/**
 * The first one is preselected.
 */
const METHODS = ['Cash', 'Check', 'Bank Transfer', 'Other'];

/** The form that records a payment received on an invoice. */
export function RecordPaymentModal({ visible, ...props }: Props) {
  // The form is mounted just while visible, so each opening computes its starting values from the
  // invoice as it is then.
  return visible && <PaymentForm {...props} />;
}

function PaymentForm({ invoice, onClose, onRecorded }: Omit<Props, 'visible'>) {
  const { id, receipts } = invoice;
  const balance = openBalance(invoice);
  // Going through cents keeps stray binary fractions out of the field: a balance of 12.5 is 1250
  // cents and appears as "12.5". A balance that is unknown, zero or negative leaves the field
  // empty.
  const form = useFormDraft({
    place: `payment of invoice ${id}`,
    title: 'Record payment',
    about: `Invoice ${invoiceLabel(invoice)}`,
    start: {
      amount: balance && balance > 0 ? String(cents(balance) / 100) : '',
      method: METHODS[0]!,
      reference: '',
      note: '',
      mailed: true,
    },
    alertTitle: 'Could not record payment',
    whyNot: 'Could not record the payment',
    onClose,
  });
  // Null if the typed text is no amount. The save button is disabled then, which is why the entry
  // can rely on a number.
  const amount = typedAmount(form.fields.amount);

  const record = async () => {
    const { saved } = await form.save(async ({ method, reference, note, mailed }) => {
      // A receipt is generated in either case; the switch decides whether it is mailed.
      const entry = {
        amount: amount!,
        payment_method: method,
        payment_ref_num: reference.trim(),
        private_note: note.trim(),
        generate_receipt: true,
        send_email: mailed,
      };
      // Bound before the await below, so that the payment belongs to the space in which the user
      // pressed the button, not to one chosen while the invoice is being read.
      const pay = inThisSpace(recordPayment);
      // Refetch the invoice: a colleague may have corrected the customer's email address.
      const address = mailed && (await newest(invoiceNow(id).read, invoice)).client?.user?.email;
      // The list stays empty if nothing is to be mailed or the customer has no address.
      const cc_emails = { client: address ? [address] : [], admins: [] };
      await pay(id, entry, cc_emails, receipts ?? []);
    });
    // After a failure the form stays, with its input, for another attempt.
    if (saved) onRecorded();
  };

  return (
    <FormSheet
      {...form.frame}
      withCancel
      saveLabel="Record payment"
      disabled={amount === null}
      onSave={record}
    >
      <TextField
        label="Amount"
        sign="$"
        kind="money"
        value={form.fields.amount}
        onChangeText={(typed) => form.set('amount', decimalText(typed))}
        hint={toBePaid(balance, amount)}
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
