import { fullName } from '@/corvane/kit/format/names';
import { openMail } from '@/corvane/kit/navigation/open-outside';
import { useRouter } from '@/corvane/kit/navigation/router';
import { usePhoneCall } from '@/corvane/live/phone/use-phone-call';
import type { Opportunity } from '@/corvane/records/deals/deal';

/** The person a deal is with, and the ways to reach them as far as they are known. */
export function useReach(deal: Opportunity) {
  const router = useRouter();
  const startCall = usePhoneCall();
  const person = typeof deal.person === 'object' ? deal.person : null;
  const phone = person?.phone || null;
  const email = person?.email ?? person?.user?.email ?? null;
  const name = fullName(person?.name, person?.lastname, '');
  return {
    person,
    phone,
    email,
    call: () => startCall(phone, name || undefined),
    mail: () => void openMail(email ?? ''),
    write: () =>
      router.push({
        pathname: '/communications/[id]',
        params: { id: phone ?? '', name: name || 'Client' },
      }),
  };
}
