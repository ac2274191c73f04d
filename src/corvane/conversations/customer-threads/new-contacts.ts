import { api } from '@/core/api/client';
import { listOf } from '@/corvane/kit/data/list-of';
import { normalizePhone } from '@/corvane/kit/format/phone-numbers';
import type { Contact } from '@/corvane/records/contacts/contact';

import type { PhoneConversation } from './conversations';

/** Fewer digits are no telephone number. */
const LEAST_DIGITS = 7;

/** Contacts that a search finds. A search that fails finds none. */
export async function findContacts(search: string): Promise<Contact[]> {
  try {
    const params = { per_page: 20, page: 1, search };
    return listOf((await api.get('admin/contacts', { params })).data);
  } catch {
    return [];
  }
}

/** Those with a number with whom nobody has written yet. */
export function withoutConversation(
  contacts: Contact[],
  conversations: PhoneConversation[],
): Contact[] {
  const known = new Set(conversations.map(({ contactPhone }) => normalizePhone(contactPhone)));
  return contacts.filter(({ phone }) => {
    const key = normalizePhone(phone);
    return key.length >= LEAST_DIGITS && !known.has(key);
  });
}
