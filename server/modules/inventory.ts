import type { Material } from '@/workshop/business/inventory';

import { checkFields, isBlank, nextId, rowById } from '../answers';
import type { Books } from '../books';
import { serverTime } from '../clock';
import { listAnswer } from '../firm-records';
import type { Sent } from '../own-records';
import type { Api, Ctx } from '../types';

/** The stock of all spaces: the workshops keep theirs in the firm's inventory. */
export const seed = ({ stock }: Books) => stock;

/** The spaces of the asking person that keep a stock: all but the community. */
function ownStores(c: Ctx) {
  const { spaces, workshop } = c.get('account');
  const firm = c.get('world').spaces.filter(({ workstation_type }) => workstation_type);
  const stores = [workshop?.workstation_id, ...firm.map(({ id }) => id)];
  return spaces.filter((id) => stores.includes(id));
}

const ownRows = (c: Ctx) => {
  const stores = ownStores(c);
  return c.get('world').inventory.filter((row) => stores.includes(Number(row.workstation_id)));
};

/** The firm's forms send numbers as the texts that were typed. */
const isAmount = (value: unknown) =>
  (typeof value === 'number' || !isBlank(value)) && Number(value) >= 0;

function toStore(sent: Sent, c: Ctx): Omit<Material, 'id'> {
  const { color, stock, unit = null, price_per_unit, workstation_id, status = 1 } = sent;
  checkFields({
    workstation_id: !ownStores(c).includes(Number(workstation_id)) && 'Elige uno de tus negocios.',
    color: isBlank(color) && 'Escribe el nombre del material.',
    stock: !isAmount(stock) && 'Revisa la cantidad.',
    price_per_unit: !isAmount(price_per_unit) && 'Revisa el costo.',
  });
  return {
    color,
    stock: Number(stock),
    unit,
    price_per_unit: Number(price_per_unit),
    workstation_id: Number(workstation_id),
    status: Number(status),
  };
}

export function paths(api: Api) {
  api.get('/admin/inventory', (c) =>
    listAnswer(c, ownRows(c), { filters: ['workstation_id'], words: ({ color }) => [color] }),
  );
  api.post('/admin/inventory', (c) => {
    const { inventory } = c.get('world');
    const material = {
      ...toStore(c.get('body'), c),
      id: nextId(inventory),
      created_at: serverTime(),
    };
    inventory.unshift(material);
    return c.json({ data: material }, 201);
  });
  api.put('/admin/inventory/:id{\\d+}', (c) => {
    const row = rowById(c, ownRows(c));
    Object.assign(row, toStore({ ...row, ...c.get('body') }, c));
    return c.json({ data: row });
  });
}
