import { formatNumberAs } from '@/core/format/formatters';

/** Shown in place of an amount that is missing or that the user may not see. */
export const MONEY_HIDDEN = '—';

const USD: Intl.NumberFormatOptions = { style: 'currency', currency: 'USD' };
const WHOLE_USD: Intl.NumberFormatOptions = {
  ...USD,
  // Set the minimum of decimals too: it is 2 for US dollars, and Hermes throws if the maximum is
  // less.
  minimumFractionDigits: 0,
  maximumFractionDigits: 0,
};

export type Amount = number | string | null | undefined;

export function formatMoney(value: Amount): string {
  return formatNumberAs(numberOf(value), 'en-US', USD);
}

/** Formats an amount in whole dollars, for key figures and lists. `formatMoney` keeps the cents. */
export function money(value: unknown): string {
  return formatNumberAs(numberOf(value), 'en-US', WHOLE_USD);
}

/** Converts a number that the server may send as a string; 0 if it is missing or invalid. */
export const numberOf = (value: unknown): number => Number(value ?? 0) || 0;

export function isMoneyKnown(value: Amount): boolean {
  if (value == null || (typeof value === 'string' && !value.trim())) return false;
  return Number.isFinite(Number(value));
}

export function formatMoneyOrHidden(value: Amount, placeholder = MONEY_HIDDEN): string {
  return isMoneyKnown(value) ? formatMoney(value) : placeholder;
}
