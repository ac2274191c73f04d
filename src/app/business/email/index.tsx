import { useRouteTexts } from '@/core/navigation/route-params';
import { EmailInboxScreen } from '@/corvane/conversations/mail/email-inbox-screen';
import { FirmCorreo } from '@/workshop/mail/mail-screen';

/**
 * Shows the firm's Gmail inbox if the route says so, as it does after connecting it, else the
 * user's own mailbox.
 */
export default function EmailInbox() {
  return useRouteTexts().provider === 'gmail' ? <EmailInboxScreen /> : <FirmCorreo />;
}
