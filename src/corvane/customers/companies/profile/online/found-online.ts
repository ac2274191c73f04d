import { recordsOf } from '@/core/api/answers';
import { imageUrl } from '@/core/ui/image-url';
import type { Company } from '@/corvane/records/companies/company';
import type { ProspectingDetail } from '@/corvane/records/companies/prospecting-detail';

type Maybe<T> = T | null | undefined;

/** The non-empty strings of a list. Empty for anything that isn't an array. */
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

/** Whether an AI profile with any content was generated for the company. */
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

/** Parses a rating, which arrives as a number or a string. Null if it is neither. */
export function ratingOf(value: Maybe<number | string>): number | null {
  const rating = parseFloat(String(value));
  return Number.isNaN(rating) ? null : rating;
}
