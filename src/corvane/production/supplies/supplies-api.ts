import { OddAnswer } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { createOnce } from '@/corvane/kit/data/create-once';
import { recordIn } from '@/corvane/kit/data/created-record';
import { listOf } from '@/corvane/kit/data/list-of';

import type { Supply, SupplyKind, Written } from './supply';

/** Makes a new one where there is no id. The server takes all fields each time. */
export async function saveSupply<Row extends Supply>(
  kind: SupplyKind<Row>,
  id: number | undefined,
  fields: Row,
): Promise<void> {
  if (id) {
    await api.post(kind.recordPath(id), fields);
    return;
  }
  await createOnce<Row>({
    kind: kind.noun,
    sent: fields,
    make: async () => recordIn<Row>((await api.post(kind.createPath, fields)).data),
    list: async () => {
      const params = { search: kind.nameOf(fields)?.trim() || undefined, per_page: 50 };
      return listOf((await api.get(kind.listPath, { params })).data);
    },
    inWords: (row) => [kind.nameOf(row)],
    correct: (found) => saveSupply(kind, found.id, fields),
  });
}

/** Reads one for a form, which would empty the stored record if it began without one. */
export const selectStored =
  <Row extends Supply>({ select }: SupplyKind<Row>) =>
  (body: unknown): Row => {
    const row = select(body);
    if (!row.id) throw new OddAnswer();
    return row;
  };

/**
 * Adds a text to a record, and only once. `list` reads those that the record has; `shown` are those
 * that the person sees, which are none of what is sent now, though one may say the same.
 */
export const writeOnce = (
  about: string,
  description: string,
  shown: Written[],
  send: () => Promise<unknown>,
  list: () => Promise<Written[]>,
): Promise<Written> =>
  createOnce<Written>({
    kind: `text about ${about}`,
    sent: { description },
    make: async () => {
      await send();
      return {};
    },
    list,
    newest: Math.max(0, ...shown.map(({ id }) => id ?? 0)),
    inWords: (text) => [text.description],
  });
