import type { Contact } from '@/corvane/records/contacts/contact';
import type { Opportunity } from '@/corvane/records/opportunities/opportunity';

/** Whom an opportunity is with, as far as it tells. */
export const opportunityPerson = ({ person, person_id }: Opportunity): Partial<Contact> | null =>
  person && typeof person === 'object' ? { ...person, id: person_id ?? person.id } : null;
