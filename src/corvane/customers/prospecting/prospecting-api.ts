/*
 * Sends the requests for prospecting leads and unwraps the `data` record of their responses. A job
 * on one lead goes through `workOn`, which can compare the lead's profile with the lead it was
 * given to tell whether the job was done. Batch jobs call `start` directly, as they have no single
 * lead to compare. Reviews and articles are added through `createOnce`, with a fresh read of the
 * profile as the list of what exists.
 */
import { type Fields, fieldsOf, isRecord, recordsOf, recordWithId } from '@/core/api/answers';
import { carryOut, deleteRecord } from '@/core/api/carry-out';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { isSame } from '@/core/api/same-record';
import { createOnce } from '@/corvane/kit/data/create-once';

import { INTEL } from './intel';
import type { ProspectArticle, ProspectContact, ProspectLead, ProspectReview } from './prospect';

/** The counts in a prospecting job's response. What they count depends on the job. */
export type Counts = Partial<
  Record<'records_found' | 'records_new' | 'records_updated', number | null>
>;
type Told = { message?: string | null };
/**
 * Makes the id required: a `ProspectReview` may lack one, but a review that was just stored has to
 * have it.
 */
type Stored<Entry> = Entry & { id: number };

export const LEADS_PATH = 'admin/prospecting/leads';
export const CITIES_PATH = 'admin/prospecting/leads/cities';
const leadPath = (leadId: number) => path`admin/prospecting/leads/${leadId}`;
export const profilePath = (leadId: number) => path`admin/prospecting/profile/${leadId}`;

/** The `data` record of a response, or an empty object. */
const dataIn = <Data extends object>(body: unknown) =>
  fieldsOf(fieldsOf(body).data) as Partial<Data>;

/** A long timeout, in ms: the server calls Google, Apollo or Gemini before it responds. */
const JOB = { timeout: 90_000 };

/**
 * Posts an empty object if there are no fields. The result is partial, so callers must allow for
 * each field to be missing.
 */
const start = async <Answer extends object>(place: string, fields: object = {}) =>
  dataIn<Answer>((await api.post(place, fields, JOB)).data);

/**
 * Gives `createOnce` the reviews and articles that the lead has now, rather than those in a lead
 * read earlier.
 */
const readProfile = async (leadId: number) =>
  dataIn<ProspectLead>((await api.get(profilePath(leadId))).data);

/**
 * Starts a server job for one lead. After a lost response, a change in one of the `named` fields
 * counts as success, and the result is empty.
 */
async function workOn<Answer extends object>(
  lead: ProspectLead,
  named: readonly (keyof ProspectLead)[],
  place: string,
  fields?: object,
): Promise<Partial<Answer>> {
  // Filled in by the request below. It stays empty if the response is lost but the profile shows
  // that the job was done. The lead must hold the values from before the job, since they are the
  // baseline: a score of null then and 72 now counts as done.
  let answer: Partial<Answer> = {};
  await carryOut(
    profilePath(lead.id),
    async () => {
      answer = await start<Answer>(place, fields);
    },
    (now) => named.some((name) => !isSame(dataIn<ProspectLead>(now)[name], lead[name])),
  );
  return answer;
}

/** The requests for prospecting leads, which are restaurants that may become customers. */
export const prospectingApi = {
  get: async (leadId: number) => dataIn<ProspectLead>((await api.get(leadPath(leadId))).data),
  score: (lead: ProspectLead) => workOn(lead, ['score'], `${leadPath(lead.id)}/score`),
  claim: (lead: ProspectLead) =>
    workOn(lead, ['project_manager_name'], `${leadPath(lead.id)}/claim`),
  // A change in any one of the three fields is enough, so a rescan that finds just new photos
  // still counts as done.
  rescanGoogle: (lead: ProspectLead) =>
    workOn(lead, ['rating', 'reviews', 'photos'], `${profilePath(lead.id)}/rescan-google`),

  // The batch jobs have no profile to compare with, so a lost response reaches the caller as an
  // error.
  scoreBatch: (limit = 5) => start<Told>('admin/prospecting/leads/score-batch', { limit }),
  scanNewsByState: (workstation_id: number, limit = 4) =>
    start<Told>('admin/prospecting/enrich/news/batch/scan', { workstation_id, limit }),
  enrichContactsBatch: (workstation_id: number, city?: string, limit = 10) =>
    start<Counts>('admin/prospecting/enrich/apollo/batch', { workstation_id, city, limit }),
  scanRestaurants: (workstation_id: number, city?: string, min_rating = 4) =>
    start<Counts>('admin/prospecting/google/sync', { workstation_id, city, min_rating }),

  enrichApollo: (lead: ProspectLead) =>
    workOn(lead, ['contacts'], path`admin/prospecting/enrich/apollo/${lead.id}`),
  // The server may put the notes under `research` or directly in `data`; both come out as one flat
  // record. After a lost response neither is there, and the result is an empty record.
  research: async (lead: ProspectLead): Promise<Fields> => {
    const place = path`admin/prospecting/enrich/research/${lead.id}`;
    const answer: Fields = await workOn(lead, INTEL, place);
    return isRecord(answer.research) ? answer.research : answer;
  },
  checkNews: (lead: ProspectLead) =>
    workOn(lead, ['news', 'news_summary'], path`admin/prospecting/enrich/news/${lead.id}?force=1`),

  // `added` is missing after a lost response, even if the job was done.
  scanMorePhotos: (lead: ProspectLead) =>
    workOn<{ added: number }>(lead, ['photos'], `${profilePath(lead.id)}/photos/scan-more`),
  // The URL identifies the photo, so it is sent in the body of the DELETE request. The photo
  // counts as deleted once the URL is absent from `custom_photos`; a list that is null or missing
  // counts as absent too.
  deletePhoto: (leadId: number, url: string) =>
    carryOut(
      profilePath(leadId),
      () => api.delete(`${profilePath(leadId)}/photos`, { data: { url } }),
      (now) => !dataIn<ProspectLead>(now).custom_photos?.includes(url),
    ),

  // As with the photos, both counts may be missing from the result.
  scanMoreReviews: (lead: ProspectLead, limit = 50) =>
    workOn<{ created: number; skipped: number }>(
      lead,
      ['reviews'],
      `${profilePath(lead.id)}/reviews/scan-more`,
      { limit },
    ),
  summarizeReviews: (lead: ProspectLead) =>
    workOn(lead, ['review_summary'], `${profilePath(lead.id)}/reviews-summary`),
  addReview: (
    leadId: number,
    review: Pick<ProspectReview, 'author_name' | 'rating' | 'text'>,
  ): Promise<Stored<ProspectReview>> =>
    createOnce({
      kind: `review of lead ${leadId}`,
      sent: review,
      make: async () =>
        recordWithId((await api.post(`${profilePath(leadId)}/reviews`, review)).data, 'review'),
      list: async () => recordsOf((await readProfile(leadId)).reviews),
      // The rating is sent but isn't among these words, so two reviews that differ just in stars
      // have the same words.
      inWords: ({ text, author_name }) => [text, author_name],
    }),
  deleteReview: (reviewId: number) =>
    deleteRecord(path`admin/prospecting/profile/reviews/${reviewId}`),

  addNews: (
    leadId: number,
    article: Pick<ProspectArticle, 'title' | 'body' | 'source_url'>,
  ): Promise<ProspectArticle> =>
    createOnce({
      kind: `article of lead ${leadId}`,
      sent: article,
      // The same steps as for a review, but the words are the title and body, and `source_url` is
      // left out of them.
      make: async () =>
        recordWithId((await api.post(`${profilePath(leadId)}/news`, article)).data, 'article'),
      list: async () => recordsOf<ProspectArticle>((await readProfile(leadId)).news),
      inWords: ({ title, body }) => [title, body],
    }),
  deleteNews: (articleId: number) =>
    deleteRecord(path`admin/prospecting/profile/news/${articleId}`),

  addContact: async (leadId: number, contact: Omit<ProspectContact, 'id'>) =>
    dataIn<ProspectContact>((await api.post(`${profilePath(leadId)}/contacts`, contact)).data),
  deleteContact: (contactId: number) =>
    deleteRecord(path`admin/prospecting/profile/contacts/${contactId}`),
};
