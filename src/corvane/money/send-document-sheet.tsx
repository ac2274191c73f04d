import { Text } from 'react-native';

import { spacing } from '@/corvane/kit/theme/tokens';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { text } from '@/corvane/kit/ui/styles';
import { useRecipients } from '@/corvane/records/recipients/recipients';
import { RecipientsField } from '@/corvane/records/recipients/recipients-field';

/** The chosen recipients: the customer's address, and the CC addresses. */
export type SendRecipients = { client_emails: string[]; admin_emails: string[] };

type Props = {
  visible: boolean;
  /** The customer's email address, which is selected by default. */
  clientEmail: string | null;
  /** True while the document is being sent. The caller closes the sheet afterwards. */
  busy: boolean;
  onClose: () => void;
  onSubmit: (recipients: SendRecipients) => void;
  title?: string;
  submitLabel?: string;
  subtitle?: string;
};

/** The form that asks for the recipients of an emailed document. */
export function SendEstimateModal({ visible, ...props }: Props) {
  return visible && <SendForm {...props} />;
}

const GROUPS = { client: 'Customer', admin: 'CC' };

function SendForm(props: Omit<Props, 'visible'>) {
  const {
    clientEmail,
    busy,
    onClose,
    onSubmit,
    title = 'Send estimate',
    submitLabel = 'Send estimate',
    subtitle = 'The PDF will be emailed to every recipient you leave checked.',
  } = props;
  const recipients = useRecipients([{ email: clientEmail ?? '', group: 'client' }], 'admin');
  const { client, admins } = recipients.chosen;
  return (
    <FormSheet
      title={title}
      withCancel
      closesOnTapOutside
      saveLabel={submitLabel}
      saving={busy}
      disabled={!client.length && !admins.length}
      onSave={() => onSubmit({ client_emails: client, admin_emails: admins })}
      onClose={onClose}
    >
      <Text style={[text.muted, { marginBottom: spacing.lg }]}>{subtitle}</Text>
      <RecipientsField recipients={recipients} groups={GROUPS} />
    </FormSheet>
  );
}
