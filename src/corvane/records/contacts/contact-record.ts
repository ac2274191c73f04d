import { recordOrNull } from '@/core/api/answers';
import type { Stored } from '@/core/api/change-record';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';

import type { Contact } from './contact';

export const contactPath = (id: number | string): string => path`admin/client/${id}`;

/** The contact in a response, or null. */
export const selectContact = (body: unknown) => recordOrNull<Contact>(body);

export const contactRecord = (id: number | string): Stored<Contact> => ({
  name: contactPath(id),
  read: async () => selectContact((await api.get(contactPath(id))).data),
  write: (contact) => api.put(contactPath(id), contactBody(contact)),
});

/** The request body that updates a contact. It must have every field: the server drops missing ones. */
export function contactBody(contact: Contact) {
  const { category, source, status, project_manager_person_id, workstation_id } = contact;
  return {
    name: contact.name?.trim(),
    lastname: contact.lastname?.trim() || null,
    email: contact.email?.trim() || null,
    phone: contact.phone?.trim() || null,
    category: category ?? 'Lead',
    source: source ?? null,
    status: status ?? 1,
    project_manager_person_id: project_manager_person_id ?? null,
    // If the contact has no workstation, send null: for undefined, the API client fills in the active one.
    workstation_id: workstation_id ?? null,
    corvane_link: contact.corvane_link ?? null,
  };
}
