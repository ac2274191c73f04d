type Amount = number | string | null | undefined;

/**
 * Converts dollars to whole cents, since sums of decimal fractions aren't exact: 0.1 + 0.2 isn't
 * 0.3. Rounds half a cent up, even if a rounding error makes it slightly less than half.
 */
export function cents(amount: Amount): number {
  const value = Number(amount ?? 0) || 0;
  return Math.sign(value) * Math.round(Math.abs(value) * 100 + 1e-6) || 0;
}

/** The sum of some amounts, in dollars. */
export const sumOf = (amounts: Amount[]): number =>
  amounts.reduce<number>((sum, amount) => sum + cents(amount), 0) / 100;
