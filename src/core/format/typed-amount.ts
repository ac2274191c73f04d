/**
 * Rewrites a typed number for `Number()`: "12,50" becomes "12.50", and "12,500" becomes "12500".
 * Doesn't check that the text is a number.
 */
export function plainAmount(typed: string): string {
  const text = typed.replace(/[\s$]/g, '');
  const hasThousands = /^-?[1-9]\d{0,2}(,\d{3})+(\.\d*)?$/.test(text);
  return hasThousands ? text.replaceAll(',', '') : text.replace(',', '.');
}

/**
 * Parses a typed amount of dollars, with at most two decimals. Null if the text isn't an amount
 * above 0.
 */
export function typedAmount(typed: string): number | null {
  const text = plainAmount(typed);
  const amount = /^(\d+\.?\d{0,2}|\.\d{1,2})$/.test(text) ? Number(text) : 0;
  return amount > 0 ? amount : null;
}
