import { formatNumberAs } from '@/core/format/formatters';

const USD: Intl.NumberFormatOptions = { style: 'currency', currency: 'USD' };

/** Formats an amount as US dollars, whatever the currency of the business is. */
export const dinero = (amount: number | string | null | undefined): string =>
  formatNumberAs(Number(amount ?? 0), 'en-US', USD);
