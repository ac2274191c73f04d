import { sumOf } from '@/core/format/cents';
import { formatMoney } from '@/corvane/kit/format/money';

/** The hint for a payment's amount field: the amount due, or by how much the typed amount exceeds it. */
export function toBePaid(due: number | null, typed: number | null): string | undefined {
  if (due === null || due <= 0) return undefined;
  const more = sumOf([typed, -due]);
  return more > 0 ? `${formatMoney(more)} more than is due` : `${formatMoney(due)} to be paid`;
}
