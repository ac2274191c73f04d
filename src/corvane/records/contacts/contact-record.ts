import { isRecord } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';

import type { Contact } from './contact';

/** Where one contact is read and written. */
export const contactPath = (id: number | string): string => path`admin/client/${id}`;

/** The contact in an answer, bare or under `data`; null where there is none. */
export function selectContact(body: unknown): Contact | null {
  const record = isRecord(body) && 'data' in body ? body.data : body;
  return isRecord(record) ? (record as Contact) : null;
}

export type ContactChanges = Partial<
  Pick<Contact, 'name' | 'lastname' | 'email' | 'phone' | 'project_manager_person_id'>
>;

/** The server takes a contact as a whole: what isn't sent is lost. */
export function contactUpdateBody(contact: Contact, changes: ContactChanges) {
  const { name, lastname, email, phone, project_manager_person_id } = { ...contact, ...changes };
  return {
    name: name ?? undefined,
    lastname: lastname ?? null,
    email: email ?? null,
    phone: phone ?? null,
    category: contact.category ?? 'Lead',
    source: contact.source ?? null,
    status: contact.status ?? 1,
    project_manager_person_id: project_manager_person_id ?? null,
    // Null stays null: the client would put the active space in the place of nothing.
    workstation_id: contact.workstation_id ?? null,
    corvane_link: contact.corvane_link ?? null,
  };
}

export async function updateContact(
  id: number | string,
  contact: Contact,
  changes: ContactChanges,
): Promise<void> {
  await api.put(contactPath(id), contactUpdateBody(contact, changes));
}
