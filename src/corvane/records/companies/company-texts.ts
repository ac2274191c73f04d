import { imageUrl } from '@/core/ui/image-url';
import { joined } from '@/corvane/kit/format/words';

import type { Company, CompanyLocation } from './company';
import { categoryFromPlaceTypes } from './place-types';

/** A location's address in one line, made of the parts that are known. */
export const postalAddress = (site: Partial<CompanyLocation> | null | undefined): string =>
  joined([site?.street, site?.city, site?.state, site?.zipcode]);

/** The kind of venue that a company is: the firm's own category, or else Google's. */
export function companyCategory(
  company: Company | null | undefined,
  site: CompanyLocation | null | undefined,
): string | null {
  const detail = company?.prospecting_detail;
  return (
    company?.category?.trim() ||
    categoryFromPlaceTypes(site?.placeTypes) ||
    categoryFromPlaceTypes(detail?.google_types) ||
    detail?.business_type?.trim() ||
    null
  );
}

/** A company's own picture, else one that was found online. */
export function companyPicture(company: Company | null | undefined): string | undefined {
  const detail = company?.prospecting_detail;
  return imageUrl(
    company?.logo_url ??
      company?.photo_url ??
      company?.image ??
      detail?.photo_url ??
      detail?.photos?.[0],
  );
}
