/*
 * Answers place searches from a fixed list of sample businesses. At the start, seed turns the rows
 * into the world's places, which both routes read. A client first asks for suggestions and then
 * sends the place_id of the chosen one to get its details. The formatted address isn't stored:
 * addressOf composes it for each answer.
 */
import type { PlaceDetails, PlaceSuggestion } from '@/corvane/records/places/places';

import { hasWords, refuse } from '../answers';
import type { Api } from '../types';

/**
 * Leaves out the formatted address, which is derived from the other fields and so can't contradict
 * them.
 */
export type Place = Omit<PlaceDetails, 'formatted_address'>;

/**
 * The columns are the name, phone, street, city, state, zip code, latitude and longitude, and seed
 * reads them by position. Swapping two of the text columns would still pass the type check. The
 * phone may be null.
 */
const SAMPLES: [string, string | null, string, string, string, string, number, number][] = [
  [
    'Lumen Diner',
    '(312) 555-0101',
    '1420 W Fulton St',
    'Chicago',
    'IL',
    '60607',
    41.8867,
    -87.6633,
  ],
  [
    'The Copper Rail',
    '(312) 555-0102',
    '233 N Wells St',
    'Chicago',
    'IL',
    '60606',
    41.8866,
    -87.634,
  ],
  [
    'Harbor & Pine Grill',
    '(773) 555-0103',
    '3711 N Broadway',
    'Chicago',
    'IL',
    '60613',
    41.9494,
    -87.6491,
  ],
  [
    'Marigold Taqueria',
    '(773) 555-0104',
    '1758 W 18th St',
    'Chicago',
    'IL',
    '60608',
    41.8579,
    -87.671,
  ],
  [
    'Oak Street Coffee',
    '(312) 555-0105',
    '47 E Oak St',
    'Chicago',
    'IL',
    '60611',
    41.9008,
    -87.6259,
  ],
  [
    'Northgate Bowling Lanes',
    '(847) 555-0106',
    '880 Milwaukee Ave',
    'Glenview',
    'IL',
    '60025',
    42.0731,
    -87.8448,
  ],
  [
    'Prairie Star Steakhouse',
    '(630) 555-0107',
    '12 S Main St',
    'Naperville',
    'IL',
    '60540',
    41.7722,
    -88.1479,
  ],
  [
    'Blue Heron Hotel',
    '(414) 555-0108',
    '610 N Water St',
    'Milwaukee',
    'WI',
    '53202',
    43.0378,
    -87.9096,
  ],
  [
    'Casa Verano Restaurant and Banquet Hall',
    '(708) 555-0109',
    '5900 W Cermak Rd',
    'Cicero',
    'IL',
    '60804',
    41.8514,
    -87.7731,
  ],
  ['Sable Lounge', null, '2109 S Wabash Ave', 'Chicago', 'IL', '60616', 41.8538, -87.6252],
  [
    'Corner Booth Pancakes',
    '(219) 555-0111',
    '305 Ridge Rd',
    'Munster',
    'IN',
    '46321',
    41.5645,
    -87.5125,
  ],
  [
    'Union Hall Brewery',
    '(815) 555-0112',
    '150 N Chicago St',
    'Joliet',
    'IL',
    '60432',
    41.5273,
    -88.0817,
  ],
];

export function seed() {
  // Ids come from the position in the list, counted from 1, so the twelfth row becomes place-12. A
  // row inserted in the middle would change the ids of all rows after it.
  return SAMPLES.map(
    (
      [google_business_name, phone, street, city, state, zipcode, latitude, longitude],
      i,
    ): Place => ({
      google_place_id: `place-${i + 1}`,
      google_business_name,
      phone,
      street,
      city,
      state,
      zipcode,
      latitude,
      longitude,
    }),
  );
}

/**
 * The state and the zip code stand together without a comma, and the country is the same for all
 * places.
 */
export const addressOf = ({ street, city, state, zipcode }: Place) =>
  `${street}, ${city}, ${state} ${zipcode}, USA`;

/**
 * The fallbacks turn a missing id or name into text, as a suggestion has to have both.
 */
const suggestion = (place: Place): PlaceSuggestion => ({
  place_id: place.google_place_id ?? '',
  name: place.google_business_name ?? '',
  formatted_address: addressOf(place),
});

export function paths(api: Api) {
  api.get('/admin/places/autocomplete', (c) => {
    const { input = '' } = c.req.query();
    // Blank input finds nothing, because the trimmed text is then empty and counts as false. Other
    // input is compared with the name and the full address, so a city or a street can lead to a
    // place as well.
    const asked = c
      .get('world')
      .places.filter(
        (place) => input.trim() && hasWords(input, [place.google_business_name, addressOf(place)]),
      );
    // Matches stay in the order of the list, without any ranking, and only the first five are
    // sent.
    return c.json({ data: asked.slice(0, 5).map(suggestion) });
  });

  api.get('/admin/places/details', (c) => {
    const id = c.req.query('place_id');
    // A request without a place_id also ends in the 404, as undefined equals none of the seeded
    // ids.
    const place =
      c.get('world').places.find(({ google_place_id }) => google_place_id === id) ??
      refuse(404, 'Place not found.');
    return c.json({ data: { ...place, formatted_address: addressOf(place) } });
  });
}
