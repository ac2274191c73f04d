import { newest } from '@/core/api/change-record';
import { contactRecord } from '@/corvane/records/contacts/contact-record';

import { contactEmail, type DocumentContact } from './contact-texts';

/**
 * The refetched email address for a contact's estimate or invoice. A contact can have an address of
 * their own and one of their user account: the kind that the form shows goes first.
 */
export async function newestEmail(contact: DocumentContact): Promise<string | null> {
  const shown = contactEmail(contact);
  const now = await newest<DocumentContact>(contactRecord(contact.id!).read, contact);
  if (!shown) return contactEmail(now);
  const [own, account] = [now.email, now.user?.email];
  return (contact.email == null ? account || own : own || account) || shown;
}
