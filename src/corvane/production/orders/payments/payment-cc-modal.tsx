import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';

import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { ChoiceField } from '@/corvane/kit/ui/forms/choice-field';
import { FormField } from '@/corvane/kit/ui/forms/form-field';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { text } from '@/corvane/kit/ui/styles';
import type { CcEmails } from '@/corvane/records/invoices/invoice';
import { useRecipients, type RecipientSeed } from '@/corvane/records/recipients/recipients';
import { RecipientsField } from '@/corvane/records/recipients/recipients-field';

type Props = {
  visible: boolean;
  title: string;
  subtitle?: string;
  /** Who is proposed. */
  seeds: RecipientSeed[];
  /** Whoever opened the sheet is sending. It stays until they close it. */
  busy: boolean;
  submitLabel?: string;
  /** Asks for a payment as well. */
  withAmount?: boolean;
  onClose: () => void;
  /** Amount and payment type come only with a payment. */
  onSubmit: (recipients: CcEmails, amount?: number, paymentType?: string) => void;
};

const PAYMENT_TYPES = ['Cash', 'Check', 'Credit Card', 'Bank Transfer'];
const GROUPS = { client: 'Customer / CC', admin: 'Project Manager' };

/** Asks who gets a mail about an order's money and, for a payment, what was paid. */
export function PaymentCcModal({ visible, ...props }: Props) {
  return visible && <PaymentCcModalBody key={keyOf(props.seeds)} {...props} />;
}

/**
 * What was typed, in dollars and whole cents. "12,50" is no amount: who leaves the comma out of it pays a
 * hundred times as much.
 */
function readAmount(typed: string): number | null {
  const isAmount = /^(\d+\.?\d{0,2}|\.\d{1,2})$/.test(typed.trim());
  return isAmount && Number(typed) > 0 ? Number(typed) : null;
}

const keyOf = (seeds: RecipientSeed[]) => seeds.map(({ email }) => email).join('|');

function PaymentCcModalBody(props: Omit<Props, 'visible'>) {
  const { title, subtitle, seeds, busy, submitLabel = 'Send', withAmount = false } = props;
  const { onClose, onSubmit } = props;
  const recipients = useRecipients(seeds, 'client');
  const [amount, setAmount] = useState('');
  const [amountError, setAmountError] = useState<string>();
  const [type, setType] = useState(PAYMENT_TYPES[0]!);
  const paid = readAmount(amount);
  const checkAmount = () => {
    if (amount.trim() && paid === null) setAmountError('Enter a valid amount');
  };

  const submit = () => {
    if (!withAmount) onSubmit(recipients.chosen);
    else if (paid !== null) onSubmit(recipients.chosen, paid, type);
  };
  return (
    <FormSheet
      title={title}
      withCancel
      saveLabel={submitLabel}
      saving={busy}
      disabled={withAmount && paid === null}
      onSave={submit}
      onClose={busy ? null : onClose}
    >
      {subtitle && <Text style={[text.muted, styles.subtitle]}>{subtitle}</Text>}
      {withAmount && (
        <>
          <TextField
            label="Payment amount"
            kind="money"
            value={amount}
            onChangeText={(typed) => {
              setAmount(typed);
              setAmountError(undefined);
            }}
            onBlur={checkAmount}
          />
          {amountError && (
            <Text role="alert" style={[text.small, styles.error]}>
              {amountError}
            </Text>
          )}
          <ChoiceField
            label="Payment type"
            options={PAYMENT_TYPES}
            value={type}
            onChange={setType}
          />
        </>
      )}
      <FormField label="Recipients">
        <RecipientsField recipients={recipients} groups={GROUPS} />
      </FormField>
    </FormSheet>
  );
}

const styles = StyleSheet.create({
  subtitle: { marginBottom: spacing.lg },
  error: { marginTop: -spacing.sm, marginBottom: spacing.md, color: colors.danger },
});
