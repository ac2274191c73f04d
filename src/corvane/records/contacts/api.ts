import { api } from '@/core/api/client';
import { makeOnce } from '@/core/api/make-once';
import { createdRecord, isMadeSince } from '@/corvane/kit/data/created-record';
import { listOf } from '@/corvane/kit/data/list-of';

import type { Contact } from './contact';

type NewContact = {
  name: string;
  lastname: string | null;
  email: string | null;
  phone: string | null;
  category: string;
  source: string;
  workstation_id: number;
};

export const createContact = (contact: NewContact): Promise<Contact> =>
  makeOnce({
    what: ['contact', contact],
    make: async () =>
      createdRecord<Contact>((await api.post('admin/client', contact)).data, 'contact'),
    before: Date.now(),
    find: async (time) => {
      const search = contact.email ?? contact.name;
      const { data } = await api.get('admin/contacts', { params: { search, per_page: 50 } });
      return listOf<Contact>(data).find(
        ({ name, lastname, updated_at }) =>
          name === contact.name &&
          (lastname || null) === contact.lastname &&
          isMadeSince(updated_at, time),
      );
    },
  });
