/*
 * Formats amounts, quantities and dates in Mexican Spanish for the quote documents.
 */
import { formatDateAs, formatNumberAs } from '@/core/format/formatters';

import type { QuoteSheet } from './quote-sheet';

/**
 * The narrow symbol is `$` for both MXN and USD, so the currency code has to be printed nearby.
 */
export const money = (value: number, currency: string) =>
  formatNumberAs(value, 'es-MX', { style: 'currency', currency, currencyDisplay: 'narrowSymbol' });

export const quantity = (value: number) =>
  formatNumberAs(value, 'es-MX', { maximumFractionDigits: 2 });

/** Formats a date in Spanish, such as "9 de marzo de 2027". */
export const longDay = (date: string) =>
  formatDateAs(new Date(`${date.slice(0, 10)}T12:00Z`), 'es-MX', {
    dateStyle: 'long',
    timeZone: 'UTC',
  });

/**
 * Empty for a quote without a last day.
 */
export const validity = ({ validUntil }: Pick<QuoteSheet, 'validUntil'>) =>
  validUntil ? `Válida hasta el ${longDay(validUntil)}` : '';
