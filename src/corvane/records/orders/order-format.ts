/*
 * Turns an order's raw status, dates, line items and counts into what the screens show. Statuses
 * are first filtered and sorted into a pipeline, and progress is then a status's place in it. The
 * functions accept the different shapes in which the server sends a field and fall back to a
 * neutral result when it is missing.
 */
import { toDate, type DateInput } from '@/core/dates/server-date';
import type { Amount } from '@/corvane/kit/format/money';
import { counted, joined } from '@/corvane/kit/format/words';
import { colors } from '@/corvane/kit/theme/tokens';

import type { OrderStatus } from './order';

/** An order's status in a response: the whole record, or only its name. */
type StatusOrName = OrderStatus | string | null | undefined;

export type OrderProgress = { percent: number; label: string; fill: string };

/** The statuses of one group in the order in which a record passes through them. */
export function buildPipeline(statuses: OrderStatus[], group: string): OrderStatus[] {
  // `filter` makes a new array, so the sort leaves the caller's list as it was. A status without a
  // position counts as 0, and equal positions keep their order.
  return statuses
    .filter((status) => status.group === group)
    .sort((a, b) => (a.position ?? 0) - (b.position ?? 0));
}

export function buildOrderPipeline(statuses: OrderStatus[]): OrderStatus[] {
  return buildPipeline(statuses, 'order');
}

export function orderProgress(status: StatusOrName, pipeline: OrderStatus[]): OrderProgress {
  const unknown = { percent: 0, label: '—', fill: colors.text };
  if (!status || typeof status !== 'object') return unknown;
  // The type decides before the place does, so a cancelled or completed status needs no place in
  // the pipeline.
  if (status.type === 'cancelled')
    return { percent: 0, label: 'Cancelled', fill: colors.textMuted };
  if (status.type === 'completed') return { percent: 100, label: '100%', fill: colors.text };
  // Without this check a missing id would become the text "undefined" and match a pipeline status
  // that has no id either.
  if (status.id == null) return unknown;

  // Compared as text, because an id can be a number or a string.
  const place = pipeline.findIndex(({ id }) => String(id) === String(status.id));
  if (place < 0) return unknown;
  // The status itself counts as reached: the third of five gives 3 / 5, so 60, and the last gives
  // 100. The pipeline can't be empty here, since a place was found.
  const percent = Math.round(((place + 1) / pipeline.length) * 100);
  return { percent, label: `${percent}%`, fill: colors.text };
}

export function orderStatusLabel(status: StatusOrName): string | undefined {
  if (!status) return undefined;
  if (typeof status === 'string') return status;
  // `||` also skips empty texts, so the first one with content wins.
  return status.label || status.name || status.type || status.group || undefined;
}

/** Formats the time since a date as "5m", "3h" or "1 week and 2 days". */
export function formatTimeInStatus(
  since: DateInput,
  now: number | Date = Date.now(),
): string | undefined {
  const start = toDate(since);
  if (!start) return undefined;
  const seconds = Math.floor((Number(now) - start.getTime()) / 1000);
  // Also covers a start in the future, where the seconds are negative.
  if (seconds < 60) return 'just now';
  if (seconds < 3600) return `${Math.floor(seconds / 60)}m`;
  if (seconds < 86_400) return `${Math.floor(seconds / 3600)}h`;
  const days = Math.floor(seconds / 86_400);
  // 17 days make 2 weeks and 3 days. A part that is 0 is left out, so 7 days read "1 week".
  const [weeks, rest] = [Math.floor(days / 7), days % 7];
  return joined([weeks > 0 && counted(weeks, 'week'), rest > 0 && counted(rest, 'day')], ' and ');
}

type LineItem = { quantity?: Amount; qty?: Amount; unit_price?: Amount; price?: Amount };

export function lineItemQty(item: LineItem): number {
  // A quantity of 0 is kept and doesn't fall through to `qty`.
  return Number(item.quantity ?? item.qty ?? 0);
}

export function lineItemPrice(item: LineItem): Amount {
  return item.unit_price ?? item.price;
}

/** The number of orders: in all, and in each status, keyed by the status's id. */
export type StatusCounts = {
  all?: number;
  statuses?: Record<string, Amount | { count?: Amount }> | null;
};

export function statusChipCount(
  counts: StatusCounts | null | undefined,
  key: string | number,
): number | undefined {
  // Undefined means that there are no counts yet, unlike 0, which stands for a status without
  // orders.
  if (!counts) return undefined;
  const entry = counts.statuses?.[String(key)];
  const value = Number((entry && typeof entry === 'object' ? entry.count : entry) ?? 0);
  return Number.isFinite(value) ? value : 0;
}
