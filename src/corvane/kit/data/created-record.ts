import { isRecord, OddAnswer } from '@/core/api/answers';
import { parseServerDate } from '@/core/dates/server-date';

/** What a request made: under its own name, under `data`, or bare. Without an id, nothing was made. */
export function createdRecord<Row extends { id: number }>(body: unknown, name: string): Row {
  const answer = isRecord(body) ? body : {};
  const record = answer[name] ?? answer.data ?? answer;
  if (!isRecord(record) || !record.id) throw new OddAnswer();
  return record as Row;
}

/** Phone and server don't quite agree on the time. */
const APART = 5 * 60_000;

/** Whether the server made a record after the phone's clock showed a time. */
export const isMadeSince = (created_at: string | null | undefined, time: number): boolean =>
  (parseServerDate(created_at)?.getTime() ?? 0) > time - APART;
