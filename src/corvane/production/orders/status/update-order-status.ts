import { api } from '@/core/api/client';
import { isUnanswered } from '@/core/api/errors';

import { orderPath, selectOrder } from '../order-api';
import { REGRESSION_REASON_FIELD } from './regression-reason';
import type { Move } from './status-change';
import { currentStatus } from './status-position';

/** Gives an order another status. When the answer gets lost, the order tells whether it has it. */
export async function updateOrderStatus(orderId: string, { target, reason }: Move): Promise<void> {
  const change = {
    order_id: Number(orderId),
    order_status_id: Number(target.id),
    cc_emails: { client: [], admins: [] },
    ...(reason && { [REGRESSION_REASON_FIELD]: reason }),
  };
  try {
    await api.post('admin/update-order-status', change);
  } catch (failure) {
    const now =
      isUnanswered(failure) && (await api.get(orderPath(orderId)).catch(() => null))?.data;
    if (!now || !currentStatus([target], selectOrder(now)?.order.status)) throw failure;
  }
}
