import { useLocalSearchParams } from 'expo-router';

import { EmailInboxScreen } from '@/corvane/conversations/mail/email-inbox-screen';
import { Correo } from '@/workshop/mail/mail-screen';

/** The firm's Google mail, where one comes from connecting it; else one's own mailbox. */
export default function EmailInbox() {
  return useLocalSearchParams().provider === 'gmail' ? <EmailInboxScreen /> : <Correo />;
}
