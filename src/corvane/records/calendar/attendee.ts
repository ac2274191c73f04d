import { isEmail } from '@/core/format/email';
import type { ChatUser } from '@/corvane/kit/messaging/records';
import type { Contact } from '@/corvane/records/contacts/contact';
import { contactName } from '@/corvane/records/contacts/contact-name';

/** A guest of a calendar event. */
export type Attendee = {
  /** Two guests with the same key are the same one. */
  key: string;
  kind: 'team' | 'client' | 'external';
  /** The guest's person id. External guests have none, since they are invited only by email. */
  personId?: number;
  name: string;
  email?: string | null;
  imageUrl?: string | null;
};

/** The staff whose name or e-mail contains the search text, in the server's order. */
export function teamAttendees(users: ChatUser[], search: string): Attendee[] {
  const needle = search.trim().toLowerCase();
  return users
    .filter(
      ({ person_id, name, email }) =>
        person_id && `${name ?? ''} ${email ?? ''}`.toLowerCase().includes(needle),
    )
    .map(({ person_id, name, email, image_path }) => ({
      key: `team:${person_id}`,
      kind: 'team',
      personId: Number(person_id),
      name: name || email || `User #${person_id}`,
      email: email || null,
      imageUrl: image_path || null,
    }));
}

export function clientAttendee(contact: Contact): Attendee {
  const { email } = contact;
  const id = Number(contact.id);
  return {
    key: `client:${id}`,
    kind: 'client',
    personId: id,
    name: contactName(contact, email || `Contact #${id}`),
    email: email || null,
    imageUrl: contact.photo_url || contact.image || null,
  };
}

/** Creates an external guest from a typed email address. Null if the text isn't an email address. */
export function externalAttendee(typed: string): Attendee | null {
  const email = typed.trim();
  if (!isEmail(email)) return null;
  return { key: `external:${email.toLowerCase()}`, kind: 'external', name: email, email };
}

export const withoutAttendee = (attendees: Attendee[], key: string): Attendee[] =>
  attendees.filter((attendee) => attendee.key !== key);
