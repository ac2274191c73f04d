import type { Material } from '@/workshop/business/inventory';

import { checkFields, found, isBlank, nextId, pageOf } from '../answers';
import type { Books } from '../books';
import type { Sent } from '../own-records';
import type { Api, Ctx } from '../types';

/** The stock of all spaces: the workshops keep theirs in the firm's inventory. */
export const seed = ({ stock }: Books) => stock;

function toStore(sent: Sent): Omit<Material, 'id'> {
  const { color, stock, unit, price_per_unit, workstation_id, status = 1 } = sent;
  checkFields({
    color: isBlank(color) && 'Escribe el nombre del material.',
    stock: !(Number(stock) >= 0) && 'Revisa la cantidad.',
    price_per_unit: !(Number(price_per_unit) >= 0) && 'Revisa el costo.',
  });
  return { color, stock, unit, price_per_unit, workstation_id: Number(workstation_id), status };
}

const inOwnSpaces = (c: Ctx) =>
  c
    .get('world')
    .inventory.filter((row) => c.get('account').spaces.includes(Number(row.workstation_id)));

export function paths(api: Api) {
  api.get('/admin/inventory', (c) => {
    const space = Number(c.req.query('workstation_id'));
    const rows = inOwnSpaces(c).filter(({ workstation_id }) => workstation_id === space);
    const { data, meta } = pageOf(c, rows, 50);
    return c.json({ data: { data, ...meta } });
  });
  api.post('/admin/inventory', (c) => {
    const { inventory } = c.get('world');
    const material = { id: nextId(inventory), ...toStore(c.get('body')) };
    inventory.unshift(material);
    return c.json({ data: material }, 201);
  });
  api.put('/admin/inventory/:id{\\d+}', (c) => {
    const row = found(inOwnSpaces(c).find(({ id }) => id === Number(c.req.param('id'))));
    Object.assign(row, toStore({ ...row, ...c.get('body') }));
    return c.json({ data: row });
  });
}
