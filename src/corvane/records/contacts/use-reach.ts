import { newest } from '@/core/api/change-record';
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

/** A contact, or what finds out whom to reach. */
type Whom = Known | (() => Promise<Known>);

async function findOut(whom: Whom): Promise<Known> {
  if (whom instanceof Function) return whom();
  return whom.id ? newest<Known>(contactRecord(whom.id).read, whom) : whom;
}

/** The ways to people, by the number and the address that they have at that moment. */
export function useReach() {
  const router = useRouter();
  const startCall = usePhoneCall();
  const { run } = useOneAtATime();
  const by = (way: (now: Known) => void) => (whom: Whom) =>
    void run(async () => way(await findOut(whom)));
  return {
    call: by((now) => startCall(now.phone, contactName(now) || undefined)),
    mail: by((now) => {
      const email = now.email ?? now.user?.email;
      if (email) void openMail(email);
      else showAlert('No email address', 'There is no address to write to.');
    }),
    write: by((now) => {
      if (now.phone) router.push(contactThread(now));
      else showAlert('No phone number', 'There is no number to write to.');
    }),
  };
}
