import type { WorkOrder } from '@/corvane/records/work-orders/work-order';

/** A work order as it is typed. */
export type WorkOrderFormState = {
  title: string;
  description: string;
  orderId: number | string | null;
  orderLabelText: string;
  estimatePrice: string;
  dueDate: string;
  status: string;
  paymentStatus: string;
  /** Empty for none. */
  department: string;
};

export function initialFor(record?: WorkOrder | null): WorkOrderFormState {
  const orderId = record?.order_id ?? record?.order?.id ?? null;
  const customer = record?.order?.client?.name;
  return {
    title: record?.title || '',
    description: record?.description || '',
    orderId,
    orderLabelText: customer ? `#${orderId} · ${customer}` : orderId ? `Order #${orderId}` : '',
    estimatePrice: String(record?.estimate_price ?? ''),
    dueDate: record?.due_date || '',
    status: record?.status || 'Not Started',
    paymentStatus: record?.payment_status || 'Unpaid',
    department: record?.department || '',
  };
}

/** What a new work order sends, or a corrected one. */
export function buildWorkOrderPayload(form: WorkOrderFormState, record?: WorkOrder | null) {
  const price = form.estimatePrice.trim();
  // One that had no price keeps none: an empty text would become a price of zero.
  const pricesIt = !record?.id || record.estimate_price != null || price !== '';
  return {
    title: form.title.trim(),
    description: form.description.trim(),
    order_id: form.orderId,
    due_date: form.dueDate.trim(),
    department: form.department,
    status: form.status,
    payment_status: form.paymentStatus,
    ...(pricesIt && { estimate_price: price }),
  };
}
