/*
 * Builds and maintains the full profile of a prospect: photos, reviews, news, contacts and
 * research. Handlers find the stored lead with askedLead, change it in place and answer with the
 * part that changed. Pictures are stored by name and turned into addresses on the way out. Entries
 * that users add carry the source 'manual', which is how the Google and news rescans know what to
 * keep when they replace generated entries.
 */
import type {
  ProspectArticle,
  ProspectContact,
  ProspectLead,
  ProspectReview,
} from '@/corvane/customers/prospecting/prospect';

import { checkFields, found, isBlank, refuse, takeTime } from '../answers';
import { aiProfile } from '../books/found-online';
import { googleFacts, newsOf, researchOf } from '../books/prospect-profiles';
import { serverTime } from '../clock';
import { sentFields } from '../firm-records';
import type { Api, Ctx } from '../types';
import { imageAddress } from './images';
import { askedLead, findPeople } from './prospects';

type Entry = ProspectReview | ProspectArticle | ProspectContact;
type List = 'reviews' | 'news' | 'contacts';

/**
 * A missing list becomes an empty one, so the app gets an array either way.
 */
const addressesOf = (c: Ctx, names: ProspectLead['photos']) =>
  (names ?? []).map((name) => imageAddress(c, name));

/**
 * Copies the lead and its nested entries rather than writing addresses into them, because the
 * stored names are needed again for later requests. Missing news or contacts stay undefined,
 * unlike the two photo lists.
 */
const shown = (c: Ctx, lead: ProspectLead): ProspectLead => ({
  ...lead,
  photos: addressesOf(c, lead.photos),
  custom_photos: addressesOf(c, lead.custom_photos),
  news: lead.news?.map((article) => ({
    ...article,
    image_url: imageAddress(c, article.image_url ?? null),
  })),
  contacts: lead.contacts?.map((contact) => ({
    ...contact,
    photo_url: imageAddress(c, contact.photo_url ?? null),
  })),
});

/** Lowest id of entries that users add. The ids of generated entries are much lower. */
const FIRST_ADDED = 900_000;

/** Adds a user's entry at the start of one of the prospect's lists. */
function add<Row extends Entry>(c: Ctx, name: List, entry: Omit<Row, 'id'>) {
  // Ids are collected from this list across all prospects, not just the asked one, because remove
  // finds an entry by its id alone. If no entry is above 900000, the first added one gets 900001.
  const ids = c.get('world').prospects.flatMap((lead) => (lead[name] ?? []).map(({ id }) => id));
  const id = Math.max(FIRST_ADDED, ...ids.map(Number)) + 1;
  // The id and source come after the spread, so fields of the same name in the request can't
  // replace them.
  const stored = { ...entry, id, source: 'manual' };
  const lead = askedLead(c);
  // The new entry goes into a new array, ahead of the existing ones.
  Object.assign(lead, { [name]: [stored, ...(lead[name] ?? [])] });
  return c.json({ data: stored }, 201);
}

function remove(c: Ctx, name: List) {
  // The path has no prospect id here, so the entry's id must also lead to its owner. The parameter
  // is text and needs Number for the strict comparison.
  const isAsked = ({ id }: Entry) => id === Number(c.req.param('id'));
  const lead = found(c.get('world').prospects.find((one) => one[name]?.some(isAsked)));
  Object.assign(lead, { [name]: (lead[name] as Entry[]).filter((entry) => !isAsked(entry)) });
  return c.json({ success: true });
}

const PROFILE = '/admin/prospecting/profile';
const ENRICH = '/admin/prospecting/enrich';

export function paths(api: Api) {
  api.get(`${PROFILE}/:id`, (c) => c.json({ data: shown(c, askedLead(c)) }));

  api.post(`${PROFILE}/:id/rescan-google`, async (c) => {
    const lead = askedLead(c);
    await takeTime(c, 2000);
    // Manual reviews are picked out before the assignment below, which overwrites lead.reviews.
    const byHand = (lead.reviews ?? []).filter(({ source }) => source === 'manual');
    const facts = googleFacts(lead);
    // The last argument wins over the reviews inside facts, so manual reviews survive and come
    // first.
    Object.assign(lead, facts, { reviews: [...byHand, ...(facts.reviews ?? [])] });
    return c.json({ data: { id: lead.id } });
  });

  api.post(`${PROFILE}/:id/photos/scan-more`, async (c) => {
    const lead = askedLead(c);
    await takeTime(c, 1500);
    // The names follow from the lead's id: lead 7 gets taburete-8-1x1.svg, mesa-8-1x1.svg and
    // banco-8-1x1.svg. A second scan makes the same names, finds them listed and adds 0.
    const more = ['taburete', 'mesa', 'banco'].map((kind) => `${kind}-${lead.id + 1}-1x1.svg`);
    const added = more.filter((name) => !lead.photos?.includes(name));
    lead.photos = [...(lead.photos ?? []), ...added];
    return c.json({ data: { photos: addressesOf(c, lead.photos), added: added.length } });
  });
  api.delete(`${PROFILE}/:id/photos`, (c) => {
    const lead = askedLead(c);
    const { url } = sentFields(c);
    // The app knows a photo by its address and the lead stores a name, so each name is turned into
    // its address before comparing. Only custom photos can be deleted this way.
    lead.custom_photos = lead.custom_photos?.filter((name) => imageAddress(c, name) !== url);
    return c.json({ data: { custom_photos: addressesOf(c, lead.custom_photos) } });
  });

  api.post(`${PROFILE}/:id/reviews/scan-more`, async (c) => {
    const lead = askedLead(c);
    await takeTime(c, 2000);
    const listed = lead.reviews ?? [];
    const all = googleFacts(lead).reviews ?? [];
    // Matching is by id, and listed reviews are left as they are. If 5 are generated and 3 of
    // those are listed, 2 are created and 3 skipped.
    const created = all.filter(({ id }) => !listed.some((review) => review.id === id));
    lead.reviews = [...listed, ...created];
    const skipped = all.length - created.length;
    return c.json({ data: { reviews: lead.reviews, created: created.length, skipped } });
  });
  api.post(`${PROFILE}/:id/reviews-summary`, async (c) => {
    const lead = askedLead(c);
    // Checked before the wait, so a lead without reviews is refused at once.
    if (!lead.reviews?.length) refuse(422, 'There are no reviews to summarize.');
    await takeTime(c, 2500);
    lead.review_summary = `Guests of ${lead.company_name} praise the kitchen. Two of ${lead.reviews.length} reviews mention worn seats.`;
    return c.json({ data: { review_summary: lead.review_summary } });
  });
  api.post(`${PROFILE}/:id/reviews`, (c) => {
    const { author_name, rating, text } = sentFields(c);
    // The rating is optional, but one that is sent must lie from 1 to 5. Writing the range as a
    // negated test also rejects text such as 'abc', for which both comparisons are false.
    checkFields({
      text: isBlank(text) && 'The text field is required.',
      rating: rating != null && !(rating >= 1 && rating <= 5) && 'The rating goes from 1 to 5.',
    });
    return add<ProspectReview>(c, 'reviews', {
      author_name,
      rating,
      text,
      published_at: serverTime(),
    });
  });
  api.delete(`${PROFILE}/reviews/:id`, (c) => remove(c, 'reviews'));

  api.post(`${PROFILE}/:id/news`, (c) => {
    const { title, body, source_url } = sentFields(c);
    checkFields({
      title: isBlank(title) && 'The title field is required.',
      body: isBlank(body) && 'The body field is required.',
    });
    // Articles keep just the first ten characters of the server time, while reviews store the
    // whole value.
    const published_at = serverTime().slice(0, 10);
    return add<ProspectArticle>(c, 'news', { title, body, source_url, published_at });
  });
  api.delete(`${PROFILE}/news/:id`, (c) => remove(c, 'news'));

  api.post(`${PROFILE}/:id/contacts`, (c) => add<ProspectContact>(c, 'contacts', sentFields(c)));
  api.delete(`${PROFILE}/contacts/:id`, (c) => remove(c, 'contacts'));

  // The digits-only pattern keeps this route from taking 'batch' as an id, a path that the
  // prospects module handles.
  api.post(`${ENRICH}/apollo/:id{\\d+}`, async (c) => {
    const lead = askedLead(c);
    await takeTime(c, 2000);
    if (!lead.website) {
      refuse(422, 'Apollo needs the restaurant’s website. Rescan it from Google first.');
    }
    return c.json({ data: { added: findPeople(c.get('world'), lead) } });
  });
  api.post(`${ENRICH}/research/:id{\\d+}`, async (c) => {
    const lead = askedLead(c);
    await takeTime(c, 4000);
    // The same object is merged into the lead and sent back, so the answer matches what is stored.
    const research = researchOf(lead);
    Object.assign(lead, research);
    return c.json({ data: { research } });
  });
  api.post(`${ENRICH}/news/:id{\\d+}`, async (c) => {
    const lead = askedLead(c);
    await takeTime(c, 3000);
    // Generated articles are replaced and manual ones are kept in front, so repeated scans don't
    // pile up generated news.
    const byHand = (lead.news ?? []).filter(({ source }) => source === 'manual');
    lead.news = [...byHand, ...newsOf(lead)];
    lead.news_summary = aiProfile({ id: lead.id, name: lead.company_name ?? '' }).news_summary;
    // Counts the whole list after the scan, manual articles included.
    return c.json({ data: { found: lead.news.length } });
  });
}
