import type { PhoneConversation } from '@/corvane/conversations/customer-threads/conversations';
import {
  contactHref,
  conversationHref,
} from '@/corvane/conversations/customer-threads/thread-link';
import type { Conversation } from '@/corvane/conversations/team-chats/conversation-list';
import { fullName } from '@/corvane/kit/format/names';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import type { Contact } from '@/corvane/records/contacts/contact';

const customer = { kind: 'direct', category: 'client' } as const;

/** The chat list's row for a phone conversation, with the last text or call. */
export function phoneRow(conversation: PhoneConversation): Conversation {
  const { contactPhone, contactName, person, body, created_at, unread_count } = conversation;
  return {
    ...customer,
    key: `comm_${contactPhone}`,
    id: contactPhone,
    name: contactName || contactPhone || 'Unknown caller',
    image: personAvatarUrl(person) ?? null,
    // A message without text consists of attachments only.
    lastMessage: { message: body?.trim() ? body : 'Attachment', created_at },
    unreadCount: unread_count ?? 0,
    activityAt: created_at ?? null,
    href: conversationHref(conversation),
  };
}

/** A row for a contact without a conversation. A tap starts one from the given company number. */
export function newContactRow(contact: Contact, from: string): Conversation {
  const phone = contact.phone ?? '';
  return {
    ...customer,
    key: `newct_${contact.id}`,
    id: phone,
    name: fullName(contact.name, contact.lastname, phone),
    image: null,
    lastMessage: { message: 'Tap to start a conversation' },
    unreadCount: 0,
    activityAt: null,
    href: contactHref(contact, from),
  };
}

/** Whether the row is a contact without a conversation, which can't be archived. */
export const isNewContact = ({ key }: Conversation): boolean => key.startsWith('newct_');
