import type { Material } from '@/workshop/business/inventory';

import { checkFields, isBlank, nextId, rowById } from '../answers';
import type { Books } from '../books';
import type { FirmMaterial } from '../books/firm-materials';
import { serverTime } from '../clock';
import { listAnswer } from '../firm-records';
import type { Sent } from '../own-records';
import type { Api, Ctx } from '../types';
import { imageAddress } from './images';

/** A stored material. The firm's materials have more fields than those of the workshops. */
type StockRow = Material & Partial<Omit<FirmMaterial, keyof Material>>;

/** The materials of all spaces (workstations), both the firm's and the members' workshops. */
export const seed = ({ stock, firm }: Books): StockRow[] => [...stock, ...firm.materials];

/** Ids of the user's spaces (workstations) that have an inventory: all except the community. */
function ownStores(c: Ctx) {
  const { spaces, workshop } = c.get('account');
  const firm = c.get('world').spaces.filter(({ workstation_type }) => workstation_type);
  const stores = [workshop?.workstation_id, ...firm.map(({ id }) => id)];
  return spaces.filter((id) => stores.includes(id));
}

/** The materials in the signed-in user's spaces (workstations). */
export const ownMaterials = (c: Ctx) => {
  const stores = ownStores(c);
  return c.get('world').inventory.filter((row) => stores.includes(Number(row.workstation_id)));
};

/** The material whose id is in the request's path. */
export const askedMaterial = (c: Ctx) => rowById(c, ownMaterials(c));

/** Whether a value is a number from 0 up. The firm's forms send numbers as text. */
const isAmount = (value: unknown) =>
  (typeof value === 'number' || !isBlank(value)) && Number(value) >= 0;

const SPANISH = {
  place: 'Elige uno de tus negocios.',
  name: 'Escribe el nombre del material.',
  stock: 'Revisa la cantidad.',
  price: 'Revisa el costo.',
};
const ENGLISH = {
  place: 'Choose one of your places.',
  name: 'The name field is required.',
  stock: 'The stock must be a number.',
  price: 'The price per unit must be a number.',
};

export function toStore(sent: Sent, c: Ctx): Omit<StockRow, 'id'> {
  const { color, stock, unit = null, price_per_unit, workstation_id, status = 1 } = sent;
  const { department, vendor_link, description } = sent;
  const words = c.get('account').workshop ? SPANISH : ENGLISH;
  checkFields({
    workstation_id: !ownStores(c).includes(Number(workstation_id)) && words.place,
    color: isBlank(color) && words.name,
    stock: !isAmount(stock) && words.stock,
    price_per_unit: !isAmount(price_per_unit) && words.price,
  });
  return {
    color,
    stock: Number(stock),
    unit,
    price_per_unit: Number(price_per_unit),
    workstation_id: Number(workstation_id),
    status: Number(status),
    ...{ department, vendor_link, description },
  };
}

/** A material as sent to the app, with its vendor and the URL of its picture. */
export function shownMaterial(c: Ctx, { image_path, ...row }: StockRow) {
  const vendor = c.get('world').vendors.rows.find(({ id }) => id === row.vendor_id);
  return {
    ...row,
    image_path: image_path && imageAddress(c, image_path),
    vendor: vendor && { id: vendor.id, name: vendor.name },
  };
}

export function paths(api: Api) {
  api.get('/admin/inventory', (c) =>
    listAnswer(c, ownMaterials(c), {
      filters: ['workstation_id'],
      words: ({ color }) => [color],
      shown: (row) => shownMaterial(c, row),
    }),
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
    const row = askedMaterial(c);
    Object.assign(row, toStore({ ...row, ...c.get('body') }, c));
    return c.json({ data: row });
  });
}
