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

/** Formats an amount given in hundredths of the currency, such as "1234.56 USD". */
export function orderMoney(amount: number | string | null | undefined, currency: string): string {
  const hundredths = amount == null || amount === '' ? NaN : Number(amount);
  if (!Number.isFinite(hundredths)) return 'Por confirmar';
  return `${(hundredths / 100).toFixed(2)} ${String(currency ?? '').toUpperCase()}`;
}

/** A short order number: the first 8 characters of the order's long id. */
export const orderNumber = (id: string): string => `#${id.slice(0, 8).toUpperCase()}`;

const DAY: Intl.DateTimeFormatOptions = { day: 'numeric', month: 'numeric', year: 'numeric' };

/** Formats a date as "5/3/2026". Empty if the server's date is missing or invalid. */
export function orderDay(text: string | null | undefined): string {
  const date = parseServerDate(text);
  return date ? formatDateAs(date, 'es', DAY) : '';
}
