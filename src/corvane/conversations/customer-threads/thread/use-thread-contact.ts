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

/** On a bad line, how long until it is asked again. */
const RETRY_MS = 5000;
/** Whoever writes in a thread for long still writes to the newest number and address. */
const MINUTE = 60_000;

/**
 * Who a thread is with. A notification or an opportunity names a customer's number and little else, and an address may
 * say anything: the firm knows whose number it is, and what is on file goes before what was `told`.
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
    // Whoever was found stays, also when their number is corrected.
    staleTime: ({ state }) => (state.data?.contactId ? 'static' : MINUTE),
  });
  // Contacts can share a number. If the search finds another contact than the route's, only its company number is used.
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

  // Who is written to by the number on file is written to by the new one when it is corrected.
  const isOnFile = isValidPhone(id) && normalizePhone(record?.phone) === normalizePhone(id);
  const [wasOnFile, setWasOnFile] = useState(isOnFile);
  if (isOnFile && !wasOnFile) setWasOnFile(true);
  const isCorrected = wasOnFile && !isOnFile && isValidPhone(record?.phone);

  const names = [record && contactName(record), found?.name, told.name];
  return {
    record,
    /** Nobody knows yet which of the firm's numbers they write to. */
    searching: search.waiting,
    contact: {
      ...known,
      id: isCorrected ? record!.phone! : id,
      // The list names callers without a name by their number, which is no way to address anybody.
      name: names.find((name) => name && !isNumberOnly(name)) ?? '',
      ...(record && {
        email: record.email ?? '',
        image: personAvatarUrl(record),
        company: record.company_name ?? record.company?.name ?? '',
      }),
    },
  };
}

/** What the firm knows of a number: from what was written with it, or else from its contacts. */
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
