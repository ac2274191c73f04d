import { dataOf } from '@/core/api/answers';
import { path } from '@/core/api/path';
import type { FileEntry } from '@/corvane/records/files/file-records';
import type { Order } from '@/corvane/records/orders/order';

type OrderWithFiles = { order: Order; files: FileEntry[] };

export const orderPath = (id: number | string) => path`admin/order/${id}`;

export function selectOrder(body: unknown): OrderWithFiles | null {
  const { order, files } = dataOf<Partial<OrderWithFiles>>(body);
  return order ? { order, files: files ?? [] } : null;
}
