/** What badges and rows can show: a text, a number, or a record of a person or a titled thing. */
export type DisplayValue =
  | string
  | number
  | boolean
  | { name?: unknown; lastname?: unknown; title?: unknown }
  | null
  | undefined;

/** Empty when there is nothing to show. */
export function displayText(value: DisplayValue): string {
  if (value == null) return '';
  if (typeof value !== 'object') return String(value);
  const name = [value.name, value.lastname].filter((part) => typeof part === 'string');
  return name.join(' ').trim() || (typeof value.title === 'string' ? value.title : '');
}
