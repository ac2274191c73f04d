import { recordsOf } from '@/core/api/answers';
import { imageUrl } from '@/core/ui/image-url';
import type { Company } from '@/corvane/records/companies/company';
import type { ProspectingDetail } from '@/corvane/records/companies/prospecting-detail';

type Maybe<T> = T | null | undefined;

/** The texts of a list that was found somewhere. No list is an empty one. */
export const textsOf = (list: unknown): string[] =>
  Array.isArray(list) ? list.filter((text) => typeof text === 'string' && text !== '') : [];

/** All pictures of a company: those found online, then those that staff added, then its files. */
export function companyPhotoUrls(company: Maybe<Company>): string[] {
  const { photos, custom_photos } = company?.prospecting_detail ?? {};
  const files = recordsOf<{ url?: string }>(company?.files).map(({ url }) => url);
  const all = [...textsOf(photos), ...textsOf(custom_photos), ...files];
  return [...new Set(all.flatMap((path) => imageUrl(path) ?? []))];
}

export const hasReviews = (detail: Maybe<ProspectingDetail>): boolean =>
  !!detail &&
  !!(detail.review_summary || recordsOf(detail.reviews).length || detail.rating != null);

/** Whether anybody has asked for the company's profile yet, and something was found. */
export const hasAiProfile = (detail: Maybe<ProspectingDetail>): boolean =>
  !!detail &&
  !!(
    detail.editorial_summary ||
    detail.news_summary ||
    detail.main_person ||
    detail.sales_strategy ||
    detail.pain_relevance ||
    detail.founded_year ||
    textsOf(detail.talking_points).length
  );

/** A rating as it arrives: a number, its text, or nothing that can be shown. */
export function ratingOf(value: Maybe<number | string>): number | null {
  const rating = parseFloat(String(value));
  return Number.isNaN(rating) ? null : rating;
}
