/*
 * Changes the firm's materials and keeps notes about them. The rows belong to the `inventory`
 * module and are changed in place, while the notes of all materials share one list, where `about`
 * holds the material's id. Stock moves in both directions go through `move`, which checks the
 * amount, updates the stock and then signs a note about it.
 */
import { checkFields, isBlank, remove } from '../answers';
import { DAY, serverTime } from '../clock';
import { sign, textsAbout, type SignedText } from '../signed-texts';
import type { Api, Ctx } from '../types';
import { askedMaterial, ownMaterials, shownMaterial, toStore } from './inventory';

/** Notes about the firm's materials. The materials themselves are in the `inventory` module. */
export const seed = (): { notes: SignedText[] } => ({
  notes: [
    [203, 'Two more rolls are on their way for order #1042.'],
    [204, 'Out: 12 yards. Corner booths'],
  ].map(([person, description], i) => ({
    ...{ id: 2 - i, about: 2001, person: Number(person), description: String(description) },
    created_at: serverTime((i + 1) * 3 * DAY),
  })),
});

/** Adds to a material's stock or takes from it, and adds a note about the change. */
function move(c: Ctx, way: 'In' | 'Out') {
  const { data_id, quantity, description_inOut } = c.get('body');
  const row = ownMaterials(c).find(({ id }) => id === Number(data_id));
  // NaN for a blank quantity fails the test `!(amount > 0)` below, whereas `amount <= 0` would let
  // it through.
  const amount = isBlank(quantity) ? NaN : Number(quantity);
  // With 12 in stock, taking 5 leaves 7, and taking 15 gives -3, which is refused. For an unknown
  // material this is NaN, so no message about the remaining stock appears.
  const left = Number(row?.stock) + (way === 'In' ? amount : -amount);
  checkFields({
    data_id: !row && 'This material is not there any more.',
    quantity:
      (!(amount > 0) && 'The quantity must be a number greater than 0.') ||
      (left < 0 && `There are only ${[row?.stock, row?.unit].join(' ').trim()} left.`),
  });
  // Rounding to two decimals removes floating-point residue: 0.3 less 0.1 would otherwise be
  // stored as 0.19999999999999998.
  row!.stock = Math.round(left * 100) / 100;
  // Gives "Out: 12 yards", or "Out: 12" if the material has no unit.
  const moved = `${way}: ${[amount, row!.unit].join(' ').trim()}`;
  const words = isBlank(description_inOut) ? moved : `${moved}. ${description_inOut}`;
  sign(c, c.get('world').firmMaterials.notes, row!.id, words);
  return c.json({ message: 'Stock updated.' });
}

export function paths(api: Api) {
  api.get('/admin/inventory/:id{\\d+}', (c) => {
    const world = c.get('world');
    const row = askedMaterial(c);
    const notes = textsAbout(world, world.firmMaterials.notes, row.id);
    return c.json({ data: { material: shownMaterial(c, row), notes } });
  });
  api.post('/admin/inventory/:id{\\d+}', (c) => {
    const row = askedMaterial(c);
    // The stored row comes first, so fields that weren't sent keep their values.
    Object.assign(row, toStore({ ...row, ...c.get('body') }, c));
    return c.json({ data: shownMaterial(c, row) });
  });
  api.delete('/admin/inventory/:id{\\d+}', (c) => {
    remove(c.get('world').inventory, askedMaterial(c));
    return c.json({ message: 'Material deleted.' });
  });
  api.post('/admin/inventory/:id{\\d+}/notes', (c) => {
    const { description } = c.get('body');
    checkFields({ description: isBlank(description) && 'The description field is required.' });
    const { notes } = c.get('world').firmMaterials;
    return c.json({ data: sign(c, notes, askedMaterial(c).id, description) });
  });
  api.post('/admin/material-warehouse-in', (c) => move(c, 'In'));
  api.post('/admin/material-warehouse-out', (c) => move(c, 'Out'));
}
