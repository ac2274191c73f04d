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
  /** The company number that the conversation goes through. */
  from: string;
  email?: string;
  contactId?: string;
  company?: string;
  image?: string;
};

const onlyKnown = (params: ThreadParams) =>
  Object.fromEntries(Object.entries(params).filter(([, value]) => value)) as ThreadParams;

/** Without a number (a withheld caller id), opens a new message, which asks for one. */
const threadHref = (params: ThreadParams): Href =>
  params.id
    ? { pathname: '/communications/[id]', params: onlyKnown(params) }
    : { pathname: '/communications', params: onlyKnown(params) };

/** A thread without a contact, which asks whom to write to. */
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

/** To write to somebody for the first time, from the given company number. */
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
