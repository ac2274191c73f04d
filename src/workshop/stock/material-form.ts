import { textOf } from '@/core/api/answers';
import { readNumber } from '@/core/format/read-number';
import type { Material } from '@/workshop/business/inventory';

/** The fields of the material form, as typed texts. */
export type MaterialForm = {
  /** The id of the edited material. Undefined for a new one. */
  id?: number;
  color: string;
  stock: string;
  unit: string;
  price_per_unit: string;
};

/** The decimals allowed in a quantity and in a price, which may be per gram. */
export const DECIMALS = 4;

const UNITS = ['pieza', 'metro', 'yarda', 'rollo', 'hoja', 'litro', 'kilogramo', 'caja'];

export const NEW_MATERIAL: MaterialForm = {
  color: '',
  stock: '',
  unit: 'pieza',
  price_per_unit: '',
};

export const formOfMaterial = (material: Material): MaterialForm => ({
  id: material.id,
  color: textOf(material.color),
  stock: String(material.stock ?? ''),
  unit: material.unit || 'pieza',
  price_per_unit: String(material.price_per_unit ?? ''),
});

/**
 * The units to choose from. The current one comes first, since it may not be among the app's own
 * units.
 */
export const unitsFor = (current: string): string[] => [
  ...new Set([current, ...UNITS].filter(Boolean)),
];

/** The request body for a material, or null if a field is missing or invalid. */
export function materialBody(form: MaterialForm, workstation_id: number) {
  const [stock, price_per_unit] = [form.stock, form.price_per_unit].map(
    (text) => readNumber(text, DECIMALS) ?? -1,
  ) as [number, number];
  const isWhole = form.color.trim() && form.unit.trim() && stock >= 0 && price_per_unit >= 0;
  return isWhole ? { ...form, stock, price_per_unit, workstation_id, status: 1 } : null;
}

/** The materials whose name contains the text. */
export const withName = (rows: Material[], text: string): Material[] =>
  rows.filter(({ color }) => textOf(color).toLowerCase().includes(text.toLowerCase()));
