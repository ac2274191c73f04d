import type { Contact } from '@/corvane/records/contacts/contact';
import type { Invoice, Payment } from '@/corvane/records/invoices/invoice';
import type { TeamMember } from '@/corvane/records/tasks/task';

/** A status defined by the server. Orders and estimates share one list, told apart by `group`. */
export type OrderStatus = {
  id?: number | string;
  name?: string | null;
  slug?: string | null;
  label?: string | null;
  group?: string | null;
  position?: number | null;
  color?: string | null;
  type?: string | null;
};

/** The company that an order or an estimate is for. */
export type SaleCompany = {
  id?: number;
  name?: string | null;
  logo?: string | null;
  photo_url?: string | null;
  image?: string | null;
};

/** A customer's manufacturing order. Lists may return only some of these fields. */
export type Order = {
  id: number;
  /** The order's status: the whole record, or only its name or slug. */
  status?: OrderStatus | string | null;
  client?: Partial<Contact> | null;
  client_name?: string | null;
  company?: SaleCompany | null;
  company_name?: string | null;
  /** The project manager. */
  admin?: Partial<TeamMember> | null;
  total?: number | string | null;
  deadline?: string | null;
  design_started_at?: string | null;
  /** The factory that builds the order: its id, and the details that come with the order. */
  factory_workstation_id?: number | null;
  order_factory?: OrderFactory | null;
  /** The company's location to which the order is delivered. */
  location?: OrderSite | null;
  invoices?: Invoice[] | null;
  receipts?: Payment[] | null;
  /** Staff who may get the order's e-mails. */
  notification_admins?: { email?: string | null; rol_name?: string | null }[] | null;
};

type OrderFactory = {
  id?: number;
  name?: string | null;
  company_name?: string | null;
  phone?: string | null;
};

export type OrderSite = {
  street?: string | null;
  city?: string | null;
  state?: string | null;
  zipcode?: string | null;
};
