/**
 * What a field for an amount keeps of what is typed: digits, commas and one point. A minus is for amounts
 * that may be taken off, and stands only in front. `plainAmount` reads it.
 */
export function decimalText(typed: string, { signed = false } = {}): string {
  const [whole = '', ...rest] = typed.replace(/[^\d.,]/g, '').split('.');
  const minus = signed && typed.replace(/[^\d.,-]/g, '').startsWith('-') ? '-' : '';
  return minus + whole + (rest.length ? `.${rest.join('')}` : '');
}
