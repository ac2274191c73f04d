import { inTime } from '@/core/in-time';
import { inThisSpace } from '@/core/spaces/active-workstation';

import { fieldsOf, type Fields } from './answers';
import { httpStatus, mayBeDone } from './errors';
import { inTurn } from './in-turn';
import { isSame } from './same-record';

/*
 * Saves an edit without undoing other users' edits.
 *
 * The server replaces a record as a whole, and has no versions and no idempotency keys for these
 * records. Writing back an old copy would silently undo a colleague's change, and a lost response
 * doesn't say whether the write was stored. So `changeRecord`:
 *
 * 1. waits for this phone's earlier saves of the same record,
 * 2. fetches the record and merges in the changed fields,
 * 3. writes it. A check read, sent just before the write, shows whether another user has changed the
 *    record since step 2,
 * 4. after a lost response or a 5xx, fetches the record to see whether the change was stored,
 * 5. if the check read shows such a change, restores it, because the write has overwritten it.
 *
 * Two saves within the same split second can still undo each other.
 */

/** How to read and write one record that the server replaces as a whole. */
export type Stored<Row> = {
  /** Unique key of the record, usually its path. Saves with the same key are queued. */
  name: string;
  /** Fetches the current record. Resolves to null or undefined if it isn't found. */
  read: () => Promise<Row | null | undefined>;
  write: (row: Row) => Promise<unknown>;
  /** Set if `read` has side effects on the server, so that it must not overlap with `write`. */
  readsAlone?: boolean;
};

/** Timeout for a read that only double-checks a record, in ms. */
const SHORT = 5000;
/** Timeout for a read that a save depends on, in ms. Long, since the fallback is a stale copy. */
const LONG = 15_000;
/** How long a write waits so that its check read reaches the server first, in ms. */
const HEAD_START = 50;

/**
 * Saves `changes` and keeps the record's other fields as the server has them. `known` is the
 * fallback if the record can't be fetched. `approve` gets the fetched record before the write, and
 * may throw to stop the save.
 */
export function changeRecord<Row extends object>(
  { name, readsAlone, ...stored }: Stored<Row>,
  changes: Partial<Row>,
  known: Row,
  approve?: (now: Row) => void,
): Promise<void> {
  const read = inThisSpace(stored.read);
  const write = inThisSpace(stored.write);
  const replaced = (replacedHere.get(name) ?? {}) as Partial<Row>;
  replacedHere.set(name, replaced);

  const put = async (before: Row, some: Partial<Row>, areOurs = true): Promise<void> => {
    // Read once more just before the write, to detect a concurrent change. The short delay keeps
    // the read ahead of the write.
    const onArrival = readsAlone ? null : readWithin(SHORT, read);
    if (onArrival) await new Promise((resolve) => setTimeout(resolve, HEAD_START));
    try {
      await write({ ...before, ...some });
    } catch (failure) {
      const stored = mayBeDone(failure) && (await readWithin(LONG, read));
      if (!stored || !isSame(stored, asSent(some, failure))) throw failure;
    }
    if (areOurs) Object.assign(replaced, pick(before, namesIn(some)));
    const found = (await onArrival) as Row | null;
    if (!found || isAsOld(found, before) || isSame(found, some)) return;

    // The write overwrote a concurrent change. Restore those fields, unless they have changed
    // again.
    const sent = { ...before, ...some };
    const now = await newest(read, { ...found, ...sent }, LONG);
    const undone = namesIn(found).filter((field) => {
      const isTheirs = !isSame(found[field], before[field]) && !isSame(found[field], sent[field]);
      // This phone has replaced this value before, and the other user's stale copy brought it back:
      // don't restore it.
      const isOld = field in replaced && isSame(found[field], replaced[field]);
      const isMeant = areOurs && field in some;
      return isTheirs && !isOld && !isMeant && isSame(now[field], sent[field]);
    });
    if (undone.length) await put(now, pick(found, undone), false);
  };

  return inTurn(name, async () => {
    const now = (await inTime(LONG, read().catch(unlessSignedOut), null)) ?? known;
    approve?.(now);
    await put(now, changes);
  });
}

/** The previous values of the fields that this phone has changed, by record key. */
const replacedHere = new Map<string, object>();

const namesIn = <Row extends object>(row: Row) => Object.keys(row) as (keyof Row)[];

const pick = <Row extends object>(row: Row, names: (keyof Row)[]): Partial<Row> =>
  Object.fromEntries(names.map((name) => [name, row[name]])) as Partial<Row>;

type Changed = { updated_at?: unknown };

/**
 * Whether two reads show the same version of a record. Prefers `updated_at`, since other fields,
 * such as temporary URLs, can differ without an edit.
 */
const isAsOld = (found: Changed, now: Changed): boolean =>
  'updated_at' in now ? found.updated_at === now.updated_at : isSame(found, now);

/**
 * The changes as the failed request carried them (trimmed, amounts as numbers), to compare with the
 * stored record.
 */
function asSent<Changes extends object>(changes: Changes, failure: unknown): Changes {
  const { data } = fieldsOf(fieldsOf(failure).config);
  const sent: Fields = typeof data === 'string' ? fieldsOf(JSON.parse(data)) : {};
  const names = Object.keys(changes).filter((name) => name in sent);
  return { ...changes, ...Object.fromEntries(names.map((name) => [name, sent[name]])) };
}

/**
 * Fetches the current record before acting on it, for example before mailing its address. Falls
 * back to `known` if the read fails or takes longer than `limit` ms.
 */
export const newest = async <Row>(
  read: Stored<Row>['read'],
  known: Row,
  limit = SHORT,
): Promise<Row> => (await readWithin(limit, read)) ?? known;

const readWithin = <Row>(limit: number, read: () => Promise<Row>): Promise<Row | null> =>
  inTime(
    limit,
    read().catch(() => null),
    null,
  );

/**
 * Ignores a failed read, except a 401: without a session the write would fail as well, with a message
 * that blames the data.
 */
function unlessSignedOut(failure: unknown): null {
  if (httpStatus(failure) === 401) throw failure;
  return null;
}
