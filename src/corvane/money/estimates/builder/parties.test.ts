/*
 * Checks how an estimate's choices and the records on file combine into the company, contact and
 * location shown, and which state's sales tax follows from them. The first table compares ids
 * only, and the second goes on from `partiesOf` to `taxStateOf`.
 */
import type { CompanyLocation } from '@/corvane/records/companies/company';
import type { Contact } from '@/corvane/records/contacts/contact';
import type { Estimate } from '@/corvane/records/estimates/estimate';

import { choiceIn, partiesOf, taxStateOf, type Choice, type OnFile } from './parties';

const nobody: Choice = { company: null, contact: null, location_id: null };
const bob = { id: 8, name: 'Bob' };
const lumen = { id: 1, name: 'Lumen Diner' };
/**
 * The primary contact comes second, so taking simply the first one would fail.
 */
const people = [{ id: 5 }, { id: 6, is_primary: true }] as Contact[];
const site = (id: number, more = {}) => ({ id, company_id: 1, ...more }) as CompanyLocation;
const estimate: Estimate = {
  id: 12,
  company: { id: 2, name: 'Orbit' },
  client: { id: 7, email: 'old@x.com', user: { email: 'ana@x.com' } },
  location_id: 40,
  location: { city: 'Mesa', state: 'Arizona' },
};

// The expected ids are company, contact and location. A missing contact gives undefined, but a
// missing location gives null, as `partiesOf` always returns a site object. Of locations 30, 31
// and 32, the one with a `google_place_id` wins over the one with just a city.
test.each<[string, Choice, OnFile, (number | null | undefined)[]]>([
  [
    'a company whose records aren’t read yet',
    { ...nobody, company: lumen },
    {},
    [1, undefined, null],
  ],
  [
    'its first people and places once they are',
    { ...nobody, company: lumen },
    { people, sites: [site(30), site(31, { city: 'Gary' }), site(32, { google_place_id: 'g' })] },
    [1, 6, 32],
  ],
  [
    'somebody chosen before they came',
    { ...nobody, company: lumen, contact: bob },
    { people },
    [1, 8, null],
  ],
  ['an edited estimate', choiceIn({ estimate }), { estimate, people }, [2, 7, 40]],
  [
    'its own place among others',
    choiceIn({ estimate }),
    { estimate, sites: [site(30), site(40)] },
    [2, 7, 40],
  ],
  ['a place that is gone', choiceIn({ estimate }), { estimate, sites: [site(30)] }, [2, 7, 30]],
  ['another company for it', { ...nobody, company: lumen }, { estimate }, [1, undefined, null]],
  [
    'the contact that it was begun for',
    choiceIn({ client: { id: 9, company: lumen } }),
    {},
    [1, 9, null],
  ],
])('%s', (_, choice, onFile, ids) => {
  const { company, contact, site: place } = partiesOf(choice, onFile);
  expect([company?.id, contact?.id, place.id]).toEqual(ids);
});

// Each row has the expected state, then the location's fields, then the contact's. The location's
// own state comes first, then the code in its address, as in ', AZ 85201', and the contact's state
// last.
test.each<[string, object, object]>([
  ['NV', { state: 'nv', formatted_address: '1 A St, Mesa, AZ 85201' }, {}],
  ['AZ', { state: 'Arizona' }, {}],
  ['AZ', { formatted_address: '400 Main St, Mesa, AZ 85201' }, { state: 'NV' }],
  ['ME', { city: 'Bath' }, { state: 'Maine' }],
  ['NE', {}, { address: { state: 'Nebraska' } }],
  ['', {}, {}],
])('sales tax of %p for %j and %j', (state, place, person) => {
  // No contact is chosen, so Bob is used as the first of the company's people.
  const onFile = { people: [{ ...bob, ...person }], sites: [site(30, place)] };
  expect(taxStateOf(partiesOf({ ...nobody, company: lumen }, onFile))).toBe(state);
});
