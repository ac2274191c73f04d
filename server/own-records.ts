import { matches, nextId, pageOf, refuse, remove, rowById } from './answers';
import { day, serverTime } from './clock';
import type { Api, Ctx, Own, World } from './types';

/** What was sent for a record, on top of what it held before. */
export type Sent = Record<string, any>;

type Resource<Row> = {
  /** Its rows in the world, the newest first, of all workshops. */
  rows: (world: World) => Own<Row>[];
  /** The record that is stored for what was sent. Refuses what can't be. */
  toStore: (sent: Sent, c: Ctx) => Omit<Row, 'id'>;
  /** Whether a row belongs to the list that the query asks for. */
  listed?: (row: Row, c: Ctx) => boolean;
  /** What a search looks through: the record's own texts, when left out. */
  words?: (row: Row, world: World) => unknown[];
  /** Whether one can be asked for by its id. The others only come in lists. */
  readAlone?: boolean;
  /** Does what else follows from how a row is stored now, and how it was before. */
  stored?: (world: World, row: Own<Row>, before?: Own<Row>) => void;
  /** Tells those who refer to the row that it is gone. */
  removed?: (world: World, id: number) => void;
};

const placeOf = (c: Ctx) => {
  const { workshop, firmPlace } = c.get('account');
  return workshop?.workstation_id ?? firmPlace;
};

/** The workshop of the asking person, or what stands for it where they are staff. */
export const ownWorkshop = (c: Ctx) => placeOf(c) ?? refuse(403, 'No tienes un taller.');

export const ownerOf = ({ accounts }: World, taller: number) =>
  accounts.find(({ workshop }) => workshop?.workstation_id === taller);

/** The day that it is for a workshop's owner, by which its money is counted. */
export const todayAt = (world: World, taller: number) =>
  day(0, ownerOf(world, taller)?.preferences.zona_horaria);

/** Those rows that belong to the asking person's workshop: none for who has no workshop. */
export const ownRows = <Row>(c: Ctx, rows: Own<Row>[]) =>
  rows.filter(({ taller }) => taller === placeOf(c));

/** The row that the address names, if it is one of the person's own. */
export const askedRow = <Row extends { id: number }>(c: Ctx, rows: Own<Row>[], name = 'id') =>
  rowById(c, ownRows(c, rows), name);

/** What a row leaves the server as. */
export const shown = <Row>({ taller, ...row }: Own<Row>) => row;

/** The five operations on records that each workshop has of its own. */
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
