import { matches, nextId, pageOf, refuse, remove, rowById } from './answers';
import { day, serverTime } from './clock';
import type { Api, Ctx, Own, World } from './types';

/** The submitted fields of a record, merged into its stored ones. */
export type Sent = Record<string, any>;

type Resource<Row> = {
  /** The stored rows of all workshops, newest first. */
  rows: (world: World) => Own<Row>[];
  /** Validates the submitted fields, and converts them to the stored record. */
  toStore: (sent: Sent, c: Ctx) => Omit<Row, 'id'>;
  /** Whether a row matches the filters in the query. */
  listed?: (row: Row, c: Ctx) => boolean;
  /** The texts that a search looks through. Default: all values of the record. */
  words?: (row: Row, world: World) => unknown[];
  /** Whether there is a path for a single record. Otherwise records are only sent in lists. */
  readAlone?: boolean;
  /**
   * Called when a row was saved, with its previous state if it had one, to update related records.
   */
  stored?: (world: World, row: Own<Row>, before?: Own<Row>) => void;
  /** Called when a row was deleted, to remove references to it. */
  removed?: (world: World, id: number) => void;
};

const placeOf = (c: Ctx) => {
  const { workshop, firmPlace } = c.get('account');
  return workshop?.workstation_id ?? firmPlace;
};

/** The id of the signed-in user's workshop. For staff, that of the firm's location. */
export const ownWorkshop = (c: Ctx) => placeOf(c) ?? refuse(403, 'No tienes un taller.');

export const ownerOf = ({ accounts }: World, taller: number) =>
  accounts.find(({ workshop }) => workshop?.workstation_id === taller);

/** Today's date in the time zone of a workshop's owner, used for its payments. */
export const todayAt = (world: World, taller: number) =>
  day(0, ownerOf(world, taller)?.preferences.zona_horaria);

/** The rows of the signed-in user's workshop. Without a workshop there are none. */
export const ownRows = <Row>(c: Ctx, rows: Own<Row>[]) =>
  rows.filter(({ taller }) => taller === placeOf(c));

/** The row whose id is in the request's path. It has to belong to the user's workshop. */
export const askedRow = <Row extends { id: number }>(c: Ctx, rows: Own<Row>[], name = 'id') =>
  rowById(c, ownRows(c, rows), name);

/** A row as sent to the app, without its workshop's id. */
export const shown = <Row>({ taller, ...row }: Own<Row>) => row;

/** Registers the routes for a workshop's records: list, read, create, update and delete. */
export function ownRecords<Row extends { id: number }>(
  api: Api,
  path: string,
  {
    rows,
    toStore,
    listed = () => true,
    words = Object.values,
    readAlone,
    stored,
    removed,
  }: Resource<Row>,
) {
  api.get(path, (c) => {
    const world = c.get('world');
    const q = c.req.query('q');
    const asked = ownRows(c, rows(world))
      .filter((row) => listed(row, c))
      .filter((row) => !q || matches(q, words(row, world)));
    const { data, meta } = pageOf(c, asked, 10);
    return c.json({ data: data.map(shown), meta });
  });
  if (readAlone) {
    api.get(`${path}/:id{\\d+}`, (c) => c.json({ data: shown(askedRow(c, rows(c.get('world')))) }));
  }
  api.post(path, (c) => {
    const taller = ownWorkshop(c);
    const fields = toStore(c.get('body'), c);
    const all = rows(c.get('world'));
    const row = { ...fields, id: nextId(all), taller, created_at: serverTime() } as Own<Row>;
    all.unshift(row);
    stored?.(c.get('world'), row);
    return c.json({ data: shown(row) }, 201);
  });
  api.put(`${path}/:id{\\d+}`, (c) => {
    const row = askedRow(c, rows(c.get('world')));
    const before = { ...row };
    Object.assign(row, toStore({ ...row, ...c.get('body') }, c));
    stored?.(c.get('world'), row, before);
    return c.json({ data: shown(row) });
  });
  api.delete(`${path}/:id{\\d+}`, (c) => {
    const world = c.get('world');
    const all = rows(world);
    const row = askedRow(c, all);
    remove(all, row);
    removed?.(world, row.id);
    return c.json({ success: true });
  });
}
