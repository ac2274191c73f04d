import type { Amount } from '@/corvane/kit/format/money';
import type { Order } from '@/corvane/records/orders/order';
import type { TeamMember } from '@/corvane/records/tasks/task';

/** A job for the shop floor that belongs to a customer's order. */
export type WorkOrder = {
  id: number;
  /** Identifies the work order in links, in place of the id. */
  token_view?: string | null;
  title?: string | null;
  description?: string | null;
  estimate_price?: Amount;
  department?: string | null;
  status?: string | null;
  payment_status?: string | null;
  due_date?: string | null;
  order_id?: number | string | null;
  order?: Partial<Order> | null;
  workstation_id?: number | null;
  /** The assigned employee. */
  employee_admin?: Partial<TeamMember> | null;
  created_at?: string | null;
  updated_at?: string | null;
};

export const WORK_ORDER_STATUSES = ['Not Started', 'In Progress', 'Completed', 'Canceled'] as const;
export const PAYMENT_STATUSES = ['Unpaid', 'Paid'] as const;
