import type { PersonPictures } from '@/core/ui/image-url';
import type { CompanyLocation } from '@/corvane/records/companies/company';
import type { Contact } from '@/corvane/records/contacts/contact';
import type { OrderStatus, SaleCompany } from '@/corvane/records/orders/order';

/** An offer to a customer. Lists may return only some of these fields. */
export type Estimate = {
  id: number;
  /** The number shown to users. Without one, the id is shown. */
  number?: string | number | null;
  /** The estimate's reference in lists and searches. */
  estimate_number?: string | null;
  /** The estimate's status: the whole record, or only its name or slug. */
  status?: OrderStatus | string | null;
  /** The total amount. Missing for users who may not see prices. */
  total?: number | string | null;
  created_at?: string | null;
  sent_at?: string | null;
  /** When the customer opened the estimate. */
  opened_at?: string | null;
  company?: (SaleCompany & { logo_url?: string | null }) | null;
  company_name?: string | null;
  client?: (Partial<Contact> & { state?: string | null }) | null;
  client_name?: string | null;
  /** The customer, in lists that don't return them as `client`. */
  contact?: Partial<Contact> | null;
  /** The project manager. */
  admin?: EstimateManager | null;
  payment_type?: string | null;
  description?: string | null;
  order_description?: string | null;
  tax_exempt?: boolean | number | null;
  location_id?: number | null;
  location?: Partial<CompanyLocation> | null;
  /** The orders created from the estimate. */
  orders?: unknown[] | null;
};

type EstimateManager = PersonPictures & {
  id?: number;
  name?: string | null;
  lastname?: string | null;
  /** The background colour of the manager's initials, which replace a missing picture. */
  color?: string | null;
};

/** One version of an estimate's PDF. */
export type EstimatePdfVersion = {
  id: number;
  version: number;
  url: string;
  created_at?: string | null;
  /** The user who created the PDF. */
  admin_name?: string | null;
};
