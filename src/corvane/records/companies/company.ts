import type { PlaceDetails } from '@/corvane/records/places/places';

/** A venue that is or may become a customer. */
export type Company = {
  id: number;
  name?: string | null;
  phone?: string | null;
  status?: string | null;
  category?: string | null;
  locations?: CompanyLocation[];
  created_at?: string | null;
};

/** One of a company's places. */
export type CompanyLocation = Omit<PlaceDetails, 'phone'> & {
  id: number;
  company_id: number;
  created_at?: string | null;
};
