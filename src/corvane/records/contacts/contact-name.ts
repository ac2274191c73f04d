import { fullName } from '@/corvane/kit/format/names';

import type { Contact } from './contact';

/** A contact's first name, or null. The server returns "-" for a missing first name. */
export const givenName = ({ name }: Partial<Contact>): string | null =>
  name && name !== '-' ? name : null;

export const contactName = (contact: Partial<Contact>, fallback = ''): string =>
  fullName(givenName(contact), contact.lastname, fallback);
