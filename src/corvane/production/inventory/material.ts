import { recordIn, recordsOf, recordWithId } from '@/core/api/answers';
import type { Written } from '@/corvane/production/supplies/supply';

/** Something that the warehouse keeps. */
export type Material = {
  id: number;
  /** Its name, which is mostly that of a colour. */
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
  /** The product's page at the vendor's. */
  vendor_link?: string | null;
  description?: string | null;
  order_id?: number | null;
  workstation_id?: number | string | null;
};

/** One entry of what a material was used for. */
export type MaterialNote = Written;

export type MaterialDetail = { material: Material; notes: MaterialNote[] };

/** Some responses have the material beside its notes, others the material alone. */
export function selectDetail(body: unknown): MaterialDetail {
  const answer = recordIn(body);
  return { material: recordWithId(answer, 'material'), notes: recordsOf(answer.notes) };
}

/** How much there is of it: "61 yards". */
export function stockText({ stock, unit }: Partial<Material>): string {
  if (stock == null) return '—';
  return unit ? `${stock} ${unit}` : String(stock);
}
