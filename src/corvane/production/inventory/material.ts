import { recordIn, recordsOf, recordWithId } from '@/core/api/answers';
import type { Written } from '@/corvane/production/supplies/supply';

/** A material in the warehouse. */
export type Material = {
  id: number;
  /** The material's name, which is usually a colour. */
  color?: string | null;
  image_path?: string | null;
  image_url?: string | null;
  status?: number | string | null;
  stock?: number | string | null;
  unit?: string | null;
  price_per_unit?: number | string | null;
  department?: string | null;
  vendor?: { name?: string | null } | null;
  vendor_id?: number | null;
  /** The address of the material's page on the vendor's website. */
  vendor_link?: string | null;
  description?: string | null;
  order_id?: number | null;
  workstation_id?: number | string | null;
};

/** An entry in a material's usage history. */
export type MaterialNote = Written;

export type MaterialDetail = { material: Material; notes: MaterialNote[] };

/** Reads a material and its notes from a response. Some responses have only the material. */
export function selectDetail(body: unknown): MaterialDetail {
  const answer = recordIn(body);
  return { material: recordWithId(answer, 'material'), notes: recordsOf(answer.notes) };
}

/** Formats a material's stock with its unit, such as "61 yards". */
export function stockText({ stock, unit }: Partial<Material>): string {
  if (stock == null) return '—';
  return unit ? `${stock} ${unit}` : String(stock);
}
