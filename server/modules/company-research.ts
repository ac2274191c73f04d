/*
 * Simulates looking up companies online: research that finishes some time after a company is
 * created, employees to import as contacts, and a written profile. No timer runs for the research;
 * `researched` compares times when a company is read and stores the result on it then.
 */
import type { Company } from '@/corvane/records/companies/company';

import { nextId, rowById, takeTime } from '../answers';
import { personOf } from '../books/firm-people';
import { aiProfile } from '../books/found-online';
import { serverTime } from '../clock';
import { luckOf } from '../luck';
import type { Api, Ctx } from '../types';
import { companyFields } from './contacts';

/** Simulated duration of researching a new company and of writing its profile, in ms. */
const [RESEARCH_MS, PROFILE_MS] = [20_000, 6000];

/**
 * A company created at 12:00:00 is still in progress at 12:00:10 and done at 12:00:21. One without
 * a creation time counts as done.
 */
const isDone = ({ created_at }: Company) => !created_at || created_at < serverTime(RESEARCH_MS);

/** The company, with its research results once the simulated research is finished. */
export function researched(company: Company): Company {
  // Only a detail that is still `processing` is replaced, so later reads keep the stored results
  // and a profile added to them.
  const detail = company.prospecting_detail;
  if (detail?.enrichment_status === 'processing' && isDone(company)) {
    company.prospecting_detail = {
      enrichment_status: 'completed',
      business_type: 'Restaurant',
      website: 'https://example.com',
    };
  }
  return company;
}

export const askedCompany = (c: Ctx) => rowById(c, c.get('world').companies);

/** Two sample employees, as found on a company's website. */
const peopleAt = ({ id }: Company) => {
  // The seed depends on the company's id alone, so repeated requests find the same people. Their
  // emails must stay the same for `already_imported` to recognize an earlier import.
  const luck = luckOf(`people of company ${id}`);
  return ['General manager', 'Owner'].map((title, i) => {
    const { name, lastname } = personOf(luck);
    return {
      name: `${name} ${lastname}`,
      title,
      email: `${name}.${lastname}.${id}@example.com`.toLowerCase(),
      phone: `(312) 555-0${160 + i}`,
      apollo_person_id: `person-${id}-${i}`,
    };
  });
};

export function paths(api: Api) {
  api.get('/admin/companies/:id/discover-contacts', (c) => {
    const known = new Set(c.get('world').contacts.map(({ email }) => email));
    const people = peopleAt(askedCompany(c));
    return c.json({
      configured: true,
      data: people.map((person) => ({ ...person, already_imported: known.has(person.email) })),
    });
  });

  api.post('/admin/companies/:id/import-contact', (c) => {
    const { contacts } = c.get('world');
    const { name, email, phone, workstation_id } = c.get('body');
    // The first word becomes the name and the rest the last name: "Anna Maria Lopez" gives "Anna"
    // and "Maria Lopez". A single word leaves the last name empty.
    const [first, ...rest] = String(name).split(' ');
    const contact = {
      id: nextId(contacts),
      name: first,
      lastname: rest.join(' '),
      email,
      phone,
      category: 'Lead',
      source: 'Online',
      status: 1,
      workstation_id,
      ...companyFields(askedCompany(c)),
      created_at: serverTime(),
      updated_at: serverTime(),
    };
    contacts.push(contact);
    return c.json({ data: contact });
  });

  api.post('/admin/companies/:id/ai-profile/generate', async (c) => {
    const company = askedCompany(c);
    await takeTime(c, PROFILE_MS);
    // The detail is read after the wait, so research results stored in the meantime are kept.
    // Where both have a field, the profile's value wins.
    company.prospecting_detail = { ...company.prospecting_detail, ...aiProfile(company) };
    return c.json({ success: true });
  });
}
