import type { Context } from 'hono';
import { HTTPException } from 'hono/http-exception';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { setTimeout as pause } from 'node:timers/promises';

import type { Ctx } from './types';

/** Ends the request with an answer of the kind that the app reads its messages from. */
export function refuse(
  status: ContentfulStatusCode,
  message: string,
  errors?: Record<string, string[]>,
): never {
  throw new HTTPException(status, { res: Response.json({ message, errors }, { status }) });
}

/** Refuses what was sent when there is a message for one of its fields. The first one speaks for all. */
export function checkFields(messages: Record<string, string | false | null>) {
  const wrong = Object.entries(messages).flatMap(([field, message]) =>
    message ? [{ field, message }] : [],
  );
  if (!wrong[0]) return;
  const errors = wrong.map(({ field, message }) => [field, [message]]);
  refuse(422, wrong[0].message, Object.fromEntries(errors));
}

/** All that a form has under one name, which it may send once, several times or not at all. */
export const allSent = <Value = unknown>(value: unknown): Value[] =>
  value == null ? [] : ([value].flat() as Value[]);

export const isBlank = (text: unknown) => typeof text !== 'string' || !text.trim();

/** Whether a text is a day of the calendar, written YYYY-MM-DD. */
export const isDay = (text: unknown) =>
  typeof text === 'string' &&
  /^\d{4}-\d\d-\d\d$/.test(text) &&
  new Date(`${text}T12:00Z`).toJSON()?.slice(0, 10) === text;

/** The record that was looked for, or the end of the request: what isn't there is a 404. */
export function found<T>(record: T | null | undefined): T {
  return record ?? refuse(404, 'No encontrado.');
}

/** The row whose id stands in the address. */
export const rowById = <Row extends { id?: number }>(c: Context, rows: Row[], name = 'id') =>
  found(rows.find(({ id }) => id === Number(c.req.param(name))));

/** The highest id that a list had when something last left it. */
const highest = new WeakMap<object, number>();

/** The id of the next record in a list. None is given twice: a screen may still show what is gone. */
export const nextId = (rows: { id: number }[]) =>
  Math.max(highest.get(rows) ?? 0, ...rows.map(({ id }) => id)) + 1;

/** Takes a record out of its list. */
export function remove<Row extends { id: number }>(rows: Row[], row: Row) {
  highest.set(rows, nextId(rows) - 1);
  rows.splice(rows.indexOf(row), 1);
}

/** The page of a list that the query asks for, with the figures that go with it. */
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

/** A text as searches compare it: without accents and capitals. */
export const plain = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

/** Whether what was searched for stands in one of the words, or across neighbours. */
export const matches = (search: string | undefined, words: unknown[]) =>
  plain(words.join(' ')).includes(plain(search ?? '').trim());

/** Whether each word of what was searched for stands somewhere in the others. */
export function hasWords(search: string | undefined, words: unknown[]): boolean {
  const text = plain(words.join(' '));
  return plain(search ?? '')
    .split(/[\s,]+/)
    .every((word) => text.includes(word));
}

/** What asks others takes a moment, except in tests. */
export async function takeTime(c: Ctx, ms: number) {
  if (c.get('world').peopleReact) await pause(ms);
}

/** Where something is that only this server has, for those who open it without the app. */
export const addressIn = (c: Context, place: string) =>
  `${new URL(c.req.url).origin}/api/v1${place}`;
