import { plainAmount } from './typed-amount';

/** A typed number as `plainAmount` reads it. Null for anything else, and for more than so many `decimals`. */
export function readNumber(text: string, decimals = 2): number | null {
  const typed = plainAmount(text);
  const isNumber = /^-?(\d+\.?\d*|\.\d+)$/.test(typed);
  const [, rest = ''] = typed.split('.');
  return isNumber && rest.length <= decimals ? Number(typed) : null;
}
