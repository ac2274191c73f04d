import { formatNumberAs } from '@/core/format/formatters';

const USD: Intl.NumberFormatOptions = {
  style: 'currency',
  currency: 'USD',
  maximumFractionDigits: 2,
};

/**
 * An amount as it is typed, with a point or a comma before the cents. Whatever else stands there is
 * none: of "1,234" nobody knows whether it means one or a thousand.
 */
export function readAmount(text: string): number | null {
  const typed = text.trim().replace(',', '.');
  return /^(\d+\.?\d{0,2}|\.\d{1,2})$/.test(typed) ? Number(typed) : null;
}

/** The money text of the workshop area: always US dollars. */
export const dinero = (valor: number | string | null | undefined): string =>
  formatNumberAs(Number(valor ?? 0), 'en-US', USD);
