import type { Href } from '@/corvane/kit/navigation/router';

import type { Contact } from './contact';
import { contactName } from './contact-name';

/** The route to the texts, calls and emails with a contact, who must have a phone number. */
export function contactThread(contact: Partial<Contact>): Href {
  const { id, phone, email } = contact;
  return {
    pathname: '/communications/[id]',
    params: {
      id: phone ?? '',
      name: contactName(contact),
      ...(id && { contactId: String(id) }),
      ...(email && { email }),
    },
  };
}
