import { contactState, type DocumentContact } from '@/corvane/money/contact-texts';
import { locationToBillAddr, type BillAddr } from '@/corvane/money/items/bill-address';
import type { Company, CompanyLocation } from '@/corvane/records/companies/company';
import { siteAddress } from '@/corvane/records/companies/site-place';
import type { Contact } from '@/corvane/records/contacts/contact';
import type { Estimate } from '@/corvane/records/estimates/estimate';

import { stateCode } from './state-code';

/*
 * Whom an estimate is for. What the person chose comes first; the rest is what the records say, as far
 * as they are read by now. So no late answer can take the place of a choice.
 */

/** Null where nothing was chosen. */
export type Choice = {
  company: Pick<Company, 'id' | 'name' | 'phone'> | null;
  contact: DocumentContact | null;
};

export type OnFile = {
  /** The one that is edited. */
  estimate?: Estimate | null;
  /** Whom a new one was begun for. */
  client?: Contact | null;
  /** The people and the places of the company. */
  people?: Contact[] | null;
  sites?: CompanyLocation[] | null;
};

export type Site = { id: number | null; address: string; billTo: BillAddr | null };
export type Parties = Choice & { site: Site };

export function companyOf({ company }: Choice, { estimate, client }: OnFile): Choice['company'] {
  if (company) return company;
  const known = estimate ? estimate.company : client?.company;
  return known?.id ? { ...known, id: Number(known.id) } : null;
}

/** Without the company's people: those are asked for only where there is nobody else. */
export function ownContact({ company, contact }: Choice, { estimate, client }: OnFile) {
  // Whoever was there belongs to another company.
  if (contact || company) return contact;
  if (estimate?.client) {
    const { user, email, ...person } = estimate.client;
    return { ...person, email: user?.email ?? email };
  }
  return client ? { ...client, state: client.location?.state } : null;
}

export function partiesOf(choice: Choice, onFile: OnFile): Parties {
  const { people, sites } = onFile;
  const estimate = choice.company ? null : onFile.estimate;
  const site = siteOf(sites ?? [], estimate?.location_id);
  return {
    company: companyOf(choice, onFile),
    contact: ownContact(choice, onFile) ?? primaryOf(people ?? []),
    site: site ? siteFrom(site, site.id) : siteFrom(estimate?.location, estimate?.location_id),
  };
}

const primaryOf = (people: (Contact & { is_primary?: unknown })[]): DocumentContact | null =>
  people.find(({ is_primary }) => is_primary) ?? people[0] ?? null;

/** The one that is named, else the one of which most is known. */
const siteOf = (sites: CompanyLocation[], id: number | null | undefined) =>
  sites.find((site) => !!id && String(site.id) === String(id)) ??
  sites.find(({ google_place_id }) => google_place_id) ??
  sites.find(({ street, city, formatted_address }) => street || city || formatted_address) ??
  sites[0];

function siteFrom(site: Partial<CompanyLocation> | null | undefined, id?: number | null): Site {
  return {
    id: id == null ? null : Number(id),
    address: siteAddress(site),
    billTo: locationToBillAddr(withStateCode(site)),
  };
}

/** Records hold a state by its name or by its code, and only the codes' letters can be cut out of them. */
function withStateCode<Holder extends object>(holder: Holder | null | undefined) {
  const state = (holder as { state?: unknown } | null | undefined)?.state;
  return typeof state === 'string' ? { ...holder!, state: stateCode(state) } : holder;
}

/** The state whose sales tax counts, in two capital letters. Empty where nobody knows. */
export function taxStateOf({ site, contact }: Parties): string {
  const billed = site.billTo?.state.trim() ?? '';
  if (billed.length === 2) return billed.toUpperCase();
  const [, named] = /,\s*([a-z]{2})(?=[\s,]|$)/i.exec(site.address) ?? [];
  if (named) return named.toUpperCase();
  const address = withStateCode(contact?.address as object | null | undefined);
  return contactState({ ...withStateCode(contact), address });
}

/** What the sales tax is asked with. */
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
