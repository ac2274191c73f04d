/*
 * Holds the list of prospects and the work done on many of them at once: scoring, claiming,
 * syncing with Google and looking up people and news. The stored leads are shared with the profile
 * routes, which use askedLead and findPeople from here. A usual path is that a sync adds leads
 * with no score, scoring then fills it in, and the batch lookups add contacts and news. Batches
 * pick their leads by what is still missing, so finished ones drop out of the next run.
 */
import type { ProspectLead } from '@/corvane/customers/prospecting/prospect';

import { nextId, refuse, rowById, takeTime } from '../answers';
import type { Books } from '../books';
import { newsOf, peopleOf, profileOf } from '../books/prospect-profiles';
import { companyOf, restaurantsIn } from '../books/prospects';
import { listAnswer, sentFields } from '../firm-records';
import { luckOf } from '../luck';
import type { Api, Ctx, World } from '../types';

/** Prospects with a Google rating get a full profile. Of the others, only the address is known. */
export const seed = ({ firm }: Books): ProspectLead[] =>
  firm.prospects.map((lead) => ({ ...lead, ...(lead.rating ? profileOf(lead) : {}) }));

/**
 * Handlers write to the row this returns, so they need the stored lead and not a copy from row or
 * shown.
 */
export const askedLead = (c: Ctx) => rowById(c, c.get('world').prospects);

/** A prospect as sent in lists, without its pictures, reviews, news and people. */
function row(lead: ProspectLead): ProspectLead {
  // The five names are taken out just to keep them from rest. A new bulky field must be added
  // here, or lists will send it.
  const { photos, custom_photos, reviews, news, contacts, ...rest } = lead;
  return rest;
}

const STATE = 'IL';
/**
 * The most leads per city up to which a sync adds new ones.
 */
const GOOGLE_HAS = 30;

/**
 * Without a city, leads from the whole state match.
 */
const leadsIn = ({ prospects }: World, city?: string) =>
  prospects.filter((lead) => lead.state === STATE && (!city || lead.city === city));

function scoreOf(lead: ProspectLead) {
  const { rating, id } = lead;
  if (rating == null) {
    refuse(422, 'Too little is known of this restaurant to score it. Rescan it from Google first.');
  }
  // A lead that already has a score gets 1 extra point. The point is added to the formula and not
  // to the old score, so it doesn't build up over repeated runs.
  const again = lead.score == null ? 0 : 1;
  // A rating of 4.5 gives 63. With a draw of 10, the first score is 73.
  return Math.round(Number(rating) * 14 + luckOf(`score ${id}`).whole(0, 28) + again);
}

/** Adds the people who work at a prospect, and returns how many there are. */
export function findPeople({ contacts }: World, lead: ProspectLead): number {
  // The prospect and its company share an id, which is how a contact already on file is found. Its
  // id, or null, is passed on to peopleOf.
  const own = contacts.find(({ company }) => company?.id === lead.id);
  lead.contacts = peopleOf(lead, own?.id ?? null);
  lead.contacts_count = lead.contacts.length;
  return lead.contacts_count;
}

export function paths(api: Api) {
  api.get('/admin/prospecting/leads', (c) =>
    listAnswer(c, c.get('world').prospects, {
      filters: ['city'],
      words: ({ company_name, address }) => [company_name, address],
      shown: row,
    }),
  );

  api.get('/admin/prospecting/leads/cities', (c) => {
    // Counts leads by city within the asked state; leads without a city are left out. The cities
    // with the most leads come first.
    const totals = new Map<string, number>();
    for (const { city, state } of c.get('world').prospects) {
      if (city && state === c.req.query('state')) totals.set(city, (totals.get(city) ?? 0) + 1);
    }
    const cities = [...totals].map(([city, total]) => ({ city, total }));
    return c.json({ data: { cities: cities.sort((a, b) => b.total - a.total) } });
  });

  // Only digits match, so 'cities' can't be read as an id.
  api.get('/admin/prospecting/leads/:id{\\d+}', (c) => c.json({ data: row(askedLead(c)) }));

  api.post('/admin/prospecting/leads/score-batch', async (c) => {
    // Leads without a rating must be left out here, because scoreOf refuses them and would end the
    // batch partway.
    const open = leadsIn(c.get('world')).filter((lead) => lead.score == null && lead.rating);
    // Number turns a missing limit into NaN, for which slice takes no leads.
    const chosen = open.slice(0, Number(sentFields(c).limit));
    await takeTime(c, 2500);
    for (const lead of chosen) lead.score = scoreOf(lead);
    // The waiting count was taken before scoring, so it includes the leads just scored.
    return c.json({ data: { message: `${chosen.length} scored, ${open.length} were waiting.` } });
  });
  api.post('/admin/prospecting/leads/:id/score', async (c) => {
    const lead = askedLead(c);
    await takeTime(c, 1200);
    lead.score = scoreOf(lead);
    return c.json({ data: { score: lead.score } });
  });
  api.post('/admin/prospecting/leads/:id/claim', (c) => {
    const lead = askedLead(c);
    const { name, lastname } = c.get('account');
    // A claim is final here: a second one gets a 409, even from the same person.
    if (lead.project_manager_name) {
      refuse(409, `${lead.project_manager_name} has claimed this lead already.`);
    }
    lead.project_manager_name = `${name} ${lastname}`;
    return c.json({ data: { project_manager_name: lead.project_manager_name } });
  });

  api.post('/admin/prospecting/google/sync', async (c) => {
    const world = c.get('world');
    const { city = 'Chicago', min_rating } = sentFields(c);
    await takeTime(c, 3500);
    const known = leadsIn(world, city);
    // Adds at most 3 leads per sync and stops at 30 for the city. With 10 known it adds 3, with 28
    // it adds 2, and with 30 or more it adds none.
    const count = Math.min(3, Math.max(0, GOOGLE_HAS - known.length));
    // Ids continue from the companies, not the prospects, because each new lead is also stored as
    // a company below. The null score comes last in the object, so that score-batch will pick the
    // lead up.
    const found = restaurantsIn(city, nextId(world.companies), count).map((lead) => ({
      ...lead,
      ...profileOf(lead),
      score: null,
    }));
    world.prospects.push(...found);
    world.companies.push(...found.map(companyOf));
    // The known list was filtered before the push, so new leads aren't counted twice in the
    // totals.
    const updated = known.filter(({ rating }) => Number(rating) >= min_rating).length;
    return c.json({
      data: {
        records_found: updated + count,
        records_new: count,
        records_updated: updated,
      },
    });
  });

  api.post('/admin/prospecting/enrich/apollo/batch', async (c) => {
    const world = c.get('world');
    const { city, limit } = sentFields(c);
    // A count of 0 is treated like a missing one, so a lead for which nobody was found is tried
    // again.
    const open = leadsIn(world, city).filter((lead) => !lead.contacts_count);
    const looked = open.slice(0, limit);
    await takeTime(c, 3000);
    // Leads without a website count as looked at but get no people. If 5 are looked at and 3 have
    // websites, with 2, 4 and 1 people, the answer says 5 found, 3 new and 7 updated.
    const added = looked.filter(({ website }) => website).map((lead) => findPeople(world, lead));
    return c.json({
      data: {
        records_found: looked.length,
        records_new: added.length,
        records_updated: added.reduce((sum, count) => sum + count, 0),
      },
    });
  });

  api.post('/admin/prospecting/enrich/news/batch/scan', async (c) => {
    const { limit } = sentFields(c);
    // Unrated leads are passed over, as they are when scoring.
    const open = leadsIn(c.get('world')).filter((lead) => !lead.news?.length && lead.rating);
    await takeTime(c, 3000);
    for (const lead of open.slice(0, limit)) lead.news = newsOf(lead);
    const count = Math.min(limit, open.length);
    return c.json({ data: { message: `News found for ${count} restaurants.` } });
  });
}
