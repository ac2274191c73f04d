/*
 * Checks how the facts of a business are shortened and joined when parts of its profile are
 * missing.
 */
import { businessFacts } from './business-facts';

test('what there is of a business, without the ornaments of its address', () => {
  // Each section's pairs become an object, so that facts can be checked by label.
  const [general, address] = businessFacts({
    website: 'HTTPS://www.example.com/shop//',
    administrator: { name: 'Dana' },
    address_two: 'Suite 200',
    state: 'IL',
    zip_code: '60612',
  }).map(({ facts }) => Object.fromEntries(facts));
  // The prefixes go whatever their case, but only one of the two final slashes does.
  expect(general).toMatchObject({ Website: 'example.com/shop/', 'State Partner': 'Dana' });
  expect(address).toMatchObject({ Street: 'Suite 200', 'City / State / Zip': 'IL, 60612' });
});
