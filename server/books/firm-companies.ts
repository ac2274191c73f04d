/*
 * Generates companies with their locations, as sample records and as filler for long lists.
 * `makeCompanies` turns the seeded places and 36 invented ones into companies, then changes some
 * of them in place: first with `foundOnline`, then with a second location. Offers and orders find
 * their customer by name, so the seeded places must keep their names here. `makeStrangers` draws
 * from a `luck` of its own.
 */
import type { Company, PlaceType } from '@/corvane/records/companies/company';

import { DAY, serverTime } from '../clock';
import { luckOf, type Luck } from '../luck';
import { foundOnline } from './found-online';
import { addressOf, seed as seedPlaces, type Place } from '../modules/places';

/**
 * Each kind matches a pattern in `PLACE_TYPES`. A kind without one would leave its venues with
 * just `point_of_interest`.
 */
const KINDS = ['Diner', 'Taproom', 'Bistro', 'Hotel', 'Lounge', 'Pizzeria', 'Club', 'Noodle Bar'];
const NAMES =
  'Juniper,Red Lantern,Mill Street,The Foundry,Silver Birch,Cardinal,Lakeshore,Old Mint,Paper Crane,Fifth Ward,Amber,Wren & Co.'.split(
    ',',
  );
const TOWNS = [
  ['Evanston', 'IL', '60201'],
  ['Oak Park', 'IL', '60302'],
  ['Madison', 'WI', '53703'],
  ['Gary', 'IN', '46402'],
  ['Aurora', 'IL', '60505'],
] as const;

/** Google's place types, each with a pattern for the names of its venues. */
const PLACE_TYPES: [RegExp, string][] = [
  [/Banquet Hall/, 'banquet_hall'],
  [/Hotel/, 'lodging'],
  [/Taproom|Rail/, 'bar'],
  [/Brewery/, 'pub'],
  [/Lounge|Club/, 'night_club'],
  [/Steakhouse/, 'steak_house'],
  [/Pizzeria/, 'pizza_restaurant'],
  [/Noodle/, 'japanese_restaurant'],
  [/Taqueria/, 'mexican_restaurant'],
  [/Coffee/, 'coffee_shop'],
  [/Diner|Pancakes/, 'american_restaurant'],
  [/Bistro|Grill/, 'restaurant'],
];

/**
 * Keeps every match, not just the first, and matches case-sensitively. 'Old Mint Noodle Bar' gets
 * `point_of_interest` and `japanese_restaurant`; the word 'Bar' adds nothing.
 */
const placeTypesOf = (name: string): PlaceType[] => [
  { place_type: 'point_of_interest' },
  ...PLACE_TYPES.filter(([kind]) => kind.test(name)).map(([, place_type]) => ({ place_type })),
];

/** The firm's sample customers and prospects. */
export function makeCompanies(luck: Luck): Company[] {
  // Steps of 3 through the eight kinds give each name three different ones: 'Juniper' becomes a
  // Diner, a Hotel and a Club. The phone numbers end in 0200 to 0235, without repeats.
  const others = NAMES.flatMap((name, i) =>
    [0, 1, 2].map((n): Place => {
      const [city, state, zipcode] = luck.pick(TOWNS);
      return {
        google_place_id: null,
        google_business_name: `${name} ${KINDS[(i + n * 3) % KINDS.length]}`,
        phone: `(312) 555-0${200 + i * 3 + n}`,
        street: `${luck.whole(12, 980)} ${luck.pick(['Main St', 'Lake Ave', 'Ridge Rd'])}`,
        city,
        state,
        zipcode,
      };
    }),
  );
  const companies = [...seedPlaces(), ...others].map(({ phone, ...place }, i): Company => ({
    id: i + 1,
    name: place.google_business_name,
    phone,
    status: luck.pick(['Prospecting', 'In Progress', 'Won', 'Lost', null]),
    locations: [
      {
        ...place,
        formatted_address: addressOf(place),
        id: 500 + i,
        company_id: i + 1,
        placeTypes: placeTypesOf(place.google_business_name!),
        created_at: serverTime(luck.whole(20, 700) * DAY),
      },
    ],
  }));
  for (const company of companies.filter(({ id }) => id % 3 === 1)) {
    company.prospecting_detail = foundOnline(company);
  }
  // Picks ids 4, 10, 16 and so on. The loop above picks these too, so `foundOnline` has seen them
  // with a single location.
  for (const company of companies.filter(({ id }) => id % 6 === 4)) addSecondPlace(company);
  return companies;
}

/**
 * Appends to the company's own array. The company needs a location already, because reading the
 * name of a missing `first` throws. Company 4 gets location 904 at 28 Harbor Dr.
 */
function addSecondPlace({ id, locations = [] }: Company) {
  const [first] = locations;
  const place = { street: `${id * 7} Harbor Dr`, city: 'Evanston', state: 'IL', zipcode: '60202' };
  locations.push({
    ...place,
    id: 900 + id,
    company_id: id,
    name: `${first!.google_business_name} North`,
    formatted_address: addressOf(place),
    placeTypes: first!.placeTypes,
    created_at: serverTime(12 * DAY),
  });
}

/** Generates `count` more companies without any history with the firm, to test long lists. */
export function makeStrangers(count: number): Company[] {
  const luck = luckOf('strangers');
  return Array.from({ length: count }, (_, i): Company => {
    // Starts far above the ids of `makeCompanies`, which count from 1. The location reuses this
    // id.
    const id = 10_001 + i;
    const [city, state, zipcode] = luck.pick(TOWNS);
    const name = `${luck.pick(NAMES)} ${luck.pick(KINDS)} ${i + 1}`;
    const place = { street: `${luck.whole(12, 980)} Main St`, city, state, zipcode };
    return {
      id,
      name,
      phone: `(312) 5${String(luck.whole(10, 99))}-${String(1000 + (i % 9000))}`,
      status: 'Prospecting',
      locations: [
        {
          ...place,
          id,
          company_id: id,
          formatted_address: addressOf(place),
          placeTypes: placeTypesOf(name),
          created_at: serverTime(luck.whole(1, 900) * DAY),
        },
      ],
    };
  });
}
