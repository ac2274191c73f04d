import { toDateKey } from '@/core/dates/day-key';
import { toDay } from '@/core/dates/server-date';
import { plainAmount } from '@/core/format/typed-amount';
import type { WorkOrder } from '@/corvane/records/work-orders/work-order';

import { orderLabel } from './work-order-texts';

/** The order that a work order belongs to. */
export const orderIdOf = ({ order_id, order }: Partial<WorkOrder>) => order_id ?? order?.id ?? null;

/** The label of the linked order, or an empty string. */
export function linkedOrder(record: Partial<WorkOrder>): string {
  const id = orderIdOf(record);
  return id ? orderLabel({ ...record.order, id: Number(id) }) : '';
}

/** A work order's due date for the form, without the time that some responses add. */
export function dueDay({ due_date: due }: Partial<WorkOrder>): string {
  const typed = due?.trim() ?? '';
  const day = typed.length > '2026-01-03'.length && toDay(typed);
  return day ? toDateKey(day) : typed;
}

/** The request body that creates or updates a work order. The server expects all fields. */
export function buildWorkOrderPayload(record: Partial<WorkOrder>) {
  const { id, estimate_price: price } = record;
  return {
    title: record.title?.trim() ?? '',
    description: record.description?.trim() ?? '',
    order_id: orderIdOf(record),
    due_date: dueDay(record),
    department: record.department ?? '',
    status: record.status || 'Not Started',
    payment_status: record.payment_status || 'Unpaid',
    // Omit the price of an existing work order that has none: an empty string would be stored as
    // zero.
    ...((!id || price != null) && { estimate_price: plainAmount(String(price ?? '')) }),
  };
}
