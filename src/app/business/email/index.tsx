import { useRouteTexts } from '@/core/navigation/route-params';
import { EmailInboxScreen } from '@/corvane/conversations/mail/email-inbox-screen';
import { FirmCorreo } from '@/workshop/mail/mail-screen';

/** The firm's Google mail, where one comes from connecting it; else one's own mailbox. */
export default function EmailInbox() {
  return useRouteTexts().provider === 'gmail' ? <EmailInboxScreen /> : <FirmCorreo />;
}
