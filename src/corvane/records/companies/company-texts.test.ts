/*
 * Checks the texts and the picture that are derived from company records, mainly which source wins
 * when several are filled in. In the category table, a blank category of one space gives way to
 * the place types, and "point_of_interest" has no label, so "food" decides before "bar".
 */
import type { Company, CompanyLocation } from './company';
import { companyCategory, companyPicture, postalAddress } from './company-texts';

/**
 * These helpers fill in the required ids, so each case names only the fields it is about.
 */
const of = (fields: Partial<Company>): Company => ({ id: 1, ...fields });
const at = (fields: Partial<CompanyLocation>) => ({ id: 5, company_id: 1, ...fields });

test.each([
  ['as filed', of({ category: 'Chain' }), at({ placeTypes: ['bar'] }), 'Chain'],
  ['by its place', of({ category: ' ' }), at({ placeTypes: ['lodging'] }), 'Hotel'],
  ['by the first', of({}), at({ placeTypes: ['point_of_interest', 'food', 'bar'] }), 'Restaurant'],
  ['as a record', of({}), at({ placeTypes: [{ place_type: ' Night_Club ' }] }), 'Night Club'],
  ['by Google', of({ prospecting_detail: { google_types: ['steak_house'] } }), null, 'Steakhouse'],
  ['in words', of({ prospecting_detail: { business_type: ' Diner ' } }), at({}), 'Diner'],
  ['unknown', of({}), at({ placeTypes: ['point_of_interest'] }), null],
])('the kind of a venue, %s', (_, company, site, kind) =>
  expect(companyCategory(company, site)).toBe(kind),
);

// An empty `logo_url` isn't null, so it hides the `photo_url` after it and the result is
// undefined.
test.each([
  [of({ logo_url: null, photo_url: 'https://a.example/b.png' }), 'https://a.example/b.png'],
  [of({ prospecting_detail: { photos: ['https://a.example/c.png'] } }), 'https://a.example/c.png'],
  [of({ logo_url: '', photo_url: 'https://a.example/b.png' }), undefined],
  [of({ logo_url: 'avatar.png' }), undefined],
])('the picture of %j', (company, url) => expect(companyPicture(company)).toBe(url));

// Empty and null parts leave no stray comma behind.
test('an address has what is known of it', () => {
  expect(postalAddress(at({ street: '12 Main St', city: '', state: 'IL', zipcode: null }))).toBe(
    '12 Main St, IL',
  );
  expect(postalAddress(null)).toBe('');
});
