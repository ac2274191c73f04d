import type { PersonPictures } from '@/core/ui/image-url';
import type { CompanyLocation } from '@/corvane/records/companies/company';
import type { Contact } from '@/corvane/records/contacts/contact';
import type { OrderStatus, SaleCompany } from '@/corvane/records/orders/order';

/** What a customer was offered. Lists may send less of it than shown here. */
export type Estimate = {
  id: number;
  /** What people call it by; the id where it has none. */
  number?: string | number | null;
  /** Its reference in lists and searches. */
  estimate_number?: string | null;
  /** A status of the group "estimate", or its name or slug alone. */
  status?: OrderStatus | string | null;
  /** Absent where amounts are withheld from the user. */
  total?: number | string | null;
  created_at?: string | null;
  sent_at?: string | null;
  /** When the customer opened it. */
  opened_at?: string | null;
  company?: (SaleCompany & { logo_url?: string | null }) | null;
  company_name?: string | null;
  client?: (Partial<Contact> & { state?: string | null }) | null;
  client_name?: string | null;
  /** The customer in some lists. */
  contact?: Partial<Contact> | null;
  /** The project manager. */
  admin?: EstimateManager | null;
  payment_type?: string | null;
  description?: string | null;
  order_description?: string | null;
  tax_exempt?: boolean | number | null;
  location_id?: number | null;
  location?: Partial<CompanyLocation> | null;
  /** What was made of it. */
  orders?: unknown[] | null;
};

type EstimateManager = PersonPictures & {
  id?: number;
  name?: string | null;
  lastname?: string | null;
  /** Behind the initials. */
  color?: string | null;
};

/** One of the PDFs that were made of an estimate. */
export type EstimatePdfVersion = {
  id: number;
  version: number;
  url: string;
  created_at?: string | null;
  /** Who made it. */
  admin_name?: string | null;
};
