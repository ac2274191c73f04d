import type { Stored } from '@/core/api/change-record';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { getWorkstationId } from '@/core/spaces/active-workstation';

import { companiesNamed, createLocation, readSites } from './api';
import type { Company, CompanyLocation } from './company';

export type KnownCompany = { company: Company | null; sites: CompanyLocation[] };

/** What companies are called by now: one without a place can only be found by its name. */
const names = new Map<number, string | null | undefined>();

/** A company with its places. It comes with each of them, and stands by itself in lists alone. */
export async function readCompany(
  id: number,
  name?: string | null,
  workstation_id = getWorkstationId(),
): Promise<KnownCompany> {
  const sites = await readSites(id, workstation_id);
  const sought = names.get(id) ?? name;
  const named = sites[0] || !sought ? [] : await companiesNamed(sought, 50, workstation_id);
  return { company: sites[0]?.company ?? named.find((one) => one.id === id) ?? null, sites };
}

/** `known` is what the company was called when it was opened. It is changed in the space of that moment. */
export function companyRecord(id: number, known?: string | null): Stored<Company> {
  const workstation_id = getWorkstationId();
  const address = path`admin/company/${id}`;
  return {
    name: address,
    // One without a place that somebody else has renamed can't be found: nothing is known of it.
    read: async () => (await readCompany(id, known, workstation_id)).company ?? { id },
    write: async ({ name, phone, status }) => {
      // What isn't known stays as it is.
      const said = { name, phone, status: status === undefined ? status : status || null };
      await api.put(address, { ...said, workstation_id });
      names.set(id, name);
    },
  };
}

type Site = Partial<CompanyLocation>;

/** One of a company's places, or a new one without an id. `found` is what Google knows besides. */
export function siteRecord(company_id: number, id: number | undefined) {
  const workstation_id = getWorkstationId();
  return {
    read: async () => (await readSites(company_id, workstation_id)).find((one) => one.id === id),
    write: async ({ street, city, state, zipcode }: Site, found?: object) => {
      const place = { street, city, state, zipcode, ...found, workstation_id };
      if (!id) return createLocation(company_id, place);
      await api.put(path`admin/company-location/${id}`, { ...place, company_id });
    },
  };
}
