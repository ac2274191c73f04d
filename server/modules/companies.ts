import type { Company } from '@/corvane/records/companies/company';

import { checkFields, found, isBlank, nextId, pageOf, plain } from '../answers';
import type { Books } from '../books';
import { serverTime } from '../clock';
import type { Api, Ctx } from '../types';
import { companyFields } from './contacts';

export const seed = ({ firm }: Books): Company[] => firm.companies;

const askedCompany = (c: Ctx) =>
  found(c.get('world').companies.find(({ id }) => id === Number(c.req.param('id'))));

const contactsOf = (c: Ctx, { id }: Company) =>
  c.get('world').contacts.filter(({ company }) => company?.id === id);

export function paths(api: Api) {
  api.get('/admin/companies', (c) => {
    const search = plain(c.req.query('search') ?? '');
    const asked = c
      .get('world')
      .companies.filter(({ name, phone }) => plain(`${name} ${phone}`).includes(search));
    const { data, meta } = pageOf(c, asked);
    return c.json({ data: { data, ...meta } });
  });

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
    const { workstation_id: _, ...place } = c.get('body');
    const company = found(companies.find(({ id }) => id === place.company_id));
    const id = nextId(companies.flatMap(({ locations }) => locations ?? []));
    const location = { ...place, id, created_at: serverTime() };
    company.locations = [...(company.locations ?? []), location];
    return c.json({ data: location });
  });

  api.put('/admin/company/:id', (c) => {
    const company = askedCompany(c);
    const { workstation_id: _, ...fields } = c.get('body');
    checkFields({ name: isBlank({ ...company, ...fields }.name) && 'The name field is required.' });
    Object.assign(company, fields);
    for (const contact of contactsOf(c, company)) Object.assign(contact, companyFields(company));
    return c.json({ data: company });
  });

  api.put('/admin/company-location/:id', (c) => {
    const { workstation_id: _, ...place } = c.get('body');
    const locations = c.get('world').companies.flatMap((company) => company.locations ?? []);
    const location = found(locations.find(({ id }) => id === Number(c.req.param('id'))));
    return c.json({ data: Object.assign(location, place) });
  });

  api.get('/admin/companies/:id/contacts', (c) => c.json({ data: contactsOf(c, askedCompany(c)) }));
  api.post('/admin/companies/:id/link-contact', (c) => {
    const person = Number(c.get('body').person_id);
    const contact = found(c.get('world').contacts.find(({ id }) => id === person));
    return c.json({ data: Object.assign(contact, companyFields(askedCompany(c))) });
  });
  api.delete('/admin/companies/:id/contacts/:contact', (c) => {
    const person = Number(c.req.param('contact'));
    const contact = found(contactsOf(c, askedCompany(c)).find(({ id }) => id === person));
    return c.json({ data: Object.assign(contact, companyFields()) });
  });
}
