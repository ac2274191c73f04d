import type { Contact } from '@/corvane/records/contacts/contact';
import type { Opportunity } from '@/corvane/records/opportunities/opportunity';

/** The opportunity's contact, or null if its record doesn't include one. */
export const opportunityPerson = ({ person, person_id }: Opportunity): Partial<Contact> | null =>
  person && typeof person === 'object' ? { ...person, id: person_id ?? person.id } : null;
