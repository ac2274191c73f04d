import type { PlaceDetails } from '@/corvane/records/places/places';

import type { ProspectingDetail } from './prospecting-detail';

/** A venue that is or may become a customer. */
export type Company = {
  id: number;
  name?: string | null;
  phone?: string | null;
  /** The company's status: one of `COMPANY_STATUSES`, or null. */
  status?: string | null;
  category?: string | null;
  logo_url?: string | null;
  photo_url?: string | null;
  image?: string | null;
  /** The company's locations. Only lists of companies include them. */
  locations?: CompanyLocation[];
  files?: { url?: string | null }[];
  prospecting_detail?: ProspectingDetail | null;
  created_at?: string | null;
};

export const COMPANY_STATUSES = ['Prospecting', 'In Progress', 'Won', 'Lost'] as const;

/** A location of a company, with its address. */
export type CompanyLocation = Omit<PlaceDetails, 'phone'> & {
  id: number;
  company_id: number;
  /** The company's own name for the location. */
  name?: string | null;
  placeTypes?: PlaceType[] | null;
  created_at?: string | null;
  /** The company's record. Lists of locations include it. */
  company?: Company | null;
};

/** A Google place type, such as "night_club". */
export type PlaceType = string | { place_type?: string | null };
