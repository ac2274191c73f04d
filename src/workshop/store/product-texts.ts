import type { Producto } from './types';

/** Converts a name that is all in capital letters to title case. */
export function nombreBonito(name: string): string {
  const letters = name.replace(/[^A-Za-z]/g, '');
  if (!letters || /[a-z]/.test(letters)) return name;
  return name.split(' ').map(titleCased).join(' ');
}

/** Capitalises a word of a product's name. Measures such as "54IN" stay as they are. */
const titleCased = (word: string) =>
  /\d/.test(word)
    ? word
    : word.toLowerCase().replace(/(^|[(/-])[a-z]/g, (start) => start.toUpperCase());

/** Supplier names, which are removed: the store doesn't disclose its suppliers. */
const SUPPLIERS = /\b(?:keyston bros\.?|keyston|charlotte fabrics|europatex)\b,?/gi;

const SPEC = /^([A-Za-z ]{3,24}):\s*(.+)$/;
const SPEC_LABELS = new Map([
  ['composition', 'Composición'],
  ['item weight', 'Peso'],
  ['width', 'Ancho'],
  ['weight', 'Peso'],
  ['content', 'Contenido'],
  ['finish', 'Acabado'],
  ['backing', 'Respaldo'],
  ['double rubs', 'Resistencia (doble roce)'],
]);

export type Spec = [label: string, value: string];

/** Splits a supplier's description into running text and specifications, such as the width. */
export function leerDescripcion({ name, description }: Pick<Producto, 'name' | 'description'>) {
  const lines = (description ?? '')
    .replace(SUPPLIERS, '')
    .split(/\r\n?|\n/)
    .map(cleaned);
  const specs: Spec[] = [];
  const texts: string[] = [];
  for (const line of lines) {
    const [, label, value] = SPEC.exec(line) ?? [];
    if (label && value) specs.push([SPEC_LABELS.get(label.toLowerCase()) ?? label, value]);
    else if (line) texts.push(line);
  }
  const [first, ...others] = texts;
  const told = first && repeatsName(first, name) ? [withoutCodes(first), ...others] : texts;
  return { texto: told.filter((line) => /[A-Za-zÀ-ÿ]{3}/.test(line)).join('\n\n'), specs };
}

const cleaned = (line: string) => line.trim().replace(/\s+,/g, ',').replace(/,\s*$/, '');

const repeatsName = (line: string, name: string | undefined) =>
  !!name && line.toLowerCase().startsWith(name.slice(0, 12).toLowerCase());

/**
 * Removes the product's name, which is already the title, and the supplier's codes for model and
 * colour.
 */
const withoutCodes = (line: string) =>
  line
    .split(/,\s*/)
    .slice(1)
    .filter((part) => !/^[A-Z\d-]{4,}$/.test(part) && !/#\d/.test(part))
    .join(', ');
