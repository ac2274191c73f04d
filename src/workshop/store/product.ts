import type { Producto } from './types';

/**
 * The product categories: the server's name of each, the label of its filter button, and the name
 * shown on a product.
 */
export const CATEGORIES = [
  { key: '', chip: 'Todas las categorías', name: '' },
  { key: 'fabric', chip: 'Telas', name: 'Tela' },
  { key: 'vinyl', chip: 'Viniles', name: 'Vinil' },
  { key: 'leather', chip: 'Cuero', name: 'Cuero' },
  { key: 'foam', chip: 'Espumas', name: 'Espuma' },
  { key: 'hardware', chip: 'Herrajes', name: 'Herraje' },
];

export const categoryName = ({ category }: Producto): string =>
  CATEGORIES.find(({ key }) => key === category)?.name ?? '';

const IN_PRICES = new Map([
  ...['each', 'ea', 'unit', 'units'].map((unit) => [unit, 'pieza'] as const),
  ['yard', 'yd'],
  ['yards', 'yd'],
  ['roll', 'rollo'],
  ['box', 'caja'],
  ['sheet', 'hoja'],
]);
const IN_FULL = new Map([
  ...['each', 'ea', 'unit', 'units'].map((unit) => [unit, 'Pieza'] as const),
  ...['yard', 'yards', 'yd'].map((unit) => [unit, 'Yarda'] as const),
  ['roll', 'Rollo'],
  ['rolls', 'Rollo'],
  ['box', 'Caja'],
  ['ft', 'Pie'],
  ['sheet', 'Hoja'],
]);

const labelOf = (unit: string, labels: Map<string, string>) =>
  labels.get(unit.trim().toLowerCase()) ?? unit;

/** The unit in which a product is sold, as a whole word, such as "Yarda". */
export const unitName = ({ unit }: Producto): string => labelOf(unit ?? '', IN_FULL);

/** The price of one unit in US dollars, or 0 if it is unknown. */
export function knownPrice({ price }: Producto): number {
  const amount = Number(price);
  return Number.isFinite(amount) && amount > 0 ? amount : 0;
}

/** The price with its unit, such as "$12.50 USD / yd". */
export function retailLabel(product: Producto): string {
  const price = knownPrice(product);
  if (!price) return 'Precio por confirmar';
  const unit = product.unit && ` / ${labelOf(product.unit, IN_PRICES)}`;
  return `$${price.toFixed(2)} USD${unit || ''}`;
}

/** The URLs of a product's photos, without duplicates and with the main photo first. */
export function productPhotos(product: Producto | null | undefined): string[] {
  if (!product) return [];
  const more = product.image_urls ?? product.images;
  const all = [product.image_url, ...(Array.isArray(more) ? more : [])];
  return [...new Set(all.filter((url): url is string => typeof url === 'string' && !!url))];
}

/** Merges a listed product with its fetched details. Only the listed one has the member's price. */
export function fullProduct(listed: Producto, fetched?: Producto): Producto;
export function fullProduct(listed?: Producto | null, fetched?: Producto): Producto | null;
export function fullProduct(listed?: Producto | null, fetched?: Producto) {
  if (!listed) return null;
  return fetched?.id === listed.id ? { ...listed, ...fetched, price: listed.price } : listed;
}
