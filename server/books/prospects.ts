/*
 * Makes the list of possible customers from two sources and converts one back to a company. The
 * firm's own companies without an opportunity keep their ids, while the restaurants get ids in a
 * higher range, so the two don't clash. `makeProspects` joins both, with its own companies first.
 */
import type { ProspectLead } from '@/corvane/customers/prospecting/prospect';
import type { Company } from '@/corvane/records/companies/company';
import type { Opportunity } from '@/corvane/records/opportunities/opportunity';

import { luckOf } from '../luck';
import { addressOf } from '../modules/places';

/**
 * Generates the sales prospects: companies without an opportunity, then some restaurants per city.
 */
export function makeProspects(companies: Company[], opportunities: Opportunity[]): ProspectLead[] {
  // Has a seed of its own, so these draws don't disturb those of the caller.
  const luck = luckOf('prospects');
  const known = new Set(opportunities.map(({ company_id }) => company_id));
  const own = companies
    .filter(({ id }) => !known.has(id))
    .map(({ id, name, phone, locations = [] }, i): ProspectLead => {
      // Only the first location counts. Without one, `place` is undefined and the address fields
      // stay undefined.
      const [place] = locations;
      return {
        id,
        business: name,
        company_name: name,
        address: place?.street,
        city: place?.city,
        state: place?.state,
        zip: place?.zipcode,
        phone,
        rating: luck.whole(34, 49) / 10,
        reviews_count: luck.whole(12, 900),
        score: luck.happens(0.6) ? luck.whole(15, 95) : null,
        ...standing(i % 5 === 4 ? 'contacted' : 'new'),
      };
    });
  // Each city gets a block of 100 ids: 3001 to 3026, 3101 to 3109 and 3201 to 3207. A count above
  // 100 would run into the next block.
  const others = CITIES.flatMap(([city, , count], i) =>
    restaurantsIn(city, FIRST_STRANGER + i * 100, count),
  );
  const [first] = others;
  // Gives the first restaurant a very long name, a manager and a high score. `business` keeps the
  // generated name, so the two names differ for this lead.
  Object.assign(first!, {
    company_name: 'The Grand Assembly Rooms, Supper Club and Rooftop Garden',
    project_manager_name: 'Miriam Castellanos',
    score: 91,
  });
  return [...own, ...others];
}

/** The first id of the generated restaurants. Ids of customers are lower. */
const FIRST_STRANGER = 3001;

/** Converts a prospect to a company with the same id. */
export function companyOf({ id, business: name, phone, ...lead }: ProspectLead): Company {
  const place = { street: lead.address, city: lead.city, state: lead.state, zipcode: lead.zip };
  // A prospect has one address, so the site can reuse the company's id as its own.
  const site = { ...place, id, company_id: id, formatted_address: addressOf(place) };
  return { id, name, phone, status: 'Prospecting', locations: [site] };
}

/**
 * Both fields carry the same status and are set together so that they can't drift apart.
 */
const standing = (status: string) => ({ corvane_status: status, status });

/**
 * Cities in which the firm has looked for customers: name, ZIP code and number of restaurants
 * found.
 */
const CITIES = [
  ['Chicago', '60622', 26],
  ['Evanston', '60201', 9],
  ['Oak Park', '60302', 7],
] as const;

const NAMES =
  'Ember,Little Fig,Saffron,The Anchor,Blue Door,Old Orchard,Sunday Best,Pine & Salt,Magnolia,Second City,Night Heron,Tin Roof'.split(
    ',',
  );
const KINDS = ['Kitchen', 'Supper Club', 'Bar & Grill', 'Trattoria', 'Tavern', 'Brunch House'];
const STREETS = ['N Damen Ave', 'W Division St', 'Sheridan Rd', 'Central St', 'Lake St'];

/** Generates restaurants as found on Google. Every eighth has no rating and no reviews. */
export function restaurantsIn(city: string, firstId: number, count: number): ProspectLead[] {
  // Seeded by the first id alone, so the same start gives the same details whatever the city.
  const luck = luckOf(`restaurants from ${firstId}`);
  // A city outside `CITIES` gets a general ZIP code. The name must match exactly.
  const zip = CITIES.find(([name]) => name === city)?.[1] ?? '60601';
  return Array.from({ length: count }, (_, i): ProspectLead => {
    const id = firstId + i;
    // The name changes with each id and the kind with every twelfth, so 72 ids in a row have
    // different names. For 3001, the remainder 1 gives “Little Fig”, and 250 % 6 = 4 gives
    // “Tavern”.
    const kind = KINDS[Math.floor(id / NAMES.length) % KINDS.length];
    const name = `${NAMES[id % NAMES.length]} ${kind}`;
    // False at positions 5, 13, 21 and so on. Those also get no score, because a score needs a
    // rating here.
    const isKnown = i % 8 !== 5;
    return {
      id,
      business: name,
      company_name: name,
      address: `${luck.whole(100, 4800)} ${luck.pick(STREETS)}`,
      city,
      state: 'IL',
      zip,
      phone: `(773) 555-${String(1000 + (id % 9000))}`,
      rating: isKnown ? luck.whole(36, 49) / 10 : null,
      reviews_count: isKnown ? luck.whole(12, 2400) : 0,
      score: isKnown && luck.happens(0.5) ? luck.whole(15, 95) : null,
      ...standing('new'),
    };
  });
}
