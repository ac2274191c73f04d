import { fullName } from '@/corvane/kit/format/names';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import type { Href } from '@/corvane/kit/navigation/router';
import type { Contact } from '@/corvane/records/contacts/contact';

import type { PhoneConversation } from './conversations';

/** The route params of a thread: what is known of the contact before anything is fetched. */
export type ThreadParams = {
  /** The contact's phone. */
  id: string;
  name: string;
  /** The company phone number used in the conversation. */
  from: string;
  email?: string;
  contactId?: string;
  company?: string;
  image?: string;
};

const onlyKnown = (params: ThreadParams) =>
  Object.fromEntries(Object.entries(params).filter(([, value]) => value)) as ThreadParams;

/** The route of a thread, or of a new message if the contact's phone number is withheld. */
const threadHref = (params: ThreadParams): Href =>
  params.id
    ? { pathname: '/communications/[id]', params: onlyKnown(params) }
    : { pathname: '/communications', params: onlyKnown(params) };

/** The route of a new message, in which the user enters the recipient's number. */
export const newMessageHref = (from: string): Href => ({
  pathname: '/communications',
  params: { from },
});

export const paramsOf = (conversation: PhoneConversation): ThreadParams =>
  onlyKnown({
    id: conversation.contactPhone,
    name: conversation.contactName,
    from: conversation.companyNumber,
    email: conversation.contactEmail,
    contactId: conversation.person?.id == null ? undefined : String(conversation.person.id),
    company: conversation.companyName,
    image: personAvatarUrl(conversation.person),
  });

export const conversationHref = (conversation: PhoneConversation): Href =>
  threadHref(paramsOf(conversation));

/** The route of a contact's thread, for a first message from the given company phone number. */
export const contactHref = (contact: Contact, from: string): Href => {
  const { id, name, lastname, phone, email } = contact;
  return threadHref({
    id: phone ?? '',
    name: fullName(name, lastname, phone ?? ''),
    from,
    email: email ?? undefined,
    contactId: String(id),
  });
};
