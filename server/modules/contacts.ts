import type { Contact } from '@/corvane/contacts/contact';

import { checkFields, found, isBlank, nextId, pageOf, plain } from '../answers';
import type { Books } from '../books';
import { serverTime } from '../clock';
import type { Api } from '../types';

export const seed = ({ firm }: Books): Contact[] => firm.contacts;

export function paths(api: Api) {
  api.get('/admin/contacts/active', (c) =>
    c.json({ data: c.get('world').contacts.filter(({ status }) => status === 1) }),
  );

  api.get('/admin/contacts/active/search', (c) => {
    const search = plain(c.req.query('q') ?? '');
    const asked = c
      .get('world')
      .contacts.filter(
        ({ name, lastname, phone, status }) =>
          status === 1 && plain(`${name} ${lastname} ${phone}`).includes(search),
      );
    return c.json({ data: asked.slice(0, Number(c.req.query('limit')) || 20) });
  });

  api.get('/admin/contacts/category-counts', (c) => {
    const { contacts } = c.get('world');
    const counts: Record<string, number> = { all: contacts.length };
    for (const { category } of contacts) {
      if (category) counts[category] = (counts[category] ?? 0) + 1;
    }
    return c.json(counts);
  });

  api.get('/admin/contacts', (c) => {
    const search = plain(c.req.query('search') ?? '');
    const category = c.req.query('category');
    const asked = c
      .get('world')
      .contacts.filter(
        (contact) =>
          (!category || contact.category === category) &&
          plain(
            [
              contact.name,
              contact.lastname,
              contact.email,
              contact.phone,
              contact.company_name,
            ].join(' '),
          ).includes(search),
      );
    const { data, meta } = pageOf(c, asked);
    return c.json({ data: { data, ...meta } });
  });

  api.get('/admin/client/:id', (c) => {
    const id = Number(c.req.param('id'));
    return c.json({ data: found(c.get('world').contacts.find((contact) => contact.id === id)) });
  });

  api.post('/admin/client', (c) => {
    const { contacts } = c.get('world');
    const { name, email, ...fields } = c.get('body');
    checkFields({
      name: isBlank(name) && 'The name field is required.',
      email:
        !!email &&
        contacts.some((contact) => contact.email === email) &&
        'The email has already been taken.',
    });
    const contact: Contact = {
      ...fields,
      name,
      email,
      id: nextId(contacts),
      status: 1,
      company: null,
      updated_at: serverTime(),
    };
    contacts.push(contact);
    return c.json({ contact });
  });
}
