import { api } from '@/core/api/client';
import { listOf } from '@/corvane/kit/data/list-of';
import { useLookup } from '@/corvane/kit/data/use-lookup';
import { normalizePhone } from '@/corvane/kit/format/phone-numbers';
import type { Contact } from '@/corvane/records/contacts/contact';

import type { PhoneConversation } from './conversations';

/** The fewest digits that a valid phone number has. */
const LEAST_DIGITS = 7;

/** The contacts found by a search that have a number but no conversation yet. */
export function useNewContacts(search: string, conversations: PhoneConversation[]): Contact[] {
  const { found } = useLookup(search, findAmongAll, { delay: 0 });
  if (!found?.length) return [];
  const known = new Set(conversations.map(({ contactPhone }) => normalizePhone(contactPhone)));
  return found.filter(({ phone }) => {
    const key = normalizePhone(phone);
    return key.length >= LEAST_DIGITS && !known.has(key);
  });
}

/** Searches all contacts. Resolves to an empty list if the request fails. */
async function findAmongAll(search: string): Promise<Contact[]> {
  try {
    const params = { per_page: 20, page: 1, search };
    return listOf((await api.get('admin/contacts', { params })).data);
  } catch {
    return [];
  }
}
