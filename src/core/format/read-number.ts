import { plainAmount } from './typed-amount';

/**
 * Parses a typed number, with or without thousands separators. Null for any other text, or if there
 * are more than `decimals` decimals.
 */
export function readNumber(text: string, decimals = 2): number | null {
  const typed = plainAmount(text);
  const isNumber = /^-?(\d+\.?\d*|\.\d+)$/.test(typed);
  const [, rest = ''] = typed.split('.');
  return isNumber && rest.length <= decimals ? Number(typed) : null;
}
