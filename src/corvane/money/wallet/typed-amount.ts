import { readNumber } from '@/core/format/read-number';
import { cents } from '@/corvane/kit/format/cents';

/** The amount in a field, in dollars. Null for what is no sum of money, or a sum of nothing. */
export function typedAmount(text: string): number | null {
  const amount = readNumber(text);
  return amount !== null && cents(amount) > 0 ? amount : null;
}
