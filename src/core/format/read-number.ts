/**
 * A number as people type it, with a point or a comma before its decimals, or null for anything else.
 * Of "1,234" nobody knows whether it means one or a thousand: amounts have two decimals at most.
 */
export function readNumber(text: string, decimals = 2): number | null {
  const typed = text.trim().replace(',', '.');
  const isNumber = /^-?(\d+\.?\d*|\.\d+)$/.test(typed);
  const [, rest = ''] = typed.split('.');
  return isNumber && rest.length <= decimals ? Number(typed) : null;
}
