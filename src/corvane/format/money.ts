/*
 * Formats amounts as US dollars and tells a known amount from a missing one.
 */
import { formatNumberAs } from '@/core/format/formatters';

/** Stands where an amount is withheld from the user or absent. */
export const MONEY_HIDDEN = '—';

const USD: Intl.NumberFormatOptions = { style: 'currency', currency: 'USD' };

export type Amount = number | string | null | undefined;

/**
 * A missing amount or a text that is no number counts as 0.
 */
export function formatMoney(value: Amount): string {
  const amount = Number(value ?? 0);
  return formatNumberAs(Number.isNaN(amount) ? 0 : amount, 'en-US', USD);
}

/**
 * Blank text is ruled out first, because `Number(' ')` is 0 and would pass as known.
 */
export function isMoneyKnown(value: Amount): boolean {
  if (value == null || (typeof value === 'string' && !value.trim())) return false;
  return Number.isFinite(Number(value));
}

export function formatMoneyOrHidden(value: Amount, placeholder = MONEY_HIDDEN): string {
  return isMoneyKnown(value) ? formatMoney(value) : placeholder;
}
