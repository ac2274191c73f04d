import { plainAmount } from '@/corvane/kit/format/typed-amount';
import type { WorkOrder } from '@/corvane/records/work-orders/work-order';

import { orderLabel } from './work-order-texts';

/** The order that a work order belongs to. */
export const orderIdOf = ({ order_id, order }: Partial<WorkOrder>) => order_id ?? order?.id ?? null;

/** What its field says, or nothing where there is none. */
export function linkedOrder(record: Partial<WorkOrder>): string {
  const id = orderIdOf(record);
  return id ? orderLabel({ ...record.order, id: Number(id) }) : '';
}

/** What a work order sends, new or corrected: the server takes it as a whole. */
export function buildWorkOrderPayload(record: Partial<WorkOrder>) {
  const { id, estimate_price: price } = record;
  return {
    title: record.title?.trim() ?? '',
    description: record.description?.trim() ?? '',
    order_id: orderIdOf(record),
    due_date: record.due_date?.trim() ?? '',
    department: record.department ?? '',
    status: record.status || 'Not Started',
    payment_status: record.payment_status || 'Unpaid',
    // One that had no price keeps none: an empty text would become a price of zero.
    ...((!id || price != null) && { estimate_price: plainAmount(String(price ?? '')) }),
  };
}
