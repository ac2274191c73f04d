/*
 * Keeps the companies of the simulated firm and answers the requests that list, count, create and
 * edit them, their locations and their links to contacts. The handlers change the objects in the
 * world's lists in place, so a later request sees the result. A contact carries its own copy of
 * its company's fields, which is why linking and editing a company write to contacts as well. A
 * company created here starts as `processing`, and `researched` completes it when its locations
 * are read later.
 */
import type { Company, CompanyLocation } from '@/corvane/records/companies/company';
import type { Contact } from '@/corvane/records/contacts/contact';

import { checkFields, found, isBlank, nextId, rowById } from '../answers';
import type { Books } from '../books';
import { companyOf } from '../books/prospects';
import { serverTime } from '../clock';
import { listAnswer, sentFields } from '../firm-records';
import type { Api, Ctx } from '../types';
import { askedCompany, researched } from './company-research';
import { companyFields } from './contacts';
import { addressOf } from './places';

/**
 * A prospect whose id is already among the firm's companies is left out, so that a lookup by id
 * doesn't meet the same company twice.
 */
export function seed({ firm, strangers }: Books): Company[] {
  const known = new Set(firm.companies.map(({ id }) => id));
  const prospects = firm.prospects.filter(({ id }) => !known.has(id));
  return [...firm.companies, ...prospects.map(companyOf), ...strangers];
}

const contactsOf = (c: Ctx, { id }: Company) =>
  c.get('world').contacts.filter(({ company }) => company?.id === id);

/**
 * Without a company this unlinks the contact. `Object.assign` replaces just the fields it is
 * given, so `companyFields` has to return emptied fields in that case rather than leave them out.
 */
const move = (contact: Contact, company?: Company) =>
  Object.assign(contact, companyFields(company), { updated_at: serverTime() });

/** Counts the companies in each place, which is a state or a city. Sorted by the place's name. */
function countsOf(
  companies: Company[],
  placeOf: (location: CompanyLocation) => string | null | undefined,
): [place: string, total: number][] {
  const counts = new Map<string, number>();
  for (const { locations = [] } of companies) {
    // The set makes a company count once per place, however many locations it has there. With two
    // locations in Chicago and one in Milwaukee it adds 1 to each city. Locations without a place
    // are skipped.
    for (const place of new Set(locations.map(placeOf))) {
      if (place) counts.set(place, (counts.get(place) ?? 0) + 1);
    }
  }
  return [...counts].sort(([a], [b]) => a.localeCompare(b));
}

export function paths(api: Api) {
  api.get('/admin/companies', (c) => {
    const { state, city } = c.req.query();
    const asked = c
      .get('world')
      .companies.filter(
        ({ locations = [] }) =>
          (!state || locations.some((place) => place.state === state)) &&
          (!city || locations.some((place) => place.city === city)),
      );
    return listAnswer(c, asked, { words: ({ name, phone }) => [name, phone] });
  });

  api.get('/admin/companies/state-counts', (c) => {
    const { companies } = c.get('world');
    const states = countsOf(companies, ({ state }) => state);
    // The total is the number of companies, not the sum of the counts: a company in two states
    // counts in both, and one without locations in none.
    return c.json({
      data: {
        states: states.map(([state, total]) => ({ state, total })),
        total: companies.length,
      },
    });
  });
  api.get('/admin/companies/city-counts', (c) => {
    const asked = c.req.query('state');
    // Null makes `countsOf` skip the locations outside the state that was asked for, even if the
    // company has others inside it.
    const cities = countsOf(c.get('world').companies, ({ city, state }) =>
      !asked || state === asked ? city : null,
    );
    return c.json({ data: { cities: cities.map(([city, total]) => ({ city, total })) } });
  });

  api.post('/admin/company', (c) => {
    const { companies } = c.get('world');
    const { name, phone } = c.get('body');
    checkFields({ name: isBlank(name) && 'The name field is required.' });
    // `researched` goes by the status and the creation time together, so a new company needs both
    // for its research to finish after a while.
    const company: Company = {
      id: nextId(companies),
      name,
      phone,
      status: null,
      locations: [],
      created_at: serverTime(),
      prospecting_detail: { enrichment_status: 'processing' },
    };
    companies.push(company);
    return c.json({ company });
  });

  api.get('/admin/company-locations', (c) => {
    const id = Number(c.req.query('company_id'));
    const company = found(c.get('world').companies.find((one) => one.id === id));
    // The locations are taken out of the company because each location gets a copy of it, which
    // would otherwise contain the whole list again.
    const { locations = [], ...itself } = researched(company);
    return c.json({ data: locations.map((location) => ({ ...location, company: itself })) });
  });

  api.post('/admin/company-location', (c) => {
    const { companies } = c.get('world');
    const place = sentFields(c);
    const company = found(companies.find(({ id }) => id === place.company_id));
    // Location ids are unique across all companies, since the request that edits a location names
    // no company.
    const id = nextId(companies.flatMap(({ locations }) => locations ?? []));
    const location = { ...place, id, created_at: serverTime() };
    company.locations = [...(company.locations ?? []), location];
    return c.json({ data: location });
  });

  api.put('/admin/company/:id', (c) => {
    const company = askedCompany(c);
    const fields = sentFields(c);
    // Checks the merged fields, so a request may omit the name but not blank it. This comes before
    // the assignment, so a refused edit changes nothing.
    checkFields({ name: isBlank({ ...company, ...fields }.name) && 'The name field is required.' });
    Object.assign(company, fields);
    for (const contact of contactsOf(c, company)) Object.assign(contact, companyFields(company));
    return c.json({ data: company });
  });

  api.put('/admin/company-location/:id', (c) => {
    const place = sentFields(c);
    const locations = c.get('world').companies.flatMap((company) => company.locations ?? []);
    const location = rowById(c, locations);
    Object.assign(location, place);
    // Editing an address by hand clears its coordinates, which no longer match.
    if (!place.formatted_address) {
      // Runs after the new fields are assigned, so that the address is built from them.
      const formatted_address = addressOf(location);
      Object.assign(location, { formatted_address, latitude: null, longitude: null });
    }
    return c.json({ data: location });
  });

  api.get('/admin/companies/:id/contacts', (c) => c.json({ data: contactsOf(c, askedCompany(c)) }));
  api.post('/admin/companies/:id/link-contact', (c) => {
    const person = Number(c.get('body').person_id);
    const contact = found(c.get('world').contacts.find(({ id }) => id === person));
    return c.json({ data: move(contact, askedCompany(c)) });
  });
  api.delete('/admin/companies/:id/contacts/:contact', (c) => {
    // Searches among this company's contacts only, so a contact of another company can't be
    // unlinked through this path.
    const contact = rowById(c, contactsOf(c, askedCompany(c)), 'contact');
    return c.json({ data: move(contact) });
  });
}
