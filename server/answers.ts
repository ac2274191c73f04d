import type { Context } from 'hono';
import { HTTPException } from 'hono/http-exception';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { setTimeout as pause } from 'node:timers/promises';

import type { Ctx } from './types';

/** Ends the request with an error response in the format from which the app reads its messages. */
export function refuse(
  status: ContentfulStatusCode,
  message: string,
  errors?: Record<string, string[]>,
): never {
  throw new HTTPException(status, { res: Response.json({ message, errors }, { status }) });
}

/** Refuses a request with invalid fields. The response's message is that of the first one. */
export function checkFields(messages: Record<string, string | false | null>) {
  const wrong = Object.entries(messages).flatMap(([field, message]) =>
    message ? [{ field, message }] : [],
  );
  if (!wrong[0]) return;
  const errors = wrong.map(({ field, message }) => [field, [message]]);
  refuse(422, wrong[0].message, Object.fromEntries(errors));
}

/** A form field's values as an array. The field may be sent once, several times or not at all. */
export const allSent = <Value = unknown>(value: unknown): Value[] =>
  value == null ? [] : ([value].flat() as Value[]);

export const isBlank = (text: unknown) => typeof text !== 'string' || !text.trim();

/** Whether a text is an existing date, written YYYY-MM-DD. */
export const isDay = (text: unknown) =>
  typeof text === 'string' &&
  /^\d{4}-\d\d-\d\d$/.test(text) &&
  new Date(`${text}T12:00Z`).toJSON()?.slice(0, 10) === text;

/** Returns the given record, or ends the request with a 404 if it is missing. */
export function found<T>(record: T | null | undefined): T {
  return record ?? refuse(404, 'No encontrado.');
}

/** Finds the row whose id is in the request's path, or ends the request with a 404. */
export const rowById = <Row extends { id?: number }>(c: Context, rows: Row[], name = 'id') =>
  found(rows.find(({ id }) => id === Number(c.req.param(name))));

/** The highest id that each list ever had. Recorded on deletion, so that no id is used twice. */
const highest = new WeakMap<object, number>();

/** The id for a new record. Deleted ids aren't reused: screens may still show those records. */
export const nextId = (rows: { id: number }[]) =>
  Math.max(highest.get(rows) ?? 0, ...rows.map(({ id }) => id)) + 1;

/** Deletes a record from its list. */
export function remove<Row extends { id: number }>(rows: Row[], row: Row) {
  highest.set(rows, nextId(rows) - 1);
  rows.splice(rows.indexOf(row), 1);
}

/** The page of a list that the query parameters ask for, with its pagination data. */
export function pageOf<Row>(c: Context, rows: Row[], perPage = 15) {
  const asked = c.req.query('per_page');
  const size = asked === 'all' ? rows.length || 1 : Number(asked) || perPage;
  const current_page = Number(c.req.query('page')) || 1;
  return {
    data: rows.slice((current_page - 1) * size, current_page * size),
    meta: {
      current_page,
      last_page: Math.max(1, Math.ceil(rows.length / size)),
      per_page: size,
      total: rows.length,
    },
  };
}

/** Normalises a text for searching: lower case, without accents. */
export const plain = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

/** Whether the search text occurs in the values, joined by spaces. Ignores case and accents. */
export const matches = (search: string | undefined, words: unknown[]) =>
  plain(words.join(' ')).includes(plain(search ?? '').trim());

/** Whether each word of the search text occurs in the values, in any order. */
export function hasWords(search: string | undefined, words: unknown[]): boolean {
  const text = plain(words.join(' '));
  return plain(search ?? '')
    .split(/[\s,]+/)
    .every((word) => text.includes(word));
}

/** Delays a response by `ms` milliseconds, like a slow external service. Tests don't wait. */
export async function takeTime(c: Ctx, ms: number) {
  if (c.get('world').peopleReact) await pause(ms);
}

/** Converts an API path to an absolute URL, for links and files in responses. */
export const addressIn = (c: Context, place: string) =>
  `${new URL(c.req.url).origin}/api/v1${place}`;
