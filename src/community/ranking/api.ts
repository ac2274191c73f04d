import { isRecord, OddAnswer, recordsOf, rowsOf } from '@/core/api/answers';
import { api } from '@/core/api/client';

export type PuestoRanking = {
  person_id: number;
  /** The member's position in the ranking. Members with equal points have the same one. */
  rank: number | null;
  name: string;
  slug: string;
  avatar_url: string | null;
  points: number;
  country_code: string | null;
  country: string | null;
};

export type PaginaRanking = {
  data: PuestoRanking[];
  meta: {
    current_page: number;
    last_page: number;
    total: number;
    countries: { code: string; name: string }[];
    my_country: string | null;
    me: {
      person_id: number;
      rank: number | null;
      points: number;
      likes: number;
      comments: number;
    } | null;
  };
};

/** The ranking of the whole world or, with its code, of one country. */
export async function fetchRanking(country?: string | null, page = 1): Promise<PaginaRanking> {
  const params = { page, per_page: 30, ...(country && { country }) };
  const { data } = await api.get('/admin/feed/leaderboard', { params });
  const places = rowsOf<PuestoRanking>(data);
  if (!isRecord(data.meta)) throw new OddAnswer();
  return { data: places, meta: { ...data.meta, countries: recordsOf(data.meta.countries) } };
}
