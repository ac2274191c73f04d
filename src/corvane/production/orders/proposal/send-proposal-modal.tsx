import { Text } from 'react-native';

import { spacing } from '@/corvane/kit/theme/tokens';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { text } from '@/corvane/kit/ui/styles';
import { useRecipients } from '@/corvane/records/recipients/recipients';
import { RecipientsField } from '@/corvane/records/recipients/recipients-field';

type Props = {
  visible: boolean;
  /** The customer's email address, which is selected by default. */
  customerEmail: string | null;
  clientName: string | null;
  /** True while the proposal is being sent. The caller closes the sheet afterwards. */
  busy: boolean;
  /** The error message, if sending failed. */
  error?: string;
  onClose: () => void;
  onSubmit: (emails: string[]) => void;
};

/** The form that asks for the recipients of an order's proposal. */
export function SendProposalModal({ visible, ...props }: Props) {
  return visible && <SendForm {...props} />;
}

const GROUPS = { client: 'Customer', admin: 'CC' };

function SendForm(props: Omit<Props, 'visible'>) {
  const { customerEmail, clientName, busy, error, onClose, onSubmit } = props;
  const recipients = useRecipients([{ email: customerEmail ?? '', group: 'client' }], 'admin');
  const emails = recipients.rows.filter(({ ticked }) => ticked).map(({ email }) => email);
  return (
    <FormSheet
      title="Send proposal"
      withCancel
      saveLabel="Send proposal"
      saving={busy}
      disabled={emails.length === 0}
      error={error}
      onSave={() => onSubmit(emails)}
      onClose={onClose}
    >
      <Text style={[text.muted, { marginBottom: spacing.lg }]}>
        {clientName ? `Send proposal to ${clientName}.` : 'Send proposal.'} The PDF is emailed to
        every recipient left checked.
      </Text>
      <RecipientsField recipients={recipients} groups={GROUPS} />
    </FormSheet>
  );
}
