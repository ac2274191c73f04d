import { parseServerDate } from '@/core/dates/server-date';
import { formatDateAs } from '@/core/format/formatters';

const STATUSES = new Map([
  ['pending', 'Pago pendiente de confirmación'],
  ['paid', 'Pagado'],
  ['expired', 'Sesión de pago vencida'],
  ['refunded', 'Reembolsado'],
  ['failed', 'Pago no completado'],
]);

export const orderStatus = (status: string): string =>
  STATUSES.get(status) ?? 'Estado por confirmar';

/** An amount in hundredths of its currency: "1234.56 USD". */
export function orderMoney(amount: number | string | null | undefined, currency: string): string {
  const hundredths = amount == null || amount === '' ? NaN : Number(amount);
  if (!Number.isFinite(hundredths)) return 'Por confirmar';
  return `${(hundredths / 100).toFixed(2)} ${String(currency ?? '').toUpperCase()}`;
}

/** How people name an order: its whole id is too long to be read out. */
export const orderNumber = (id: string): string => `#${id.slice(0, 8).toUpperCase()}`;

const DAY: Intl.DateTimeFormatOptions = { day: 'numeric', month: 'numeric', year: 'numeric' };

/** "5/3/2026", or nothing when the server's text is no date. */
export function orderDay(text: string | null | undefined): string {
  const date = parseServerDate(text);
  return date ? formatDateAs(date, 'es', DAY) : '';
}
