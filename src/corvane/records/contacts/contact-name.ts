import { fullName } from '@/corvane/kit/format/names';

import type { Contact } from './contact';

/** The first name. The server writes "-" for whoever has given none. */
export const givenName = ({ name }: Partial<Contact>): string | null =>
  name && name !== '-' ? name : null;

export const contactName = (contact: Partial<Contact>, fallback = ''): string =>
  fullName(givenName(contact), contact.lastname, fallback);
