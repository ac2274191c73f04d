import type { Contact } from '@/corvane/records/contacts/contact';

/** What each part of a contact's profile is given. */
export type ContactTabProps = { contact: Contact; contactId: string };
