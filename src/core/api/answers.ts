/*
 * Readers for response bodies. A response is never trusted to have the expected shape: an older
 * server, a proxy or a half-written record must not crash the app.
 */

export type Fields = Record<string, unknown>;

export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The value's fields, or an empty object if the value is not an object. */
export const fieldsOf = (value: unknown): Fields =>
  typeof value === 'object' && value !== null ? (value as Fields) : {};

/** A string or a number as text. Any other value gives an empty string. */
export const textOf = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

/**
 * A response that lacks the data a screen needs. The message is empty: the screen words the error.
 */
export class OddAnswer extends Error {
  constructor() {
    super('');
    this.name = 'OddAnswer';
  }
}

/**
 * The record in a response: under `name`, under `data`, or the body itself. `{}` if there is none.
 */
export function recordIn<Row extends object = Fields>(body: unknown, name = 'data'): Row {
  const answer = fieldsOf(body);
  const record = answer[name] ?? answer.data ?? answer;
  return (isRecord(record) ? record : {}) as Row;
}

/** Like `recordIn`, but null unless the record has an id. */
export function recordOrNull<Row extends { id?: unknown }>(
  body: unknown,
  name?: string,
): Row | null {
  const record = recordIn<Row>(body, name);
  return record.id == null ? null : record;
}

/** Like `recordIn`, but throws `OddAnswer` unless the record has an id. */
export function recordWithId<Row extends { id: number }>(body: unknown, name?: string): Row {
  const record = recordOrNull<Row>(body, name);
  if (!record) throw new OddAnswer();
  return record;
}

/** The objects in a list; other entries are dropped. A value that is not an array gives `[]`. */
export function recordsOf<Row extends object>(list: unknown): Row[] {
  return Array.isArray(list) ? (list.filter(isRecord) as Row[]) : [];
}

/** The record under `data`. Throws `OddAnswer` if there is none. */
export function dataOf<Data extends object>(body: unknown): Data {
  const data = isRecord(body) ? body.data : undefined;
  if (!isRecord(data)) throw new OddAnswer();
  return data as Data;
}

/** Like `dataOf`, but null for a response with an explicit `data: null`. */
export function dataOrNull<Data extends object>(body: unknown): Data | null {
  return isRecord(body) && body.data === null ? null : dataOf(body);
}

/** The rows of a list response, bare or under `data`. Throws `OddAnswer` if there is no array. */
export function rowsOf<Row extends object>(body: unknown): Row[] {
  const list = isRecord(body) ? body.data : body;
  if (!Array.isArray(list)) throw new OddAnswer();
  return recordsOf(list);
}
