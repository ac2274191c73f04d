import { textOf } from '@/core/api/answers';
import type { Order, OrderStatus } from '@/corvane/records/orders/order';

type Position = number | null;

/** A status's position in the order pipeline, or null if unknown. A lower number is an earlier stage. */
export function positionOf(status: OrderStatus | null | undefined): Position {
  const position = status?.position;
  return Number.isFinite(position) ? position! : null;
}

/** The pipeline position of an order's status, given as an object or only by name. */
export function resolveStatusPosition(statuses: OrderStatus[], current: Order['status']): Position {
  if (typeof current !== 'object') return positionOf(currentStatus(statuses, current));
  return positionOf(current) ?? positionOf(currentStatus(statuses, current));
}

/** Finds an order's current status in the list of all statuses. */
export function currentStatus(
  statuses: OrderStatus[],
  current: Order['status'],
): OrderStatus | undefined {
  if (!current) return undefined;
  if (typeof current === 'object') {
    const { id, slug } = current;
    return statuses.find(
      (one) => (id != null && String(one.id) === String(id)) || (!!slug && same(one.slug, slug)),
    );
  }
  const name = textOf(current).trim();
  return name ? statuses.find((one) => same(one.slug, name) || same(one.name, name)) : undefined;
}

const same = (a: string | null | undefined, b: string) => a?.toLowerCase() === b.toLowerCase();

export const isBackwardTransition = (from: Position, to: Position): boolean =>
  from !== null && to !== null && to < from;
