import { queryOptions } from '@tanstack/react-query';

import { recordIn, recordsOf } from '@/core/api/answers';
import { api } from '@/core/api/client';

/**
 * A material in stock. The server stores the material's name in `color`. The price is in US
 * dollars.
 */
export type Material = {
  id: number;
  color?: string | null;
  stock?: number | string | null;
  unit?: string | null;
  price_per_unit?: number | string | null;
  workstation_id: number | string;
  status?: number;
};

/** Fetches all materials of a workshop. Throws if a row belongs to another workshop. */
export async function inventario(workstationId: number): Promise<Material[]> {
  const rows: Material[] = [];
  for (let page = 1, last = 1; page <= last; page += 1) {
    const { data: body } = await api.get('/admin/inventory', {
      params: { workstation_id: workstationId, page, per_page: 200 },
    });
    const envelope = recordIn(body);
    if (!Array.isArray(envelope.data)) throw new Error('No se pudo leer el inventario');
    const found = recordsOf<Material>(envelope.data);
    if (found.some((row) => Number(row.workstation_id) !== workstationId)) {
      throw new Error('Inventario de otro negocio');
    }
    rows.push(...found);
    last = Number(envelope.last_page) || 1;
  }
  return rows;
}

/** The total value of the materials, in US dollars. */
export const valorInventario = (rows: Material[]): number =>
  rows.reduce((sum, row) => sum + Number(row.stock || 0) * Number(row.price_per_unit || 0), 0);

/** A workshop's materials in stock. All screens share this cache entry. */
export const inventoryQuery = (userId: number | undefined, workstationId: number | null) =>
  queryOptions({
    queryKey: ['inventario', userId, workstationId],
    queryFn: () => inventario(workstationId!),
    enabled: userId != null && workstationId != null,
  });
