import type { Company } from '@/corvane/companies/company';

import { checkFields, found, isBlank, nextId, pageOf, plain } from '../answers';
import type { Books } from '../books';
import { serverTime } from '../clock';
import type { Api } from '../types';

export const seed = ({ firm }: Books): Company[] => firm.companies;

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
    const company: Company = { id: nextId(companies), name, phone, status: null, locations: [] };
    companies.push(company);
    return c.json({ company });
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
}
