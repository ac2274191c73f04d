/*
 * Keeps the vendors and the staff's comments about them, as two arrays in the request's world.
 * Reading one vendor joins its comments and the materials it supplies to the request's
 * workstation, which are looked up each time and not stored with the vendor. Creating and updating
 * share `sentVendor`, which requires a name and sets the time of the update.
 */
import { checkFields, found, isBlank, nextId, remove, rowById } from '../answers';
import type { Books } from '../books';
import type { FirmVendor } from '../books/firm-vendors';
import { DAY, serverTime } from '../clock';
import { listAnswer, sentFields, spaceOf } from '../firm-records';
import { sign, textsAbout, type SignedText } from '../signed-texts';
import type { Api, Ctx } from '../types';
import { shownMaterial } from './inventory';

export const seed = ({ firm }: Books) => ({
  rows: firm.vendors,
  comments: [
    {
      ...{ id: 1, about: 4, person: 203, created_at: serverTime(9 * DAY) },
      description: 'They hold a roll back for us when we call before noon.',
    },
  ] as SignedText[],
});

/**
 * A vendor with the staff's comments, and the materials supplied to the request's space
 * (workstation).
 */
function withOthers(c: Ctx, vendor: FirmVendor) {
  const world = c.get('world');
  // If no space matches, `place` is undefined. The inventory is then empty, since a number never
  // equals undefined.
  const place = world.spaces.find(({ id }) => id === spaceOf(c));
  return {
    ...vendor,
    workstation: place && { id: place.id, company_name: place.company_name },
    inventory: world.inventory
      .filter((row) => row.vendor_id === vendor.id && Number(row.workstation_id) === place?.id)
      .map((row) => shownMaterial(c, row)),
    comments: textsAbout(world, world.vendors.comments, vendor.id),
  };
}

/**
 * The name is required for updates too, so a change to another field has to send the name along.
 */
function sentVendor(c: Ctx) {
  const fields = sentFields<Omit<FirmVendor, 'id'>>(c);
  checkFields({ name: isBlank(fields.name) && 'The name field is required.' });
  return { ...fields, updated_at: serverTime() };
}

export function paths(api: Api) {
  api.get('/admin/vendors', (c) =>
    listAnswer(c, c.get('world').vendors.rows, {
      words: ({ name, email, phone, city }) => [name, email, phone, city],
    }),
  );
  api.post('/admin/vendor', (c) => {
    const { rows } = c.get('world').vendors;
    // The id and the creation time come after the sent fields, so the body can't replace them.
    const vendor = { ...sentVendor(c), id: nextId(rows), created_at: serverTime() };
    // The list path passes the rows on in stored order, so adding at the front puts a new vendor
    // before the older ones.
    rows.unshift(vendor);
    return c.json({ data: vendor });
  });

  const asked = (c: Ctx) => rowById(c, c.get('world').vendors.rows);
  api.get('/admin/vendor/:id', (c) => c.json({ data: withOthers(c, asked(c)) }));
  // Changes the stored row itself. A field that `sentVendor` doesn't return keeps its value.
  api.post('/admin/vendor/:id', (c) => c.json({ data: Object.assign(asked(c), sentVendor(c)) }));
  api.delete('/admin/vendor/:id', (c) => {
    remove(c.get('world').vendors.rows, asked(c));
    return c.json({ message: 'Vendor deleted.' });
  });

  api.post('/admin/vendor-comment', (c) => {
    const { vendor_id, description } = c.get('body');
    checkFields({ description: isBlank(description) && 'The description field is required.' });
    const { rows, comments } = c.get('world').vendors;
    // Looks the vendor up instead of using the sent id directly, so a comment is signed only for a
    // vendor that exists. `Number` also accepts an id sent as text.
    const { id } = found(rows.find((row) => row.id === Number(vendor_id)));
    return c.json({ data: sign(c, comments, id, description) });
  });
}
