import { newest, type Stored } from '@/core/api/change-record';
import { tellNews } from '@/core/api/news';
import { isSame } from '@/core/api/same-record';
import { inThisSpace } from '@/core/spaces/active-workstation';

/** The changed facts that the user was last warned about, by record key. */
const told = new Map<string, unknown>();

/**
 * Guards an irreversible action, such as a mail or a payment: fetches the record and passes it to
 * `act`. If its `facts` differ from those of `known`, it refetches the screen and throws instead.
 * Repeating the action after that warning goes through.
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
