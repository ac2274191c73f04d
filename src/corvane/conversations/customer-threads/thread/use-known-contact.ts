import { useEffect } from 'react';

import { readConversationPage } from '@/corvane/conversations/customer-threads/api';
import { mergeConversations } from '@/corvane/conversations/customer-threads/conversations';
import { useQuery } from '@/corvane/kit/data/use-query';
import { normalizePhone } from '@/corvane/kit/format/phone-numbers';

import { paramsOf, type ThreadParams } from '../thread-link';
import { isValidPhone } from './recipient';

/** On a bad line, how long until it is asked again. */
const RETRY_MS = 5000;

/**
 * A notice or a call names a customer's number and little else. The list of conversations knows whose
 * it is, and with that come their mails, their profile and all that is made for them.
 */
export function useKnownContact(given: Partial<ThreadParams>): Partial<ThreadParams> {
  const { id, from, contactId, email } = given;
  const isBare = isValidPhone(id) && !!from && !contactId && !email;
  const { data, error, refetch } = useQuery(
    isBare ? 'admin/twilio/conversations' : null,
    { company_number: from, search: normalizePhone(id), page: 1, per_page: 50 },
    (body) => {
      const contacts = readConversationPage(body).companyContacts;
      return mergeConversations([{ phone_number: from ?? '', contacts }]);
    },
  );
  useEffect(() => {
    if (!error) return;
    const timer = setTimeout(() => refetch(true), RETRY_MS);
    return () => clearTimeout(timer);
  }, [error, refetch]);

  const known = data?.find(
    ({ contactPhone }) => normalizePhone(contactPhone) === normalizePhone(id),
  );
  if (!known) return given;
  const told = Object.fromEntries(Object.entries(given).filter(([, value]) => value));
  return { ...paramsOf(known), ...told };
}
