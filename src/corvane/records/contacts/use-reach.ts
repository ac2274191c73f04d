import { newest } from '@/core/api/change-record';
import { tellNews } from '@/core/api/news';
import { isSame } from '@/core/api/same-record';
import { showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { openMail } from '@/corvane/kit/navigation/open-outside';
import { useRouter } from '@/corvane/kit/navigation/router';
import { usePhoneCall } from '@/corvane/live/phone/use-phone-call';

import type { Contact } from './contact';
import { contactName } from './contact-name';
import { contactRecord } from './contact-record';
import { contactThread } from './contact-thread';

type Known = Partial<Contact>;

/** A contact, or a function that fetches one. */
type Whom = Known | (() => Promise<Known>);

const emailOf = ({ email, user }: Known) => email ?? user?.email;

async function findOut(whom: Whom): Promise<Known> {
  if (whom instanceof Function) return whom();
  if (!whom.id) return whom;
  const now = await newest<Known>(contactRecord(whom.id).read, whom);
  // If the phone number or email address has changed, other cached data may be stale as well: refetch it.
  if (!isSame([now.phone, emailOf(now)], [whom.phone, emailOf(whom)])) tellNews();
  return now;
}

/** Calls, e-mails or texts a contact, refetching their number and address first. */
export function useReach() {
  const router = useRouter();
  const startCall = usePhoneCall();
  const { run } = useOneAtATime();
  const by = (way: (now: Known) => void) => (whom: Whom) =>
    void run(async () => way(await findOut(whom)));
  return {
    call: by((now) => startCall(now.phone, contactName(now) || undefined)),
    mail: by((now) => {
      const email = emailOf(now);
      if (email) void openMail(email);
      else showAlert('No email address', 'There is no address to write to.');
    }),
    write: by((now) => {
      if (now.phone) router.push(contactThread(now));
      else showAlert('No phone number', 'There is no number to write to.');
    }),
  };
}
