import type { FileEntry } from '@/corvane/records/files/file-records';
import type { Order } from '@/corvane/records/orders/order';

/** What each tab of an order is given. */
export type OrderTabProps = {
  order: Order;
  /** The documents that are kept with the order. */
  files: FileEntry[];
  orderId: string;
};
