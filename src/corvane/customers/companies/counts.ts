import { isRecord, recordsOf, textOf, type Fields } from '@/core/api/answers';
import { numberOf } from '@/corvane/kit/format/money';

/** A state or city, spelled as in the companies' addresses, and the number of companies there. */
export type PlaceCount = { name: string; count: number };

type StateCounts = { states: PlaceCount[]; total: number };

const DEEPEST = 5;

/** Finds the object with an array named `list` in a response, which may nest it in `data`. */
function levelWith(list: string, body: unknown): Fields | undefined {
  let level = body;
  for (let depth = 0; depth < DEEPEST && isRecord(level); depth += 1) {
    if (Array.isArray(level[list])) return level;
    level = level.data;
  }
  return undefined;
}

const countsIn = (rows: unknown, place: 'state' | 'city'): PlaceCount[] =>
  recordsOf<Fields>(rows).flatMap((row) => {
    const name = textOf(row[place]);
    return name ? [{ name, count: numberOf(row.total) }] : [];
  });

export function readStateCounts(body: unknown): StateCounts {
  const answer = levelWith('states', body);
  return { states: countsIn(answer?.states, 'state'), total: numberOf(answer?.total) };
}

export const readCityCounts = (body: unknown): PlaceCount[] =>
  countsIn(levelWith('cities', body)?.cities, 'city');
