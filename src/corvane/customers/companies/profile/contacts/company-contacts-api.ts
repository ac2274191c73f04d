/*
 * Changes which contacts belong to a company: by linking, unlinking, or importing employees found
 * online. Linking and importing pass carryOut the company's contact list path, the request, and a
 * test that recognises the wanted contact in such a list. A discovery makes one search, then runs
 * its imports side by side and reports the counts.
 */
import { fieldsOf, recordsOf } from '@/core/api/answers';
import { carryOut, deleteRecord } from '@/core/api/carry-out';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { inThisSpace } from '@/core/spaces/active-workstation';
import { listOf } from '@/corvane/kit/data/list-of';
import { contactsPath } from '@/corvane/records/contacts/api';
import type { Contact } from '@/corvane/records/contacts/contact';
import { contactName } from '@/corvane/records/contacts/contact-name';

/** An employee of a company who was found online. */
type DiscoveredContact = Partial<Record<(typeof IMPORTED)[number], string | null>> & {
  already_imported?: boolean | number | null;
};

/**
 * This list gives both the type's text fields and the fields that importOne sends, so a field
 * added here is typed and posted at once.
 */
const IMPORTED = ['name', 'email', 'phone', 'title', 'linkedin', 'apollo_person_id'] as const;

export type Discovery = {
  /** Whether the server's online search is set up. */
  configured: boolean;
  found: number;
  /** How many of the found people aren't contacts yet. */
  wanted: number;
  added: number;
};

/** Searches online for a company's employees, and imports those who aren't contacts yet. */
export async function discoverContacts(companyId: number): Promise<Discovery> {
  // Wrapped before the first await, so it is bound to the state at the start and not to that after
  // a search of up to 60 seconds.
  const take = inThisSpace(importOne);
  const { data: body } = await api.get(path`admin/companies/${companyId}/discover-contacts`, {
    timeout: 60_000,
  });
  const answer = fieldsOf(body);
  const people = recordsOf<DiscoveredContact>(answer.data);
  // People without a name are skipped, and any truthy already_imported, such as 1, counts as
  // imported.
  const wanted = people.filter(({ name, already_imported }) => name && !already_imported);
  // One failed import doesn't stop the others. With 5 people found, 2 of them imported before and
  // 1 failing now, the result is found 5, wanted 3, added 2.
  const imports = await Promise.allSettled(wanted.map((person) => take(companyId, person)));
  return {
    configured: answer.configured !== false,
    found: people.length,
    wanted: wanted.length,
    added: imports.filter(({ status }) => status === 'fulfilled').length,
  };
}

/**
 * Only fields with a value are sent. The test matches by email if the person has one, and by name
 * otherwise.
 */
function importOne(companyId: number, person: DiscoveredContact) {
  const known = IMPORTED.filter((field) => person[field]);
  const fields = Object.fromEntries(known.map((field) => [field, person[field]]));
  const { name, email } = person;
  return carryOut(
    contactsPath(companyId),
    () => api.post(path`admin/companies/${companyId}/import-contact`, fields),
    (now) =>
      listOf<Contact>(now).some((contact) =>
        email ? contact.email === email : contactName(contact) === name,
      ),
  );
}

/**
 * Ids may be numbers or strings, so the test compares both as text.
 */
export const linkContact = (companyId: number, person_id: Contact['id'] | string) =>
  carryOut(
    contactsPath(companyId),
    () => api.post(path`admin/companies/${companyId}/link-contact`, { person_id }),
    (now) => listOf<Contact>(now).some(({ id }) => String(id) === String(person_id)),
  );

export const unlinkContact = (companyId: number, contactId: Contact['id'] | string) =>
  deleteRecord(path`admin/companies/${companyId}/contacts/${contactId}`);
