import { api } from '@/core/api/client';
import type { OrderStatus } from '@/corvane/records/orders/order';

import { changeOrder } from '../order-api';
import { normalizeRegressionReason, REGRESSION_REASON_FIELD } from './regression-reason';
import { currentStatus } from './status-position';

/** Gives an order another status. One that is an earlier stage needs a reason. */
export function changeStatus(orderId: string, target: OrderStatus, why?: string): Promise<void> {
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
