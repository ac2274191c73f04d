import { textOf } from '@/core/api/answers';
import type { Order, OrderStatus } from '@/corvane/records/orders/order';

type Position = number | null;

/** The place of a status in the pipeline: a lower one is an earlier stage. */
export function positionOf(status: OrderStatus | null | undefined): Position {
  const position = status?.position;
  return Number.isFinite(position) ? position! : null;
}

/** Where an order stands, whether it carries the status itself or only its name. */
export function resolveStatusPosition(statuses: OrderStatus[], current: Order['status']): Position {
  if (typeof current !== 'object') return positionOf(currentStatus(statuses, current));
  return positionOf(current) ?? positionOf(currentStatus(statuses, current));
}

/** The one of the statuses that an order has. */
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
