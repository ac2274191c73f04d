type Amount = number | string | null | undefined;

/**
 * Amounts are added in whole cents: 0.1 + 0.2 is not 0.3 on any computer. Half a cent counts up, as on
 * paper, also where the product of two numbers falls just short of it.
 */
export function cents(amount: Amount): number {
  const value = Number(amount ?? 0) || 0;
  return Math.sign(value) * Math.round(Math.abs(value) * 100 + 1e-6) || 0;
}

/** The sum of some amounts, in dollars. */
export const sumOf = (amounts: Amount[]): number =>
  amounts.reduce<number>((sum, amount) => sum + cents(amount), 0) / 100;
