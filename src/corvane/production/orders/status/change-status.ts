import { api } from '@/core/api/client';
import type { OrderStatus } from '@/corvane/records/orders/order';

import { changeOrder } from '../order-api';
import { normalizeRegressionReason, REGRESSION_REASON_FIELD } from './regression-reason';
import { currentStatus } from './status-position';

/** An order's new status. `why` is the reason, which is required to go back to an earlier status. */
export type StatusChange = { target: OrderStatus; why?: string };

export function changeStatus(orderId: string, { target, why }: StatusChange): Promise<void> {
  const reason = normalizeRegressionReason(why);
  const change = {
    order_id: Number(orderId),
    order_status_id: Number(target.id),
    cc_emails: { client: [], admins: [] },
    ...(reason && { [REGRESSION_REASON_FIELD]: reason }),
  };
  return changeOrder(
    orderId,
    () => api.post('admin/update-order-status', change),
    ({ status }) => !!currentStatus([target], status),
  );
}
