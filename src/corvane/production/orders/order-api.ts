import { dataOf, isRecord, recordsOf } from '@/core/api/answers';
import { carryOut } from '@/core/api/carry-out';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { rowsIn } from '@/corvane/kit/data/list-of';
import type { FileEntry } from '@/corvane/records/files/file-records';
import type { Order } from '@/corvane/records/orders/order';

type OrderWithFiles = { order: Order; files: FileEntry[] };

export const orderPath = (id: number | string) => path`admin/order/${id}`;

export function selectOrder(body: unknown): OrderWithFiles | null {
  const { order, files } = dataOf<Partial<OrderWithFiles>>(body);
  return isRecord(order) && order.id != null ? { order, files: recordsOf(files) } : null;
}

/** The error message for a failed change to an order, if the server gives no reason. */
export const UNEXPLAINED = 'Something went wrong. Please try again.';

/**
 * Sends a change to an order. If the request is unconfirmed, refetches the order and checks
 * `isDone`.
 */
export const changeOrder = (
  id: string,
  send: () => Promise<unknown>,
  isDone: (order: Order) => boolean,
): Promise<void> =>
  carryOut(orderPath(id), send, (now) => {
    const found = selectOrder(now);
    return !!found && isDone(found.order);
  });

/** Refetches an order, so that `ifStillSo` can check whether it has changed. */
export const orderNow = (id: number | string) => ({
  name: orderPath(id),
  read: async () => selectOrder((await api.get(orderPath(id))).data)?.order,
});

export const documentsPath = (orderId: number | string) =>
  path`admin/orders/${orderId}/all-documents`;

export const readDocuments = async (orderId: number | string): Promise<FileEntry[]> =>
  rowsIn((await api.get(documentsPath(orderId))).data);
