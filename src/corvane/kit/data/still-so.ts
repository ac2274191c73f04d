import { newest, type Stored } from '@/core/api/change-record';
import { tellNews } from '@/core/api/news';
import { isSame } from '@/core/api/same-record';
import { inThisSpace } from '@/core/spaces/active-workstation';

/** What people were told of, by the record's name. */
const told = new Map<string, unknown>();

/**
 * For what can't be taken back, such as a mail or a payment. Reads the record as it is by now, and acts by
 * that. Fails where the `facts` that somebody went by are no longer so: the screen shows them anew, and who
 * asks again has seen them.
 */
export async function ifStillSo<Row extends object, Result>(
  record: Pick<Stored<Row>, 'name' | 'read'>,
  known: Row,
  facts: (row: Row) => unknown,
  act: (now: Row) => Promise<Result>,
  news = 'This has changed meanwhile.',
): Promise<Result> {
  const go = inThisSpace(act);
  const now = await newest(record.read, known);
  const isSo = [facts(known), told.get(record.name)].some((seen) => isSame(facts(now), seen));
  if (!isSo) {
    told.set(record.name, facts(now));
    tellNews();
    throw new Error(`${news} Look at it again, then repeat it if it is still right.`);
  }
  return go(now);
}
