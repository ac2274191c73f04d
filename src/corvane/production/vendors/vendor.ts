import { recordWithId } from '@/core/api/answers';
import type { Material } from '@/corvane/production/inventory/material';
import type { Written } from '@/corvane/production/supplies/supply';

type VendorContact = {
  id?: number;
  name?: string | null;
  email?: string | null;
  phone?: string | null;
};

/** A supplier of the firm. */
export type Vendor = {
  id: number;
  name?: string | null;
  street?: string | null;
  city?: string | null;
  state?: string | null;
  zipcode?: string | null;
  country?: string | null;
  /** Additional address details. */
  address?: string | null;
  email?: string | null;
  phone?: string | null;
  /** Another way to reach the vendor. */
  other?: string | null;
  website?: string | null;
  instagram_link?: string | null;
  facebook_link?: string | null;
  description?: string | null;
  status?: number | string | null;
  workstation?: { company_name?: string | null } | null;
  contacts?: VendorContact[] | null;
  /** The materials that the vendor supplies. */
  inventory?: Material[] | null;
  comments?: Written[] | null;
  created_at?: string | null;
  updated_at?: string | null;
};

export const selectVendor = (body: unknown): Vendor => recordWithId(body);
