import { formatNumberAs } from '@/core/format/formatters';

/** Stands where an amount is withheld from the user or absent. */
export const MONEY_HIDDEN = '—';

const USD: Intl.NumberFormatOptions = { style: 'currency', currency: 'USD' };
const WHOLE_USD: Intl.NumberFormatOptions = {
  ...USD,
  // Without this the phone's engine throws: the currency's default of 2 exceeds the maximum of 0.
  minimumFractionDigits: 0,
  maximumFractionDigits: 0,
};

export type Amount = number | string | null | undefined;

export function formatMoney(value: Amount): string {
  return formatNumberAs(numberOf(value), 'en-US', USD);
}

/** Whole dollars, for figures and lists that are read at a glance. `formatMoney` keeps the cents. */
export function money(value: unknown): string {
  return formatNumberAs(numberOf(value), 'en-US', WHOLE_USD);
}

/** What the server sends as a number or as its text; 0 where there is none. */
export const numberOf = (value: unknown): number => Number(value ?? 0) || 0;

export function isMoneyKnown(value: Amount): boolean {
  if (value == null || (typeof value === 'string' && !value.trim())) return false;
  return Number.isFinite(Number(value));
}

export function formatMoneyOrHidden(value: Amount, placeholder = MONEY_HIDDEN): string {
  return isMoneyKnown(value) ? formatMoney(value) : placeholder;
}
