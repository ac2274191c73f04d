/*
 * What the server sends is not trusted to have its shape: an older server, a proxy or a half-written
 * record must never end the app.
 */

export type Fields = Record<string, unknown>;

export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** What there is to read in an answer, or in a part of one: nothing where it is no object. */
export const fieldsOf = (value: unknown): Fields =>
  typeof value === 'object' && value !== null ? (value as Fields) : {};

/** What a field says. A number is a text too; anything else says nothing. */
export const textOf = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

/** An answer without what the screen needs. It has no words of its own: the screen says what failed. */
export class OddAnswer extends Error {
  constructor() {
    super('');
    this.name = 'OddAnswer';
  }
}

/** What an answer tells of: under its own name, under `data`, or bare. Nothing where that is no record. */
export function recordIn<Row extends object = Fields>(body: unknown, name = 'data'): Row {
  const answer = fieldsOf(body);
  const record = answer[name] ?? answer.data ?? answer;
  return (isRecord(record) ? record : {}) as Row;
}

/** The same of a stored record. Without an id there is none. */
export function recordOrNull<Row extends { id?: unknown }>(
  body: unknown,
  name?: string,
): Row | null {
  const record = recordIn<Row>(body, name);
  return record.id == null ? null : record;
}

/** The same for what the screen can't do without: where there is none, the request has failed. */
export function recordWithId<Row extends { id: number }>(body: unknown, name?: string): Row {
  const record = recordOrNull<Row>(body, name);
  if (!record) throw new OddAnswer();
  return record;
}

/** The records of a list. What stands among them and is none is dropped; no list is an empty one. */
export function recordsOf<Row extends object>(list: unknown): Row[] {
  return Array.isArray(list) ? (list.filter(isRecord) as Row[]) : [];
}

/** The record under `data` that a screen can't do without. Without it, the read has failed. */
export function dataOf<Data extends object>(body: unknown): Data {
  const data = isRecord(body) ? body.data : undefined;
  if (!isRecord(data)) throw new OddAnswer();
  return data as Data;
}

/** The record under `data`, or null where the server says in so many words that there is none. */
export function dataOrNull<Data extends object>(body: unknown): Data | null {
  return isRecord(body) && body.data === null ? null : dataOf(body);
}

/** The rows of a list, bare or under `data`. An answer without one is a failed read, not an empty list. */
export function rowsOf<Row extends object>(body: unknown): Row[] {
  const list = isRecord(body) ? body.data : body;
  if (!Array.isArray(list)) throw new OddAnswer();
  return recordsOf(list);
}
