/** A value that badges and rows can show as text. For a record, that is its name or title. */
export type DisplayValue =
  | string
  | number
  | boolean
  | { name?: unknown; lastname?: unknown; title?: unknown }
  | null
  | undefined;

/** Converts a value to the text to show; an empty string if there is none. */
export function displayText(value: DisplayValue): string {
  if (value == null) return '';
  if (typeof value !== 'object') return String(value);
  const name = [value.name, value.lastname].filter((part) => typeof part === 'string');
  return name.join(' ').trim() || (typeof value.title === 'string' ? value.title : '');
}
