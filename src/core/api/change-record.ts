import { mayBeDone } from './errors';
import { isSame } from './same-record';

/** A record that the server keeps, and takes as a whole. */
export type Stored<Row> = {
  /** Tells it from all others, as its path does. */
  name: string;
  /** What the server has now. Null where that can't be found. */
  read: () => Promise<Row | null | undefined>;
  write: (row: Row) => Promise<unknown>;
};

/** Longer than that nobody waits for the newest record. */
const SHORT = 5000;

/**
 * Changes what is said of a record, and nothing else: the rest is sent as the server has it by then, or as
 * it was `known` where that can't be read. Changes to one record take turns. When the server doesn't
 * confirm one, the record tells whether it was stored. `approve` sees what is there before anything is sent.
 */
export const changeRecord = <Row extends object>(
  { name, read, write }: Stored<Row>,
  changes: Partial<Row>,
  known: Row,
  approve?: (now: Row) => void,
): Promise<void> =>
  inTurn(name, async () => {
    const now = await newest(read, known);
    approve?.(now);
    try {
      await write({ ...now, ...changes });
    } catch (failure) {
      const stored = mayBeDone(failure) && (await inTime(read));
      if (!stored || !isSame(stored, changes)) throw failure;
    }
  });

/**
 * What the server has by now, for who does something with it, such as sending a mail to an address.
 * Where that can't be read in a short time, it is what was `known`.
 */
export const newest = async <Row>(read: Stored<Row>['read'], known: Row): Promise<Row> =>
  (await inTime(read)) ?? known;

async function inTime<Row>(read: () => Promise<Row>): Promise<Row | null> {
  let timer: ReturnType<typeof setTimeout>;
  const tooLate = new Promise<null>((resolve) => {
    timer = setTimeout(resolve, SHORT, null);
  });
  const row = read().catch(() => null);
  return Promise.race([row, tooLate]).finally(() => clearTimeout(timer));
}

/** The end of the last action of each name. */
const last = new Map<string, Promise<unknown>>();

/** Does what concerns one thing after all that was begun before, however that ended. */
export async function inTurn<Result>(name: string, act: () => Promise<Result>): Promise<Result> {
  const turn = (last.get(name) ?? Promise.resolve()).then(act);
  const end = turn.catch(() => undefined);
  last.set(name, end);
  void end.then(() => last.get(name) === end && last.delete(name));
  return turn;
}
