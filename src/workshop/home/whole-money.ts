import { formatNumberAs } from '@/core/format/formatters';

/** An amount without cents. The currency shows as its sign, or as its code where that is asked for. */
export function wholeMoney(amount: number, currency: string, display?: 'code'): string {
  // Halves go away from zero, and nothing is never "-0".
  const whole = Math.sign(amount) * Math.round(Math.abs(amount)) || 0;
  try {
    return formatNumberAs(whole, 'es-US', {
      style: 'currency',
      currency,
      currencyDisplay: display,
      // The phone's engine throws if the currency's default minimum of two digits exceeds the
      // maximum.
      minimumFractionDigits: 0,
      maximumFractionDigits: 0,
    });
  } catch {
    return `${whole} ${currency}`;
  }
}
