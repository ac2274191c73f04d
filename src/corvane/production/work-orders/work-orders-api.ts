import { rowsOf } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { httpStatus, isUnanswered } from '@/core/api/errors';
import { path } from '@/core/api/path';
import { createOnce } from '@/corvane/kit/data/create-once';
import { selectWorkOrder, type WorkOrder } from '@/corvane/records/work-orders/work-order';

/** By the id of a work order, or by what its links call it. */
export const workOrderPath = (key: number | string): string => path`admin/work-order/${key}`;

export const ofOrderPath = (orderId: number | string): string =>
  path`admin/orders/${orderId}/work-orders`;

/** Makes one, of what either of the two forms knows of it. */
export async function createWorkOrder(
  order: Partial<WorkOrder> & Pick<WorkOrder, 'order_id'>,
): Promise<void> {
  await createOnce<Partial<WorkOrder>>({
    kind: 'work order',
    sent: order,
    make: async () => selectWorkOrder((await api.post('admin/work-order', order)).data) ?? {},
    list: async () => rowsOf((await api.get(ofOrderPath(order.order_id!))).data),
    inWords: ({ title, description }) => [title, description],
  });
}

export async function updateWorkOrder(id: number, order: Partial<WorkOrder>): Promise<void> {
  await api.put(workOrderPath(id), order);
}

export const setStatus = (id: number, status: string): Promise<void> =>
  carryOut(
    id,
    () => api.post('admin/update-status-work-order', { status, work_order_id: id }),
    (now) => now?.status === status,
  );

/** Gives it to whoever asks: `me`. */
export const takeWorkOrder = (id: number, me: number | string | null): Promise<void> =>
  carryOut(
    id,
    () => api.post('admin/take-work-order', { work_order_id: id }),
    (now) => me !== null && String(assigneeOf(now)) === String(me),
  );

/** Gives it to somebody, or back to nobody. */
export const assignWorkOrder = (id: number, person: number | null): Promise<void> =>
  carryOut(
    id,
    () => api.post('admin/take-work-order', { work_order_id: id, person_admin_id: person }),
    (now) => !!now && assigneeOf(now) === person,
  );

export const deleteWorkOrder = (id: number): Promise<void> =>
  carryOut(
    id,
    () => api.delete(workOrderPath(id)).catch(unlessGone),
    (now) => !now,
  );

const assigneeOf = (order: WorkOrder | null) => order?.employee_admin?.id || null;

/** Whoever deletes what a colleague has deleted has what they wanted. */
function unlessGone(failure: unknown): null {
  if (httpStatus(failure) === 404) return null;
  throw failure;
}

/** When the answer gets lost, the record tells whether it was done. */
async function carryOut(
  id: number,
  send: () => Promise<unknown>,
  isDone: (now: WorkOrder | null) => boolean,
): Promise<void> {
  try {
    await send();
  } catch (failure) {
    if (!isUnanswered(failure) || !(await isDoneByNow(id, isDone))) throw failure;
  }
}

const isDoneByNow = (id: number, isDone: (now: WorkOrder | null) => boolean): Promise<boolean> =>
  api
    .get(workOrderPath(id))
    .then(({ data }) => selectWorkOrder(data), unlessGone)
    .then(isDone)
    .catch(() => false);
