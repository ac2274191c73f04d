import { useReading } from '@/corvane/kit/data/use-fetched';

import { getMessageThread } from './api';
import { mergePreservingEmails } from './merge-thread';

export const THREAD_POLL_MS = 3000;

const NOT_LOADED = 'Could not load the messages.';

/**
 * Fetches a contact's thread with one company phone number, and polls it while the screen is
 * focused. Includes the contact's e-mails if `email` is given.
 */
export function useThread(
  phone: string | null,
  companyNumber?: string | null,
  email?: string | null,
  interval = THREAD_POLL_MS,
) {
  const contact = phone ?? '';
  const texts = useReading({
    key: ['thread', contact, companyNumber],
    read: () => getMessageThread(contact, companyNumber),
    whyNot: NOT_LOADED,
    shown: !!phone || !!email,
    staleTime: 0,
    refetchInterval: interval,
  });
  // E-mails are slower to fetch, so they have their own query and don't delay the texts.
  const mails = useReading({
    key: ['thread with mails', contact, companyNumber, email],
    read: () => getMessageThread(contact, companyNumber, { email }),
    whyNot: NOT_LOADED,
    shown: !!email && !texts.waiting,
  });

  return {
    messages: mergePreservingEmails(mails.data ?? [], texts.data ?? []),
    loading: texts.waiting,
    /** The thread has never loaded, and the last fetch failed. */
    failed: !texts.data && texts.error !== null,
    refetch: () => {
      texts.refetch(true);
      mails.refetch(true);
    },
  };
}
