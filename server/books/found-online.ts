/*
 * Makes up what can be learned about a venue from outside, in two independent parts: its public
 * listing and a written profile. Each part seeds its own `luck` with the venue's name, so asking
 * again gives the same answer, and neither part affects the other. Ids of pictures and reviews are
 * derived from the company's id instead.
 */
import type { Company } from '@/corvane/records/companies/company';
import type { ProspectingDetail } from '@/corvane/records/companies/prospecting-detail';

import { luckOf } from '../luck';
import { personOf } from './firm-people';

/**
 * The ratings and texts are the same for every venue; only the authors vary. One entry has no
 * text, as with a rating left without a comment.
 */
const REVIEWS = [
  [5, 'Lovely booths by the window, and the staff remembered us from last year.'],
  [4, 'Good food, quick service. The corner table wobbles.'],
  [
    3,
    'We waited for half an hour, but the brunch made up for it. The bar stools have seen better days: two of them were torn, and one was taped over.',
  ],
  [5, null],
  [2, 'Nice place, but the seats are so worn that you sit on the frame.'],
] as const;

/**
 * The order matters, because a venue shows the first four to seven of these.
 */
const KINDS = ['reservado', 'banco', 'mesa', 'silla', 'taburete', 'telas', 'sofa'];

/** Generates what is publicly known of a venue: website, photos, ratings and reviews. */
export function foundOnline({ id, name }: Company): ProspectingDetail {
  const luck = luckOf(`${name} online`);
  // The id is part of the file name, so venues get different pictures of the same kind: id 3 gives
  // `reservado-21-1x1.svg`.
  const picture = (kind: string) => `${kind}-${id * 7}-1x1.svg`;
  // The website turns each run of characters other than a to z into one hyphen, so “Pine & Salt
  // Tavern” becomes `pine-salt-tavern`. The name must not be null here.
  return {
    enrichment_status: 'completed',
    website: `https://www.example.com/${name!.toLowerCase().replace(/[^a-z]+/g, '-')}`,
    photos: KINDS.slice(0, luck.whole(4, 7)).map(picture),
    custom_photos: [picture('reservado'), picture('capitone')],
    rating: luck.whole(34, 49) / 10,
    reviews_count: luck.whole(12, 900),
    reviews: REVIEWS.map(([rating, text], i) => {
      const { name: first, lastname } = personOf(luck);
      // Ids stay unique between venues while there are at most ten reviews each: company 12 has
      // 120 to 124.
      return { id: id * 10 + i, author_name: `${first} ${lastname[0]}.`, rating, text };
    }),
    review_summary:
      'Guests praise the food and the window booths. Several mention worn seats and a wobbling table.',
  };
}

/** Generates the company profile that an AI writes on request. */
export function aiProfile({ id, name, locations = [] }: Company): ProspectingDetail {
  const luck = luckOf(`${name} profile`);
  const owner = personOf(luck);
  // The number of locations is counted from the company, and is 0 if it comes without any. Only
  // odd ids have an award, so both cases occur.
  return {
    founded_year: luck.whole(1962, 2019),
    main_person: `${owner.name} ${owner.lastname}`,
    main_person_role: 'Owner',
    locations_count: locations.length,
    awards: id % 2 ? 'Best Neighborhood Restaurant 2024' : null,
    editorial_summary: `${name} is a family-run venue that is full on most evenings. It seats about ${luck.whole(60, 180)} guests.`,
    news_summary:
      'The owners told a local paper that they mean to renew the dining room this year.',
    talking_points: [
      'Ask how the window booths have held up since the last renovation.',
      'Reviews mention worn seats: offer a visit with cloth samples.',
      'They close on Mondays, which leaves a day for the installation.',
    ],
    pain_relevance: 'Worn seats cost them reviews. New foam and covers take two closed Mondays.',
    sales_strategy: 'Call on a weekday before 11, and offer a free measure of the room.',
  };
}
