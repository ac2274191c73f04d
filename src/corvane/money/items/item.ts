import { sumOf } from '@/core/format/cents';
import { plainAmount } from '@/core/format/typed-amount';
import { numberOf, type Amount } from '@/corvane/kit/format/money';

/**
 * A line of an estimate or a new invoice, as the server's cart holds it. Its name and its category
 * belong to the product that the server keeps for it.
 */
export type EstimateItem = {
  id: number | string;
  product?: { id?: number | string; name?: string | null; category?: string | null } | null;
  product_id?: number | string | null;
  price?: Amount;
  quantity?: Amount;
  material?: string | null;
  custom_text?: string | null;
  length?: Amount;
  width?: Amount;
  height?: Amount;
  lineal_feet?: unknown;
  price_per_feet?: unknown;
  total_feet?: unknown;
  style?: unknown;
};

/** A line as the item form holds it: all fields are text. */
export type ItemForm = {
  /** The id of the cart's line, or an empty string for a new line. */
  id: string;
  name: string;
  category: string;
  price: string;
  quantity: string;
  material: string;
  custom_text: string;
  length: string;
  width: string;
  height: string;
};

export const EMPTY_ITEM_FORM: ItemForm = {
  id: '',
  name: '',
  category: '',
  price: '',
  quantity: '1',
  material: '',
  custom_text: '',
  length: '',
  width: '',
  height: '',
};

export function itemFormOf(item: EstimateItem): ItemForm {
  const text = (value: unknown) => String(value ?? '');
  return {
    id: text(item.id),
    name: text(item.product?.name),
    category: text(item.product?.category),
    price: text(item.price),
    quantity: text(item.quantity ?? 1),
    material: text(item.material),
    custom_text: text(item.custom_text),
    length: text(item.length),
    width: text(item.width),
    height: text(item.height),
  };
}

/** Converts the form's values to a cart line. A new line's id stays empty until the server assigns one. */
export function lineOf({ name, category, ...form }: ItemForm): EstimateItem {
  return {
    ...form,
    product: { name: name.trim(), category },
    price: plainAmount(form.price) || '0',
    quantity: plainAmount(form.quantity) || '1',
    length: plainAmount(form.length),
    width: plainAmount(form.width),
    height: plainAmount(form.height),
  };
}

/** The error for a line whose price is missing or hidden from this user. A blank would be stored as 0. */
export const whyNoPrice = (name: string | null | undefined): string =>
  `The price of “${name || 'Item'}” is hidden or missing. Enter it, or ask someone who sees prices to save this.`;

/** Quantity times price, in dollars. */
export const lineAmount = ({ quantity, price }: Pick<EstimateItem, 'quantity' | 'price'>): number =>
  sumOf([numberOf(quantity) * numberOf(price)]);

export const subtotalOf = (items: EstimateItem[]): number => sumOf(items.map(lineAmount));
