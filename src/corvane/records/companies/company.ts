import type { PlaceDetails } from '@/corvane/records/places/places';

import type { ProspectingDetail } from './prospecting-detail';

/** A venue that is or may become a customer. */
export type Company = {
  id: number;
  name?: string | null;
  phone?: string | null;
  /** One of `COMPANY_STATUSES`, or nothing. */
  status?: string | null;
  category?: string | null;
  logo_url?: string | null;
  photo_url?: string | null;
  image?: string | null;
  /** Only included in lists of companies. */
  locations?: CompanyLocation[];
  files?: { url?: string | null }[];
  prospecting_detail?: ProspectingDetail | null;
  created_at?: string | null;
};

export const COMPANY_STATUSES = ['Prospecting', 'In Progress', 'Won', 'Lost'] as const;

/** One of a company's places. */
export type CompanyLocation = Omit<PlaceDetails, 'phone'> & {
  id: number;
  company_id: number;
  /** The company's own name for the location. */
  name?: string | null;
  placeTypes?: PlaceType[] | null;
  created_at?: string | null;
  /** Included in lists of locations. */
  company?: Company | null;
};

/** A Google place type, such as "night_club". */
export type PlaceType = string | { place_type?: string | null };
