import { inTime } from '@/core/in-time';
import { inThisSpace } from '@/core/spaces/active-workstation';

import { fieldsOf, type Fields } from './answers';
import { mayBeDone } from './errors';
import { isSame } from './same-record';

/** A record that the server keeps, and takes as a whole. */
export type Stored<Row> = {
  /** Tells it from all others, as its path does. */
  name: string;
  /** What the server has now. Null where that can't be found. */
  read: () => Promise<Row | null | undefined>;
  write: (row: Row) => Promise<unknown>;
  /** Reading changes something on the server, too, and must not meet the write. */
  readsAlone?: boolean;
};

/** Longer than that nobody waits to see what is there by now. */
const SHORT = 5000;
/** A save does: on a slow line it would undo what others did. What never answers must not stop it. */
const LONG = 15_000;
const HEAD_START = 50;

/**
 * Changes what is said of a record, and nothing else: the rest is sent as the server has it by then, or as
 * it was `known` where that can't be read. Changes to one record take turns. When the server doesn't
 * confirm one, the record tells whether it was stored. `approve` sees what is there before anything is sent.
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
    // Asked right before, it tells what the write finds when it arrives. Begun together, they may swap places.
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

    // Somebody else's change came in between, and was undone: it is put back, unless they have gone on.
    const sent = { ...before, ...some };
    const now = await newest(read, { ...found, ...sent }, LONG);
    const undone = namesIn(found).filter((field) => {
      const isTheirs = !isSame(found[field], before[field]) && !isSame(found[field], sent[field]);
      // Their write may have undone ours in the same way. That is no change of theirs.
      const isOld = field in replaced && isSame(found[field], replaced[field]);
      const isMeant = areOurs && field in some;
      return isTheirs && !isOld && !isMeant && isSame(now[field], sent[field]);
    });
    if (undone.length) await put(now, pick(found, undone), false);
  };

  return inTurn(name, async () => {
    const now = await newest(read, known, LONG);
    approve?.(now);
    await put(now, changes);
  });
}

/** What stood where this phone has changed something, by the record's name. */
const replacedHere = new Map<string, object>();

const namesIn = <Row extends object>(row: Row) => Object.keys(row) as (keyof Row)[];

const pick = <Row extends object>(row: Row, names: (keyof Row)[]): Partial<Row> =>
  Object.fromEntries(names.map((name) => [name, row[name]])) as Partial<Row>;

type Changed = { updated_at?: unknown };

/** Where a record tells when it was changed, the rest may differ without a change, as passing addresses do. */
const isAsOld = (found: Changed, now: Changed): boolean =>
  'updated_at' in now ? found.updated_at === now.updated_at : isSame(found, now);

/** The server has what was typed as it was sent: trimmed, and amounts as numbers. */
function asSent<Changes extends object>(changes: Changes, failure: unknown): Changes {
  const { data } = fieldsOf(fieldsOf(failure).config);
  const sent: Fields = typeof data === 'string' ? fieldsOf(JSON.parse(data)) : {};
  const names = Object.keys(changes).filter((name) => name in sent);
  return { ...changes, ...Object.fromEntries(names.map((name) => [name, sent[name]])) };
}

/**
 * What the server has by now, for who does something with it, such as sending a mail to an address.
 * Where that can't be read in a short time, it is what was `known`.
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

/** The end of the last action of each name. */
const last = new Map<string, Promise<unknown>>();

/** Does what concerns one thing after all that was begun before, however that ended, and in its space. */
export async function inTurn<Result>(name: string, act: () => Promise<Result>): Promise<Result> {
  const before = last.get(name);
  const turn = before ? before.then(inThisSpace(act)) : act();
  const end = turn.catch(() => undefined);
  last.set(name, end);
  void end.then(() => last.get(name) === end && last.delete(name));
  return turn;
}
