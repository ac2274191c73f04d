import { carryOut } from '@/core/api/carry-out';
import { api } from '@/core/api/client';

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
  await carryOut(
    orderPath(orderId),
    () => api.post('admin/update-order-status', change),
    (now) => !!currentStatus([target], selectOrder(now)?.order.status),
  );
}
