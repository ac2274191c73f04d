import { formatNumberAs } from '@/core/format/formatters';

/**
 * Formats an amount without cents. With `display: 'code'`, the currency's code replaces its symbol.
 */
export function wholeMoney(amount: number, currency: string, display?: 'code'): string {
  // Rounds halves away from zero, and avoids "-0".
  const whole = Math.sign(amount) * Math.round(Math.abs(amount)) || 0;
  try {
    return formatNumberAs(whole, 'es-US', {
      style: 'currency',
      currency,
      currencyDisplay: display,
      // Set the minimum number of decimals, too. The currency's default of two would exceed the
      // maximum, and the phone's JavaScript engine would throw.
      minimumFractionDigits: 0,
      maximumFractionDigits: 0,
    });
  } catch {
    return `${whole} ${currency}`;
  }
}
