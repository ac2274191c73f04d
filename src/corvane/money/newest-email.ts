import { newest } from '@/core/api/change-record';
import { contactRecord } from '@/corvane/records/contacts/contact-record';

import { contactEmail, type DocumentContact } from './contact-texts';

/** The address that somebody has by now: what a form knows of them may be old. */
export const newestEmail = async (contact: DocumentContact): Promise<string | null> =>
  contactEmail(await newest<DocumentContact>(contactRecord(contact.id!).read, contact));
