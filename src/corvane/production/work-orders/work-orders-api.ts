import { rowsOf } from '@/core/api/answers';
import { carryOut, deleteRecord } from '@/core/api/carry-out';
import { newest, type Stored } from '@/core/api/change-record';
import { api } from '@/core/api/client';
import { tellNews } from '@/core/api/news';
import { path } from '@/core/api/path';
import { askToConfirm } from '@/core/device/dialogs';
import { inThisSpace } from '@/core/spaces/active-workstation';
import { createOnce } from '@/corvane/kit/data/create-once';
import { fullName } from '@/corvane/kit/format/names';
import type { WorkOrder } from '@/corvane/records/work-orders/work-order';

import { buildWorkOrderPayload } from './work-order-form';
import { selectWorkOrder } from './work-order-texts';

/** The paginated list of all work orders. */
export const WORK_ORDERS = 'admin/work-orders';

/** The path of one work order. `key` is its id or its token. */
export const workOrderPath = (key: number | string): string => path`admin/work-order/${key}`;

export const workOrderRecord = (id: number): Stored<Partial<WorkOrder>> => ({
  name: workOrderPath(id),
  read: async () => selectWorkOrder((await api.get(workOrderPath(id))).data),
  write: (order) => api.put(workOrderPath(id), buildWorkOrderPayload(order)),
});

export const ofOrderPath = (orderId: number | string): string =>
  path`admin/orders/${orderId}/work-orders`;

/** Creates a work order from the fields of either form, the full or the short one. */
export async function createWorkOrder(
  order: Partial<WorkOrder> & Pick<WorkOrder, 'order_id'>,
): Promise<void> {
  await createOnce<Partial<WorkOrder>>({
    kind: `work order of order ${order.order_id}`,
    sent: order,
    make: async () => selectWorkOrder((await api.post('admin/work-order', order)).data) ?? {},
    list: async () => rowsOf((await api.get(ofOrderPath(order.order_id!))).data),
    inWords: ({ title, description }) => [title, description],
    correct: async ({ id }) => void (await api.put(workOrderPath(id!), order)),
  });
}

export const setStatus = (id: number, status: string): Promise<void> =>
  carryOut(
    workOrderPath(id),
    () => api.post('admin/update-status-work-order', { status, work_order_id: id }),
    (now) => selectWorkOrder(now)?.status === status,
  );

/** Assigns the work order to the user, `me`. Asks first if a colleague has got it since it was loaded. */
export async function takeWorkOrder(id: number, me: number | string | null): Promise<void> {
  const take = inThisSpace(carryOut);
  const { employee_admin: assignee } = await newest(workOrderRecord(id).read, {});
  if (assignee?.id && String(assignee.id) !== String(me)) {
    // Refetch the screen, which still shows the work order as unassigned.
    tellNews();
    const takesOver = await askToConfirm({
      title: 'Already assigned',
      message: `Work order #${id} is now assigned to ${fullName(assignee.name, assignee.lastname, 'a colleague')}. Take it anyway?`,
      action: 'Take it anyway',
      cancel: 'Cancel',
    });
    if (!takesOver) return;
  }
  await take(
    workOrderPath(id),
    () => api.post('admin/take-work-order', { work_order_id: id }),
    (now) => me !== null && String(assigneeIn(now)) === String(me),
  );
}

/** Assigns a work order. Null unassigns it. */
export const assignWorkOrder = (id: number, person_admin_id: number | null): Promise<void> =>
  carryOut(
    workOrderPath(id),
    () => api.post('admin/take-work-order', { work_order_id: id, person_admin_id }),
    (now) => assigneeIn(now) === person_admin_id,
  );

export const deleteWorkOrder = (id: number): Promise<void> => deleteRecord(workOrderPath(id));

/** The assignee's id. Null if unassigned; undefined if the response has no work order. */
function assigneeIn(body: unknown): number | null | undefined {
  const order = selectWorkOrder(body);
  return order ? order.employee_admin?.id || null : undefined;
}
