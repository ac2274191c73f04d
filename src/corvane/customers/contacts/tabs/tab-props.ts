import type { Contact } from '@/corvane/records/contacts/contact';
import type { ContactChanges } from '@/corvane/records/contacts/contact-record';

/** What each part of a contact's profile is given. */
export type ContactTabProps = {
  contact: Contact;
  contactId: string;
  /** Stores some of the contact's own fields. Throws when the server refuses. */
  change: (fields: ContactChanges) => Promise<void>;
  /** Reads the contact again, after something about them was changed elsewhere. */
  refetch: () => void;
};
