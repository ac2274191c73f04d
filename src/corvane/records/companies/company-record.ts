import type { Stored } from '@/core/api/change-record';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { inThisSpace } from '@/core/spaces/active-workstation';

import { companiesNamed, companyInList, createLocation, readSites } from './api';
import type { Company, CompanyLocation } from './company';

type KnownCompany = { company: Company | null; sites: CompanyLocation[] };

/** The last saved company names, keyed by id. A company without locations can only be found by its name. */
const names = new Map<number, string | null | undefined>();

/**
 * Fetches a company and its locations. Each location includes the company's record. Without locations,
 * the company is searched for by name.
 */
export async function readCompany(id: number, name?: string | null): Promise<KnownCompany> {
  const find = inThisSpace(companiesNamed);
  const sites = await readSites(id);
  const sought = names.get(id) ?? name;
  const named = sites[0] || !sought ? [] : await find(sought, 50);
  return { company: sites[0]?.company ?? named.find((one) => one.id === id) ?? null, sites };
}

/**
 * Reads and saves a company. `known` is its last known name, by which a company without locations is
 * found.
 */
export function companyRecord(id: number, known?: string | null): Stored<Company> {
  const address = path`admin/company/${id}`;
  return {
    name: address,
    read: async () => {
      const findInList = inThisSpace(companyInList);
      // A company that a colleague has renamed isn't found by name, so look through the whole list. A
      // save needs its current name and status.
      return (await readCompany(id, known)).company ?? findInList(id);
    },
    write: async ({ name, phone, status }) => {
      // Undefined fields aren't sent, so the server keeps their values.
      const said = { name, phone, status: status === undefined ? status : status || null };
      await api.put(address, said);
      names.set(id, name);
    },
  };
}

type Site = Partial<CompanyLocation>;

/**
 * Reads and saves one location of a company. Without an id, saving creates a new location. `found` has
 * additional fields from Google to save with it.
 */
export const siteRecord = (company_id: number, id: number | undefined) => ({
  read: async () => (await readSites(company_id)).find((one) => one.id === id),
  write: async ({ street, city, state, zipcode }: Site, found?: object) => {
    const place = { street, city, state, zipcode, ...found };
    if (!id) return createLocation(company_id, place);
    await api.put(path`admin/company-location/${id}`, { ...place, company_id });
  },
});
