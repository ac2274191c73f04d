/*
 * Lists, searches, creates and updates the firm's contacts, all kept in one array of the world.
 * Both writing routes pass the request body through written, which checks it before anything is
 * stored. Updates change the stored object in place, so other modules that look up the contact see
 * the new values at once. The company is kept on the contact as a small copy made by
 * companyFields, not as a company_id.
 */
import { isEmail } from '@/core/format/email';
import type { Company } from '@/corvane/records/companies/company';
import type { Contact } from '@/corvane/records/contacts/contact';

import { checkFields, isBlank, matches, nextId, rowById } from '../answers';
import type { Books } from '../books';
import { serverTime } from '../clock';
import { listAnswer } from '../firm-records';
import { logDeed } from './firm-logs';
import type { Api, Ctx } from '../types';

export const seed = ({ firm }: Books): Contact[] => firm.contacts;

const askedContact = (c: Ctx) => rowById(c, c.get('world').contacts);

/**
 * Validates the submitted fields of a contact. `before` is the stored contact, if it exists
 * already.
 */
function written(c: Ctx, before?: Contact): Partial<Contact> & { company_id?: number } {
  // The stored fields are merged in for the check only. An update that leaves out the name passes
  // with the stored one, while an empty name overrides it and is refused. What is returned is the
  // body alone.
  const fields = c.get('body');
  const { name, email } = { ...before, ...fields };
  // Leaves out the contact being changed by comparing objects, so before has to be the stored
  // object itself and not a copy.
  const others = c.get('world').contacts.filter((contact) => contact !== before);
  // An email is optional, and one that equals the stored address isn't checked again. A new one
  // must be well formed and unused by the other contacts; the comparison is exact, so letter case
  // counts.
  checkFields({
    name: isBlank(name) && 'The name field is required.',
    email:
      !!email &&
      email !== before?.email &&
      ((!isEmail(email) && 'The email must be a valid email address.') ||
        (others.some((contact) => contact.email === email) && 'The email has already been taken.')),
  });
  return fields;
}

/** The two fields of a contact that describe their company. */
export const companyFields = (company?: Company) => ({
  company: company ? { id: company.id, name: company.name, phone: company.phone } : null,
  company_name: company?.name ?? null,
});

export function paths(api: Api) {
  api.get('/admin/contacts/active', (c) =>
    c.json({ data: c.get('world').contacts.filter(({ status }) => status === 1) }),
  );

  api.get('/admin/contacts/active/search', (c) => {
    const asked = c
      .get('world')
      .contacts.filter(
        ({ name, lastname, phone, status }) =>
          status === 1 && matches(c.req.query('q'), [name, lastname, phone]),
      );
    // A limit that is absent, zero or not a number falls back to 20.
    return c.json({ data: asked.slice(0, Number(c.req.query('limit')) || 20) });
  });

  api.get('/admin/contacts/category-counts', (c) => {
    const { contacts } = c.get('world');
    // The total covers inactive contacts and those without a category, so it can be higher than
    // the sum of the categories.
    const counts: Record<string, number> = { all: contacts.length };
    for (const { category } of contacts) {
      if (category) counts[category] = (counts[category] ?? 0) + 1;
    }
    return c.json(counts);
  });

  api.get('/admin/contacts', (c) =>
    listAnswer(c, c.get('world').contacts, {
      filters: ['category'],
      words: ({ name, lastname, email, phone, company_name }) => [
        name,
        lastname,
        email,
        phone,
        company_name,
      ],
    }),
  );

  api.get('/admin/client/:id', (c) => {
    const contact = askedContact(c);
    // The stored manager id is converted because the comparison is strict: "104" has to find 104.
    const holder = c
      .get('world')
      .staff.find(({ id }) => id === Number(contact.project_manager_person_id));
    // Stays undefined without a matching staff member, and the field is then missing from the
    // JSON.
    const project_manager_person = holder && { name: `${holder.name} ${holder.lastname}` };
    return c.json({ data: { ...contact, project_manager_person } });
  });

  api.post('/admin/client', (c) => {
    const { contacts, companies } = c.get('world');
    const { company_id, ...fields } = written(c);
    // The submitted fields are spread first, so that id, status, company and timestamps from the
    // server win over values of the same name in the body. An unknown company_id gives null for
    // both company fields.
    const contact: Contact = {
      ...fields,
      id: nextId(contacts),
      status: 1,
      ...companyFields(companies.find(({ id }) => id === company_id)),
      created_at: serverTime(),
      updated_at: serverTime(),
    };
    contacts.push(contact);
    return c.json({ contact });
  });

  api.put('/admin/client/:id', (c) => {
    const contact = askedContact(c);
    // Takes company_id out so that it doesn't end up on the stored contact, as when creating one.
    const { company_id: _, ...fields } = written(c, contact);
    const description = 'Contact changed';
    // Logged after the fields have been checked, so a refused change leaves no entry.
    logDeed(c, { action: 'updated', entity_type: 'Person', entity_id: contact.id, description });
    return c.json({ data: Object.assign(contact, fields, { updated_at: serverTime() }) });
  });
}
