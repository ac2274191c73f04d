import { fieldsOf, isRecord, recordsOf, type Fields } from '@/core/api/answers';
import { deleteRecord } from '@/core/api/carry-out';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { createOnce } from '@/corvane/kit/data/create-once';
import { createdRecord } from '@/corvane/kit/data/created-record';

import type { ProspectArticle, ProspectLead, ProspectReview } from './prospect';

/** How many places a job found, and how many of them were new or have changed. */
export type Counts = Partial<
  Record<'records_found' | 'records_new' | 'records_updated', number | null>
>;
type Told = { message?: string | null };
type Stored<Entry> = Entry & { id: number };

export const LEADS_PATH = 'admin/prospecting/leads';
export const CITIES_PATH = 'admin/prospecting/leads/cities';
const leadPath = (leadId: number) => path`admin/prospecting/leads/${leadId}`;
export const profilePath = (leadId: number) => path`admin/prospecting/profile/${leadId}`;

/** The record of an answer. One without any tells nothing. */
const dataIn = <Data extends object>(body: unknown) =>
  fieldsOf(fieldsOf(body).data) as Partial<Data>;

/** The server asks Google, Apollo or Gemini before it answers. */
const JOB = { timeout: 90_000 };

const start = async <Answer extends object>(place: string, fields: object = {}) =>
  dataIn<Answer>((await api.post(place, fields, JOB)).data);

const readProfile = async (leadId: number) =>
  dataIn<ProspectLead>((await api.get(profilePath(leadId))).data);

/** What can be asked of the server about restaurants that may become customers. */
export const prospectingApi = {
  profile: readProfile,
  /** What has changed of the lead by it. */
  score: (leadId: number) => start<ProspectLead>(`${leadPath(leadId)}/score`),
  claim: (leadId: number) => start<ProspectLead>(`${leadPath(leadId)}/claim`),
  rescanGoogle: (leadId: number) => start(`${profilePath(leadId)}/rescan-google`),

  scoreBatch: (limit = 5) => start<Told>('admin/prospecting/leads/score-batch', { limit }),
  scanNewsByState: (workstation_id: number, limit = 4) =>
    start<Told>('admin/prospecting/enrich/news/batch/scan', { workstation_id, limit }),
  enrichContactsBatch: (workstation_id: number, city?: string, limit = 10) =>
    start<Counts>('admin/prospecting/enrich/apollo/batch', { workstation_id, city, limit }),
  scanRestaurants: (workstation_id: number, city?: string, min_rating = 4) =>
    start<Counts>('admin/prospecting/google/sync', { workstation_id, city, min_rating }),

  enrichApollo: (leadId: number) => start(path`admin/prospecting/enrich/apollo/${leadId}`),
  research: async (leadId: number): Promise<Fields> => {
    const answer: Fields = await start(path`admin/prospecting/enrich/research/${leadId}`);
    return isRecord(answer.research) ? answer.research : answer;
  },
  checkNews: (leadId: number) => start(path`admin/prospecting/enrich/news/${leadId}?force=1`),

  scanMorePhotos: (leadId: number) =>
    start<Pick<ProspectLead, 'photos'> & { added: number }>(
      `${profilePath(leadId)}/photos/scan-more`,
    ),
  deletePhoto: async (leadId: number, url: string) =>
    dataIn<ProspectLead>(
      (await api.delete(`${profilePath(leadId)}/photos`, { data: { url } })).data,
    ),

  scanMoreReviews: (leadId: number, limit = 50) =>
    start<Pick<ProspectLead, 'reviews'> & { created: number; skipped: number }>(
      `${profilePath(leadId)}/reviews/scan-more`,
      { limit },
    ),
  summarizeReviews: (leadId: number) =>
    start<Pick<ProspectLead, 'review_summary'>>(`${profilePath(leadId)}/reviews-summary`),
  addReview: (
    leadId: number,
    review: Pick<ProspectReview, 'author_name' | 'rating' | 'text'>,
  ): Promise<Stored<ProspectReview>> =>
    createOnce({
      kind: `review of lead ${leadId}`,
      sent: review,
      make: async () =>
        createdRecord((await api.post(`${profilePath(leadId)}/reviews`, review)).data, 'review'),
      list: async () => recordsOf((await readProfile(leadId)).reviews),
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
      make: async () =>
        createdRecord((await api.post(`${profilePath(leadId)}/news`, article)).data, 'article'),
      list: async () => recordsOf<ProspectArticle>((await readProfile(leadId)).news),
      inWords: ({ title, body }) => [title, body],
    }),
  deleteNews: (articleId: number) =>
    deleteRecord(path`admin/prospecting/profile/news/${articleId}`),
};
