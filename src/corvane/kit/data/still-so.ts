import { newest, type Stored } from '@/core/api/change-record';
import { tellNews } from '@/core/api/news';
import { isSame } from '@/core/api/same-record';
import { inThisSpace } from '@/core/spaces/active-workstation';

/** The last warning for each record: the new values, and the copy of the record on screen then. */
const told = new Map<string, { facts: unknown; shown: unknown }>();

/**
 * Guards an irreversible action, such as a mail or a payment. Fetches the record and passes it to
 * `act`, unless the values that `facts` returns have changed since `known`, the copy on screen. In
 * that case it refetches the screen and throws. The user can repeat the action once the screen
 * shows the new copy.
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
  // If the screen still shows the same copy as at the last warning, its refetch has failed: the
  // user can't have seen the change yet.
  const isOld = known === warning?.shown;
  const isSeen = !isOld && isSame(facts(now), warning?.facts);
  // If the fetch fails, `newest` returns `known` itself. If the user was already warned about that
  // copy, it doesn't prove that the record is unchanged.
  const isUnchanged = isSame(facts(now), facts(known)) && !(isOld && now === known);
  if (!isSeen && !isUnchanged) {
    told.set(record.name, { facts: facts(now), shown: known });
    tellNews();
    throw new Error(`${news} Look at it again, then repeat it if it is still right.`);
  }
  return go(now);
}
