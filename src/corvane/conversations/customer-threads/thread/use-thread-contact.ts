import { useState } from 'react';

import { useReading } from '@/corvane/kit/data/use-fetched';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import { isNumberOnly, normalizePhone } from '@/corvane/kit/format/phone-numbers';
import { findContacts } from '@/corvane/records/contacts/api';
import { contactName } from '@/corvane/records/contacts/contact-name';
import { contactRecord } from '@/corvane/records/contacts/contact-record';

import { mergeConversations } from '../conversations';
import { CONVERSATION_PAGE_SIZE, readConversations } from '../read-conversations';
import { paramsOf, type ThreadParams } from '../thread-link';
import { isValidPhone } from './recipient';

/** The delay before a failed lookup is retried, in ms. */
const RETRY_MS = 5000;
/**
 * How often the contact is refetched, in ms, so that an open thread uses the current number and
 * e-mail.
 */
const MINUTE = 60_000;

/**
 * Resolves a thread's contact. The route params (`told`) may hold only a number and can't be
 * trusted, so the number is looked up and the server's record takes precedence.
 */
export function useThreadContact(told: Partial<ThreadParams>, companyPhones: string[]) {
  const { id, from } = told;
  const phones = from ? [from] : companyPhones;
  const search = useReading({
    key: ['whose number', id, phones],
    read: () => findOwner(id!, phones),
    whyNot: '',
    shown: isValidPhone(id) && !(from && told.contactId) && phones.length > 0,
    refetchInterval: ({ state }) => !!state.error && RETRY_MS,
    // Don't look up a found contact again: after a correction of their number, the old number
    // wouldn't lead to them.
    staleTime: ({ state }) => (state.data?.contactId ? 'static' : MINUTE),
  });
  // Contacts can share a number. If the search finds another contact than the route's, use only the
  // company number from its result.
  const isOther = !!told.contactId && search.data?.contactId !== told.contactId;
  const found = isOther ? { from: from || search.data?.from } : search.data;
  const known = { ...told, ...found };
  const { contactId } = known;
  const onFile = useReading({
    key: ['contact of a thread', contactId],
    read: contactRecord(contactId ?? '').read,
    whyNot: '',
    shown: !!contactId,
    refetchInterval: MINUTE,
  });
  const record = onFile.data ?? null;

  // If the thread used the contact's stored number and that is corrected, switch to the new one.
  const isOnFile = isValidPhone(id) && normalizePhone(record?.phone) === normalizePhone(id);
  const [wasOnFile, setWasOnFile] = useState(isOnFile);
  if (isOnFile && !wasOnFile) setWasOnFile(true);
  const isCorrected = wasOnFile && !isOnFile && isValidPhone(record?.phone);

  const names = [record && contactName(record), found?.name, told.name];
  return {
    record,
    /** Whether the contact and the company number are still being looked up. */
    searching: search.waiting,
    contact: {
      ...known,
      id: isCorrected ? record!.phone! : id,
      // The list uses the number as the name of an unknown caller. Don't treat that as a name.
      name: names.find((name) => name && !isNumberOnly(name)) ?? '',
      ...(record && {
        // Some contacts have an e-mail address only on their user account.
        email: record.email || record.user?.email || '',
        image: personAvatarUrl(record),
        company: record.company_name ?? record.company?.name ?? '',
      }),
    },
  };
}

/** Looks up whose number `phone` is: in the conversations first, then in the contacts. */
async function findOwner(phone: string, companyPhones: string[]): Promise<Partial<ThreadParams>> {
  const number = normalizePhone(phone);
  const isIt = (other: string | null | undefined) => normalizePhone(other) === number;
  const { lists } = await readConversations(companyPhones, number, CONVERSATION_PAGE_SIZE);
  const written = mergeConversations(lists).find(({ contactPhone }) => isIt(contactPhone));
  const owner: Partial<ThreadParams> = written ? paramsOf(written) : {};
  if (owner.contactId) return owner;
  const contact = (await findContacts(number)).find((one) => isIt(one.phone));
  return contact ? { ...owner, contactId: String(contact.id) } : owner;
}
