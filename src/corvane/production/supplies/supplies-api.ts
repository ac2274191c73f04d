/*
 * Reads, changes and creates materials and vendors with the same functions, while `kind` supplies
 * the paths and the rules for fields. The two creating functions give `createOnce` a way to make a
 * record and a way to list existing ones, so that one whose response was lost can be recognised.
 */
import { recordIn } from '@/core/api/answers';
import type { Stored } from '@/core/api/change-record';
import { api } from '@/core/api/client';
import { createOnce } from '@/corvane/kit/data/create-once';
import { listOf } from '@/corvane/kit/data/list-of';

import {
  fieldsOf,
  sentFields,
  type Fields,
  type Supply,
  type SupplyKind,
  type Written,
} from './supply';

export const supplyRecord = <Row extends Supply>(
  kind: SupplyKind<Row>,
  id: number,
): Stored<Fields> => ({
  name: kind.recordPath(id),
  read: async () => {
    const row = kind.select((await api.get(kind.recordPath(id))).data);
    return fieldsOf(kind, row);
  },
  write: (fields) => api.post(kind.recordPath(id), sentFields(kind, fields)),
});

export function createSupply<Row extends Supply>(
  kind: SupplyKind<Row>,
  typed: Fields,
): Promise<Row> {
  const { noun, createPath, recordPath, listPath, nameOf } = kind;
  const fields = sentFields(kind, typed);
  return createOnce<Row>({
    kind: noun,
    sent: fields,
    make: async () => recordIn<Row>((await api.post(createPath, fields)).data),
    list: async () => {
      // Searching for the name that was sent narrows the list to likely matches, of which at most
      // 50 are asked for. A blank name leaves the search out.
      const params = { search: nameOf(fields as object as Row)?.trim() || undefined, per_page: 50 };
      return listOf((await api.get(listPath, { params })).data);
    },
    inWords: (row) => [nameOf(row)],
    // Posts the same fields to the path of a record that exists already, so that record must have
    // an id.
    correct: async ({ id }) => void (await api.post(recordPath(id!), fields)),
  });
}

/**
 * Adds a note or comment to a material or vendor, without a duplicate after a lost response. `list`
 * fetches the existing texts. Those in `shown` can't be the new one, even if equal.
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
