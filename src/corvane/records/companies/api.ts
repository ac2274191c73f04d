import { recordWithId, recordIn } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { errorMessage } from '@/core/api/errors';
import { Decided } from '@/core/api/make-once';
import { getWorkstationId, inThisSpace } from '@/core/spaces/active-workstation';
import { createOnce } from '@/corvane/kit/data/create-once';
import { listOf } from '@/corvane/kit/data/list-of';
import { joined } from '@/corvane/kit/format/words';
import {
  placeDetails,
  placesAutocomplete,
  type PlaceSuggestion,
} from '@/corvane/records/places/places';

import type { Company, CompanyLocation } from './company';

type NewCompany = { name: string; phone: string | null; google_place_id?: string };

export function createCompany(fields: NewCompany): Promise<Company> {
  return createOnce({
    kind: 'company',
    // After a lost response, these fields identify the new company. It has no locations yet.
    sent: { name: fields.name, phone: fields.phone, locations: [] },
    make: async () =>
      recordWithId<Company>((await api.post('admin/company', fields)).data, 'company'),
    list: () => companiesNamed(fields.name, 50),
    inWords: ({ name, phone }) => [name, phone],
  });
}

export async function createLocation(company_id: number, place: object): Promise<void> {
  const body = { company_id, ...place };
  await createOnce<CompanyLocation>({
    kind: `location of company ${company_id}`,
    sent: body,
    make: async () =>
      recordIn<CompanyLocation>((await api.post('admin/company-location', body)).data),
    list: () => readSites(company_id),
    inWords: ({ street, city, state }) => [street, city, state],
  });
}

/** Fetches a company's locations. Each of them includes the company's record. */
export async function readSites(company_id: number): Promise<CompanyLocation[]> {
  const params = { company_id };
  return listOf((await api.get('admin/company-locations', { params })).data);
}

export class AddressNotSaved extends Error {
  constructor(
    readonly company: Company,
    failure: unknown,
  ) {
    super(joined(["The company is saved, its address isn't.", errorMessage(failure, '')], '\n'));
  }
}

/**
 * Adds the first address of a new company. Throws `AddressNotSaved`, with the company, on failure.
 */
export async function addFirstAddress(company: Company, place: object): Promise<void> {
  await createLocation(company.id, place).catch((failure) => {
    if (!(failure instanceof Decided && failure.isStored)) {
      throw new AddressNotSaved(company, failure);
    }
  });
}

export async function companiesNamed(search: string, per_page = 8): Promise<Company[]> {
  const params = { search, per_page };
  const { data } = await api.get('admin/companies', { params });
  return listOf(data);
}

const PAGE_SIZE = 100;

/** Finds a company by paging through the list. No endpoint returns a company that has no location. */
export async function companyInList(id: number): Promise<Company | undefined> {
  const readPage = inThisSpace((page: number) =>
    api.get('admin/companies', { params: { page, per_page: PAGE_SIZE } }),
  );
  for (let page = 1; ; page++) {
    const rows = listOf<Company>((await readPage(page)).data);
    const company = rows.find((row) => row.id === id);
    if (company || rows.length < PAGE_SIZE) return company;
  }
}

/** Searches known companies and places by name. A failed request counts as no results. */
export async function findCompanies(search: string) {
  const [places, companies] = await Promise.all([
    placesAutocomplete(search),
    companiesNamed(search).catch(() => []),
  ]);
  return { places, companies };
}

/**
 * The companies created from Google places, by place id and workstation, so that picking a place again
 * creates no duplicate.
 */
const ofPlaces = new Map<string, Promise<Company>>();

/** Creates a company from a Google place. If the place has an address, it becomes the first location. */
export function companyOfPlace(place: PlaceSuggestion, typed: string): Promise<Company> {
  const key = `${place.place_id} in ${getWorkstationId()}`;
  const company = ofPlaces.get(key) ?? makeOfPlace(place, typed);
  ofPlaces.set(key, company);
  company.catch((failure) => {
    if (failure instanceof AddressNotSaved) ofPlaces.set(key, Promise.resolve(failure.company));
    else ofPlaces.delete(key);
  });
  return company;
}

async function makeOfPlace(place: PlaceSuggestion, typed: string): Promise<Company> {
  const create = inThisSpace(createCompany);
  const addAddress = inThisSpace(addFirstAddress);
  const details = await placeDetails(place.place_id);
  const name = details?.google_business_name || place.name || typed;
  const phone = details?.phone ?? null;
  const google_place_id = details?.google_place_id ?? place.place_id;
  const made = await create({ name, phone, google_place_id });
  const company = { ...made, name, phone };
  if (details?.city || details?.street) {
    await addAddress(company, {
      street: details.street ?? '',
      city: details.city ?? '',
      state: details.state ?? '',
      zipcode: details.zipcode ?? '',
      google_place_id,
      google_business_name: details.google_business_name ?? name,
      formatted_address: details.formatted_address,
      latitude: details.latitude,
      longitude: details.longitude,
    });
  }
  return company;
}
