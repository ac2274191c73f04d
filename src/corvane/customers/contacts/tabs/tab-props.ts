import type { Contact } from '@/corvane/records/contacts/contact';

export type ContactTabProps = { contact: Contact; contactId: string };
