import type { ReactNode } from 'react';

import { showAlert } from '@/core/device/dialogs';
import { useEmailConnection } from '@/corvane/conversations/mail/use-email-connection';
import { useAuth } from '@/corvane/kit/session/use-auth';
import { useToast } from '@/corvane/kit/ui/toast';

import { EmailSheet } from './email-sheet';
import type { EmailSending } from './use-email-sending';

type Props = {
  mail: EmailSending;
  /** The thread's draft, shared between texts and e-mail. */
  body: string;
  onChangeBody: (text: string) => void;
  /** Called with the body once the mail is sent. */
  onSent: (text: string) => void;
  onClose: () => void;
  channels: ReactNode;
};

/** The form for an e-mail to a thread's contact. A sent mail appears in the thread. */
export function EmailThread({ mail, body, onChangeBody, onSent, onClose, channels }: Props) {
  const { user } = useAuth();
  const connection = useEmailConnection();
  const { toast, showToast } = useToast();
  const from = connection.personalEmail || user?.email || user?.person?.email || '';

  const send = () => {
    const text = body.trim();
    if (!text || mail.sending) return;
    if (connection.mustConnect) {
      return showAlert(
        'Connect your email',
        'You need a personal email connected before sending emails.',
      );
    }
    const sender = { address: from, isPersonal: connection.hasPersonalEmail };
    void mail.send(text, sender, () => {
      onSent(text);
      showToast('Email sent');
    });
  };

  return (
    <EmailSheet
      connection={connection}
      from={from}
      fields={mail.fields}
      onChange={mail.change}
      body={body}
      onChangeBody={onChangeBody}
      sending={mail.sending}
      onSend={send}
      onClose={onClose}
      channels={channels}
      toast={toast}
    />
  );
}
