import { fullName } from '@/corvane/kit/format/names';
import type { Href } from '@/corvane/kit/navigation/router';

import type { Contact } from './contact';

/** The thread of texts, calls and mails with a contact who has a phone. */
export function contactThread(contact: Contact): Href {
  const { id, name, lastname, phone, email } = contact;
  return {
    pathname: '/communications/[id]',
    params: {
      id: phone ?? '',
      name: fullName(name, lastname, ''),
      contactId: String(id),
      ...(email && { email }),
    },
  };
}
