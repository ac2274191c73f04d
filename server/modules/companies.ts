import type { Company } from '@/corvane/records/companies/company';

import { checkFields, found, isBlank, nextId, rowById } from '../answers';
import type { Books } from '../books';
import { serverTime } from '../clock';
import { listAnswer, sentFields } from '../firm-records';
import type { Api, Ctx } from '../types';
import { companyFields } from './contacts';

export const seed = ({ firm }: Books): Company[] => firm.companies;

const askedCompany = (c: Ctx) => rowById(c, c.get('world').companies);

const contactsOf = (c: Ctx, { id }: Company) =>
  c.get('world').contacts.filter(({ company }) => company?.id === id);

export function paths(api: Api) {
  api.get('/admin/companies', (c) =>
    listAnswer(c, c.get('world').companies, { words: ({ name, phone }) => [name, phone] }),
  );

  api.post('/admin/company', (c) => {
    const { companies } = c.get('world');
    const { name, phone } = c.get('body');
    checkFields({ name: isBlank(name) && 'The name field is required.' });
    const company: Company = {
      id: nextId(companies),
      name,
      phone,
      status: null,
      locations: [],
      created_at: serverTime(),
    };
    companies.push(company);
    return c.json({ company });
  });

  api.get('/admin/company-locations', (c) => {
    const id = Number(c.req.query('company_id'));
    const company = found(c.get('world').companies.find((one) => one.id === id));
    const { locations = [], ...itself } = company;
    return c.json({ data: locations.map((location) => ({ ...location, company: itself })) });
  });

  api.post('/admin/company-location', (c) => {
    const { companies } = c.get('world');
    const place = sentFields(c);
    const company = found(companies.find(({ id }) => id === place.company_id));
    const id = nextId(companies.flatMap(({ locations }) => locations ?? []));
    const location = { ...place, id, created_at: serverTime() };
    company.locations = [...(company.locations ?? []), location];
    return c.json({ data: location });
  });

  api.put('/admin/company/:id', (c) => {
    const company = askedCompany(c);
    const fields = sentFields(c);
    checkFields({ name: isBlank({ ...company, ...fields }.name) && 'The name field is required.' });
    Object.assign(company, fields);
    for (const contact of contactsOf(c, company)) Object.assign(contact, companyFields(company));
    return c.json({ data: company });
  });

  api.put('/admin/company-location/:id', (c) => {
    const place = sentFields(c);
    const locations = c.get('world').companies.flatMap((company) => company.locations ?? []);
    return c.json({ data: Object.assign(rowById(c, locations), place) });
  });

  api.get('/admin/companies/:id/contacts', (c) => c.json({ data: contactsOf(c, askedCompany(c)) }));
  api.post('/admin/companies/:id/link-contact', (c) => {
    const person = Number(c.get('body').person_id);
    const contact = found(c.get('world').contacts.find(({ id }) => id === person));
    return c.json({ data: Object.assign(contact, companyFields(askedCompany(c))) });
  });
  api.delete('/admin/companies/:id/contacts/:contact', (c) => {
    const contact = rowById(c, contactsOf(c, askedCompany(c)), 'contact');
    return c.json({ data: Object.assign(contact, companyFields()) });
  });
}
