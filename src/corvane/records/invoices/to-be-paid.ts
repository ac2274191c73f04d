import { sumOf } from '@/core/format/cents';
import { formatMoney } from '@/corvane/kit/format/money';

/** What remains to be paid, or by how much a payment that is being typed exceeds it. */
export function toBePaid(due: number | null, typed: number | null): string | undefined {
  if (due === null || due <= 0) return undefined;
  const more = sumOf([typed, -due]);
  return more > 0 ? `${formatMoney(more)} more than is due` : `${formatMoney(due)} to be paid`;
}
