/**
 * Filters the input of an amount field: keeps digits, commas and one decimal point, and with
 * `signed` also a leading minus. `plainAmount` parses the result.
 */
export function decimalText(typed: string, { signed = false } = {}): string {
  const [whole = '', ...rest] = typed.replace(/[^\d.,]/g, '').split('.');
  const minus = signed && typed.replace(/[^\d.,-]/g, '').startsWith('-') ? '-' : '';
  return minus + whole + (rest.length ? `.${rest.join('')}` : '');
}
