import { formatNumberAs } from '@/core/format/formatters';

const USD: Intl.NumberFormatOptions = { style: 'currency', currency: 'USD' };

/** The money text of the workshop area: always US dollars. */
export const dinero = (amount: number | string | null | undefined): string =>
  formatNumberAs(Number(amount ?? 0), 'en-US', USD);
