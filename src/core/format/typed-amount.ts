/**
 * A number as people type it, with a point before its decimals: "12,50" is 12.50, and "12,500" is twelve
 * thousand five hundred. What is no number stays as it is.
 */
export function plainAmount(typed: string): string {
  const text = typed.replace(/[\s$]/g, '');
  const hasThousands = /^-?[1-9]\d{0,2}(,\d{3})+(\.\d*)?$/.test(text);
  return hasThousands ? text.replaceAll(',', '') : text.replace(',', '.');
}

/** The amount in a field, in dollars and whole cents. Null for what is no sum of money, or a sum of nothing. */
export function typedAmount(typed: string): number | null {
  const text = plainAmount(typed);
  const amount = /^(\d+\.?\d{0,2}|\.\d{1,2})$/.test(text) ? Number(text) : 0;
  return amount > 0 ? amount : null;
}
