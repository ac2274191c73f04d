import { newest } from '@/core/api/change-record';
import { contactRecord } from '@/corvane/records/contacts/contact-record';

import { contactEmail, type DocumentContact } from './contact-texts';

/**
 * The address for a document's mail: the one that the form shows, unless the contact's record has
 * replaced it since. A record holds addresses in two fields, and forms may show either.
 */
export async function newestEmail(contact: DocumentContact): Promise<string | null> {
  const shown = contactEmail(contact);
  const now = await newest<DocumentContact>(contactRecord(contact.id!).read, contact);
  if (!shown) return contactEmail(now);
  const stored = [now.email, now.user?.email].filter(Boolean);
  return stored.includes(shown) ? shown : (stored[0] ?? shown);
}
