import { newest, type Stored } from '@/core/api/change-record';
import { tellNews } from '@/core/api/news';
import { isSame } from '@/core/api/same-record';
import { inThisSpace } from '@/core/spaces/active-workstation';

/** What the user was last warned about, by record key: the changed facts, and the copy then on screen. */
const told = new Map<string, { facts: unknown; shown: unknown }>();

/**
 * Guards an irreversible action, such as a mail or a payment: fetches the record and passes it to
 * `act`. If its `facts` differ from those of `known`, it refetches the screen and throws instead.
 * Repeating the action goes through once the screen has the refetched record.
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
  const warning = told.get(record.name);
  // If the refetch failed, the screen still shows the old copy, and the user can't have looked again.
  const isOld = known === warning?.shown;
  const isSeen = !isOld && isSame(facts(now), warning?.facts);
  // If the fetch fails, `newest` returns `known` itself. An old copy proves nothing.
  const isUnchanged = isSame(facts(now), facts(known)) && !(isOld && now === known);
  if (!isSeen && !isUnchanged) {
    told.set(record.name, { facts: facts(now), shown: known });
    tellNews();
    throw new Error(`${news} Look at it again, then repeat it if it is still right.`);
  }
  return go(now);
}
