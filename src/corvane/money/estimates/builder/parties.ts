import { fieldsOf } from '@/core/api/answers';
import { contactState, type DocumentContact } from '@/corvane/money/contact-texts';
import { locationToBillAddr, type BillAddr } from '@/corvane/money/items/bill-address';
import type { Company, CompanyLocation } from '@/corvane/records/companies/company';
import { siteAddress } from '@/corvane/records/companies/site-place';
import type { Contact } from '@/corvane/records/contacts/contact';
import type { Estimate } from '@/corvane/records/estimates/estimate';

import { stateCode } from './state-code';

/** The company, contact and location chosen for an estimate. Each is null until chosen. */
export type Choice = {
  company: Pick<Company, 'id' | 'name'> | null;
  contact: DocumentContact | null;
  location_id: number | null;
};

export type OnFile = {
  /** The estimate being edited. */
  estimate?: Estimate | null;
  /** The contact for whom a new estimate was opened. */
  client?: Contact | null;
  /** The company's contacts and locations. */
  people?: Contact[] | null;
  sites?: CompanyLocation[] | null;
};

/** The company location on the estimate form. If it has no address, the form shows the phone number. */
export type Site = { id: number | null; address: string; phone: string; billTo: BillAddr | null };
export type Parties = Omit<Choice, 'location_id'> & { site: Site };

/** The company, contact and location that the estimate's form starts with. */
export function choiceIn({ estimate, client }: Pick<OnFile, 'estimate' | 'client'>): Choice {
  const company = estimate ? estimate.company : client?.company;
  return {
    company: company?.id ? { id: Number(company.id), name: company.name } : null,
    contact: estimate ? contactIn(estimate) : client ? personOf(client) : null,
    location_id: estimate?.location_id == null ? null : Number(estimate.location_id),
  };
}

const contactIn = ({ client }: Estimate) =>
  // For an estimate, the email address of the contact's user account takes precedence. `contactEmail`
  // returns it if `email` is null.
  client ? { ...personOf(client), email: client.user?.email == null ? client.email : null } : null;

/** The contact fields that the estimate form keeps. */
export const personOf = (person: DocumentContact & Pick<Contact, 'location'>): DocumentContact => ({
  id: person.id,
  name: person.name,
  lastname: person.lastname,
  email: person.email,
  user: { email: person.user?.email },
  phone: person.phone,
  state: person.state ?? person.location?.state ?? fieldsOf(person.address).state,
});

/** Fills in what the user hasn't chosen: the company's primary contact and one of its locations. */
export function partiesOf(choice: Choice, { estimate, people, sites }: OnFile): Parties {
  const { company, contact, location_id } = choice;
  const site = siteOf(sites ?? [], location_id);
  const isIts = !!company && Number(estimate?.company?.id) === company.id;
  return {
    company,
    contact: contact ?? primaryOf(people ?? []),
    site: site ? siteFrom(site, site.id) : siteFrom(isIts ? estimate?.location : null, location_id),
  };
}

function primaryOf(people: (Contact & { is_primary?: unknown })[]): DocumentContact | null {
  const first = people.find(({ is_primary }) => is_primary) ?? people[0];
  return first ? personOf(first) : null;
}

/** The location with this id, else the one with the most complete address. */
const siteOf = (sites: CompanyLocation[], id: number | null | undefined) =>
  sites.find((site) => !!id && String(site.id) === String(id)) ??
  sites.find(({ google_place_id }) => google_place_id) ??
  sites.find(({ street, city, formatted_address }) => street || city || formatted_address) ??
  sites[0];

function siteFrom(site: Partial<CompanyLocation> | null | undefined, id?: number | null): Site {
  return {
    id: id == null ? null : Number(id),
    address: siteAddress(site),
    phone: site?.company?.phone ?? '',
    billTo: locationToBillAddr(withStateCode(site)),
  };
}

/**
 * Replaces a state's name with its code. The callers would take the name's first two letters, which are
 * the wrong code for most states.
 */
const withStateCode = <Holder extends { state?: unknown }>(holder: Holder | null | undefined) =>
  typeof holder?.state === 'string' ? { ...holder, state: stateCode(holder.state) } : holder;

/** The state whose sales tax applies, as two capital letters. Empty if unknown. */
export function taxStateOf({ site, contact }: Parties): string {
  const billed = site.billTo?.state.trim() ?? '';
  if (billed.length === 2) return billed.toUpperCase();
  const [, named] = /,\s*([a-z]{2})(?=[\s,]|$)/i.exec(site.address) ?? [];
  if (named) return named.toUpperCase();
  return contactState(withStateCode(contact));
}

/** The billing address for the sales tax preview. */
export function taxAddressOf({ site }: Parties, state: string): BillAddr | null {
  const { billTo, address } = site;
  if (!state) return null;
  return {
    line1: billTo ? billTo.line1 : address,
    city: billTo?.city ?? '',
    state,
    zip: billTo?.zip ?? '',
  };
}
