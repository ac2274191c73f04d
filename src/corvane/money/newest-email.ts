import { newest } from '@/core/api/change-record';
import { contactRecord } from '@/corvane/records/contacts/contact-record';

import { contactEmail, type DocumentContact } from './contact-texts';

/**
 * The current address for a document's mail. A contact has an address of its own and one of its
 * account: the one that the form shows goes first.
 */
export async function newestEmail(contact: DocumentContact): Promise<string | null> {
  const shown = contactEmail(contact);
  const now = await newest<DocumentContact>(contactRecord(contact.id!).read, contact);
  if (!shown) return contactEmail(now);
  const [own, account] = [now.email, now.user?.email];
  return (contact.email == null ? account || own : own || account) || shown;
}
