import { useRouteTexts } from '@/core/navigation/route-params';
import { EmailInboxScreen } from '@/corvane/conversations/mail/email-inbox-screen';
import { FirmCorreo } from '@/workshop/mail/mail-screen';

/**
 * Shows the Gmail inbox if the route's `provider` is "gmail", as in the link that returns from
 * Google's sign-in. Otherwise shows the mail client that the workshops also use.
 */
export default function EmailInbox() {
  return useRouteTexts().provider === 'gmail' ? <EmailInboxScreen /> : <FirmCorreo />;
}
