import { isRecord, OddAnswer } from '@/core/api/answers';

/** What an answer tells of: under its own name, under `data`, or bare. */
export function recordIn<Row extends object>(body: unknown, name = 'data'): Row {
  const answer = isRecord(body) ? body : {};
  const record = answer[name] ?? answer.data ?? answer;
  return (isRecord(record) ? record : {}) as Row;
}

/** The same for what the screen can't do without. Without an id there is none, and the request has failed. */
export function recordWithId<Row extends { id: number }>(body: unknown, name?: string): Row {
  const record = recordIn<Row>(body, name);
  if (!record.id) throw new OddAnswer();
  return record;
}
