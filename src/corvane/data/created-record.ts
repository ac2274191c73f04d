import { isRecord, OddAnswer } from '@/core/api/answers';

/** What a request made: under its own name, under `data`, or bare. Without an id, nothing was made. */
export function createdRecord<Row extends { id: number }>(body: unknown, name: string): Row {
  const answer = isRecord(body) ? body : {};
  const record = answer[name] ?? answer.data ?? answer;
  if (!isRecord(record) || !record.id) throw new OddAnswer();
  return record as Row;
}
