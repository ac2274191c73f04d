import type { FileEntry } from '@/corvane/records/files/file-records';
import type { Order } from '@/corvane/records/orders/order';

/** The props of every tab on an order's screen. */
export type OrderTabProps = {
  order: Order;
  /** The files stored with the order. */
  files: FileEntry[];
  orderId: string;
};
