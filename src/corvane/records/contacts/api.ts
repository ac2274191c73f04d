import { api } from '@/core/api/client';
import { createOnce } from '@/corvane/kit/data/create-once';
import { createdRecord } from '@/corvane/kit/data/created-record';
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
  /** Where they work, when that is known from the start. */
  company_id?: number;
};

export function createContact(contact: NewContact): Promise<Contact> {
  const { company_id, ...said } = contact;
  return createOnce({
    kind: 'contact',
    sent: company_id === undefined ? said : { ...said, company: { id: company_id } },
    make: async () =>
      createdRecord<Contact>((await api.post('admin/client', contact)).data, 'contact'),
    list: async () => {
      const search = contact.email ?? contact.name;
      return listOf((await api.get('admin/contacts', { params: { search, per_page: 50 } })).data);
    },
    inWords: ({ name, lastname, email, phone }) => [fullName(name, lastname, ''), email, phone],
  });
}
