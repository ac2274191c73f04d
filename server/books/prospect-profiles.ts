/*
 * Fills in a bare prospect with the details that a search, a look at past contact, or research
 * would add. `profileOf` builds on `googleFacts` and, for some leads, on `researchOf`; these in
 * turn reshape what `foundOnline` and `aiProfile` return for a company. The results are partial
 * leads that hold only the added fields, and the lead passed in isn't changed. Seeds contain the
 * lead's id or name, so repeated calls agree.
 */
import type {
  ProspectArticle,
  ProspectContact,
  ProspectLead,
} from '@/corvane/customers/prospecting/prospect';

import { DAY, serverTime } from '../clock';
import { luckOf } from '../luck';
import { personOf } from './firm-people';
import { aiProfile, foundOnline } from './found-online';

/**
 * Gives just enough of a company for `foundOnline` and `aiProfile`. A missing name becomes empty
 * text, because `foundOnline` calls `toLowerCase` on it. The `companyOf` in prospects.ts is
 * another function, which also converts the address.
 */
const companyOf = ({ id, company_name }: ProspectLead) => ({ id, name: company_name ?? '' });

/** Generates Google's data about a restaurant. Photos are given by file name. */
export function googleFacts(lead: ProspectLead): Partial<ProspectLead> {
  const luck = luckOf(`google ${lead.id}`);
  // These values follow from the name, while those drawn from `luck` follow from the id. Two leads
  // with the same name therefore share ratings but not coordinates.
  const { website, photos, reviews = [], rating, reviews_count } = foundOnline(companyOf(lead));
  // A rating that the lead already has wins, so list and details agree. The count uses `||` rather
  // than `??`, because unrated restaurants have 0 reviews, and that 0 has to be replaced as well.
  // The website loses its scheme. Latitude lies between 41.85 and 42.05, and longitude between
  // -87.80 and -87.62.
  return {
    website: website?.replace('https://', ''),
    photos,
    rating: lead.rating ?? rating,
    reviews_count: lead.reviews_count || reviews_count,
    price_level: luck.whole(1, 4),
    google_types: ['restaurant', 'american_restaurant', 'bar', 'point_of_interest', 'food'],
    lat: luck.whole(41_850, 42_050) / 1000,
    lng: -luck.whole(87_620, 87_800) / 1000,
    reviews: reviews!.map((review, i) => ({
      ...review,
      rating: Number(review.rating),
      relative_time: `${i + 2} months ago`,
      source: 'google',
    })),
  };
}

/** Generates the profile of a prospect that the firm has looked into before. */
export function profileOf(lead: ProspectLead): Partial<ProspectLead> {
  const luck = luckOf(`profile ${lead.id}`);
  // True for a lead that was contacted. It then has one quote, a last contact 40 days ago and a
  // note, but still no orders and no revenue.
  const isCustomerOnce = lead.corvane_status === 'contacted';
  // Research is included for odd ids only, so there are profiles both with and without it.
  // Facebook followers can be null as well as 0, and the two mean different things: no figure, and
  // nobody.
  return {
    ...googleFacts(lead),
    custom_photos: [`capitone-${lead.id}-1x1.svg`],
    yelp_url: 'https://www.example.com/yelp',
    yelp_rating: luck.whole(30, 48) / 10,
    yelp_reviews: luck.whole(20, 1800),
    tripadvisor_rank: `#${luck.whole(3, 400)} of 6,214 restaurants in ${lead.city}`,
    instagram_followers: luck.whole(300, 42_000),
    facebook_followers: luck.happens(0.7) ? luck.whole(0, 9000) : null,
    corvane_order_count: 0,
    corvane_quote_count: isCustomerOnce ? 1 : 0,
    corvane_total_revenue: 0,
    corvane_last_contact: isCustomerOnce ? serverTime(40 * DAY) : null,
    corvane_contact_notes: isCustomerOnce
      ? 'Asked for cloth samples, and wants to hear from us after the summer.'
      : null,
    ...(lead.id % 2 ? researchOf(lead) : {}),
  };
}

/**
 * Generates AI research about a prospect. The objections have different shapes, as real AI output
 * does.
 */
export function researchOf(lead: ProspectLead): Partial<ProspectLead> {
  // These three texts don't depend on the draws in `aiProfile`, so they are the same for every
  // lead.
  const { talking_points, pain_relevance, sales_strategy } = aiProfile(companyOf(lead));
  // One objection has its text under `pushback`, the other under `text`, so readers must handle
  // both keys. `awards` is a list here but a single text in `aiProfile`, and the events are one
  // text divided by bullets.
  return {
    pain_relevance,
    sales_strategy,
    talking_points,
    objections: [
      { pushback: 'Our seats are only four years old.' },
      { text: 'We can’t close for a renovation.' },
    ],
    known_events: 'Jazz on Thursdays • Brunch with a fixed menu on Sundays',
    awards: ['Best Neighborhood Restaurant 2024'],
    media_mentions: [{ summary: 'A page about its patio in a city magazine.' }],
  };
}

/**
 * Generates two people who work at a prospect. The owner is linked to the firm's contact
 * `personId`.
 */
export function peopleOf(lead: ProspectLead, personId: number | null): ProspectContact[] {
  // The seed has its own wording, so these people don't change when the draws for the profile do.
  const luck = luckOf(`people of lead ${lead.id}`);
  const place = lead.company_name ?? '';
  return [0, 1].map((i): ProspectContact => {
    // Drawn once per person, so that name, email and profile address match.
    const { name, lastname } = personOf(luck);
    const isOwner = i === 0;
    // Ids stay apart between leads: 3001 has 30010 and 30011. The owner has no `role`, and the
    // manager has no photo, phone or education, so a view has to cope with gaps in either.
    // `personId` may be null, and then nobody is linked.
    return {
      id: lead.id * 10 + i,
      person_id: isOwner ? personId : null,
      name: `${name} ${lastname}`,
      headline: isOwner ? `Owner and host at ${place}` : 'Runs the floor and the bar',
      photo_url: isOwner ? `persona-${lead.id}.svg` : null,
      role: isOwner ? null : 'general manager',
      is_decision_maker: isOwner,
      seniority: isOwner ? 'owner' : 'manager',
      email: `${name}.${lastname}@example.com`.toLowerCase(),
      phone: isOwner ? lead.phone : null,
      linkedin: `www.example.com/in/${name}-${lastname}`.toLowerCase(),
      city: lead.city,
      state: lead.state,
      country: 'United States',
      departments: ['Operations', 'Purchasing'],
      employment_history: [
        { title: isOwner ? 'Owner' : 'General manager', organization_name: place, current: true },
        { title: 'Floor manager', organization_name: 'Lakeside Hospitality' },
      ],
      education: isOwner
        ? [{ school_name: 'Kendall College', degree: 'BA', field_of_study: 'Hospitality' }]
        : [],
    };
  });
}

/**
 * The second article has no picture, and its address has no scheme, so both fields need handling
 * that allows for this.
 */
export const newsOf = ({ id, company_name, city }: ProspectLead): ProspectArticle[] => [
  {
    id: id * 10,
    title: `${company_name} plans a new dining room`,
    body: 'The owners told the paper that they mean to renew the seating before the winter, and to stay open while it is done.',
    image_url: `reservado-${id}-3x2.svg`,
    published_at: 'May 12, 2026',
    source: 'gemini',
    source_url: 'https://www.example.com/news/dining-room',
  },
  {
    id: id * 10 + 1,
    title: `Where to eat in ${city} with a large party`,
    body: 'Long benches and a patient kitchen make it a good place for twelve.',
    published_at: 'March 2, 2026',
    source: 'gemini',
    source_url: 'www.example.com/news/large-parties',
  },
];
