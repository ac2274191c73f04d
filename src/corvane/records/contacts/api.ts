import { recordWithId } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { errorMessage, httpStatus } from '@/core/api/errors';
import { path } from '@/core/api/path';
import { createOnce } from '@/corvane/kit/data/create-once';
import { listOf } from '@/corvane/kit/data/list-of';
import { fullName } from '@/corvane/kit/format/names';

import type { Contact } from './contact';

type NewContact = {
  name: string;
  lastname: string | null;
  email: string | null;
  phone: string | null;
  category?: string;
  source: string;
  workstation_id?: number;
  /** The id of the company to link the new contact to. Omit it for a contact without a company. */
  company_id?: number;
};

export function createContact(contact: NewContact): Promise<Contact> {
  const { company_id, ...said } = contact;
  return createOnce({
    kind: 'contact',
    sent: company_id === undefined ? said : { ...said, company: { id: company_id } },
    make: async () =>
      recordWithId<Contact>((await api.post('admin/client', contact)).data, 'contact'),
    list: async () => {
      const search = contact.email ?? contact.name;
      return listOf((await api.get('admin/contacts', { params: { search, per_page: 50 } })).data);
    },
    inWords: ({ name, lastname, email, phone }) => [fullName(name, lastname, ''), email, phone],
  });
}

/** The error message for a form that failed to create a contact. */
export function whyNoContact(failure: unknown): string {
  const denied = httpStatus(failure) === 403;
  const otherwise = denied ? "You don't have permission to create contacts." : 'Please try again.';
  return `Could not create contact\n${errorMessage(failure, otherwise)}`;
}

/** The endpoint that lists a company's contacts. */
export const contactsPath = (companyId: number) => path`admin/companies/${companyId}/contacts`;

/** Searches all contacts of the active workstation. */
export async function searchContacts(q: string): Promise<Contact[]> {
  const params = { q, limit: 20 };
  return listOf((await api.get('admin/contacts/active/search', { params })).data);
}

/** `searchContacts`, but a failed request resolves to an empty list. */
export const findContacts = (q: string): Promise<Contact[]> => searchContacts(q).catch(() => []);
