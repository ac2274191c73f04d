import { parseServerDate } from '@/core/dates/server-date';
import { getWorkstationId } from '@/core/spaces/active-workstation';

import type { Fields } from './answers';
import { httpStatus, isUnanswered, mayBeDone } from './errors';
import { isSame } from './same-record';

export type Made = { id?: number | string; created_at?: string | null };

export type Making<Row> = {
  /** What kind of record it is, such as `task`. */
  kind: string;
  /** All that is said of it, under the names that the listed records have for it. */
  sent: object;
  make: () => Promise<Row>;
  /** Reads the records that it would stand among. */
  list: () => Promise<Row[]>;
  /** Writes all that is said into a record that was found, where one of its kind can be changed. */
  correct?: (found: Row) => Promise<Row | void>;
  /** The newest id that was read so far: ids only grow. */
  newest?: number;
  /** What people know a record by, its name first. Some of it may be missing. */
  inWords: (row: Row) => (string | null | undefined)[];
  /**
   * Shows the person a record that was found, and asks whether it is the one they are saving. Null
   * when they leave that open. If it is, and was corrected since it was sent, it gets the correction.
   */
  ask: (found: string, getsCorrection: boolean) => Promise<boolean | null>;
};

/** Something that was sent, and what was known when it was. */
type Attempt<Row> = Making<Row> & {
  person: Person;
  time: number;
  newest: number;
  /** Why nobody knows what became of it. */
  lost?: unknown;
  /** The server's own errors, in place of the records among which it was looked for. */
  unread: unknown[];
};

type Person = number | undefined;

/** Who is signed in. What somebody else has sent from this phone is none of their business. */
let person: Person;
export const setPerson = (id: Person): void => {
  person = id;
};

/** Phone and server don't quite agree on the time. */
const SECONDS_APART = 30_000;
/** Nor does everybody set the phone's clock right. */
const HOURS_APART = 24 * 3_600_000;

/** So often it may have had a bad moment. After that a list is broken, and must keep nobody from saving. */
const BAD_MOMENTS = 2;

/** What the server never confirmed, and may have all the same. */
const unconfirmed = new Set<Attempt<any>>();

/** The ids, by kind, of what was made here or is known to be something else. */
const known = new Map<string, Set<number>>();

const knownOf = (kind: string) => known.get(kind) ?? new Set();
const know = (kind: string, id: number) => known.set(kind, knownOf(kind).add(id));

/**
 * Makes a record. Where no answer comes, or an error of the server's own, it may stand there all the same,
 * and sent again it would stand there twice. So it is looked for: at once, and before another of its kind
 * is sent. It counts as made when all of it is there and it is certainly new; where that is doubtful, the
 * person is asked.
 */
export async function makeOnce<Row extends Made>(making: Making<Row>): Promise<Row> {
  const { make, ask, correct } = making;
  // All that is listed stands in the same space.
  const kind = `${making.kind} in ${getWorkstationId()}`;
  const { workstation_id: _, ...sent } = making.sent as Fields;

  const finish = (made: Row) => {
    know(kind, idOf(made));
    return made;
  };

  // What was corrected since then looks like another one to all but the person.
  for (const earlier of earlierOnes<Row>(kind, sent)) {
    const isCorrected = !isSame(earlier.sent, sent);
    const found = await findMade({ ...earlier, ask, correct: isCorrected ? correct : undefined });
    unconfirmed.delete(earlier);
    if (found && found !== ANOTHER) return finish(found);
  }

  const newest = Math.max(0, making.newest ?? 0, ...knownOf(kind));
  const now = { kind, sent, person, newest, time: Date.now(), unread: [] };
  const attempt: Attempt<Row> = { ...making, correct: undefined, ...now };
  try {
    return finish(await make());
  } catch (failure) {
    if (!mayBeDone(failure)) throw failure;
    attempt.lost = failure;
    unconfirmed.add(attempt);
    const made = await findMade(attempt, attempt.time).catch(() => {
      throw failure;
    });
    if (made === ANOTHER) return makeOnce(making);
    // A server that gave an answer isn't still about to store it.
    if (made || !isUnanswered(failure)) unconfirmed.delete(attempt);
    if (!made) throw failure;
    return finish(made);
  }
}

/** Those that nobody confirmed. What says the same comes first: one is asked about it alone. */
function earlierOnes<Row>(kind: string, sent: object): Attempt<Row>[] {
  const all = [...unconfirmed].filter((one) => one.kind === kind && one.person === person);
  const same = all.filter((one) => isSame(one.sent, sent));
  return [...new Set([...same, ...all])];
}

/** The person says that what was found is not what they are saving. */
const ANOTHER = 'another';

/**
 * Looks for what was sent: it is certain of what was made `since` then. Fails when it can't be looked
 * for, and when the person leaves it open.
 */
async function findMade<Row extends Made>(
  attempt: Attempt<Row>,
  since = Infinity,
): Promise<Row | typeof ANOTHER | undefined> {
  const { kind, sent, list, inWords, ask, correct, lost } = attempt;
  const rows = (await list().catch((failure) => nothingIfHopeless(failure, attempt.unread)))
    .filter((row) => !stoodBefore(row, attempt))
    .sort((one, other) => idOf(other) - idOf(one));
  const same = rows.filter((row) => isSame(row, sent));
  const [certain, ...others] = same.filter((row) => (timeOf(row) ?? 0) > since - SECONDS_APART);
  if (certain && !others.length) return certain;

  const isNamed = (row: Row) => nameOf(inWords(row)) === nameOf(inWords(sent as Row));
  const likely = same[0] ?? rows.find(isNamed);
  if (!likely) return undefined;
  // What only has its name may be somebody else's.
  const change = same[0] && correct;
  const isIt = await ask(inWords(likely).filter(Boolean).join(' · '), !!change);
  if (isIt === null) throw lost;
  if (isIt) return (await change?.(likely)) ?? likely;
  know(kind, idOf(likely));
  return ANOTHER;
}

/** Who can't look for it, and never will, would not get any further. */
function nothingIfHopeless(failure: unknown, unread: unknown[]): [] {
  const status = httpStatus(failure) ?? 0;
  if ([400, 403, 404, 422].includes(status)) return [];
  if (status >= 500 && unread.push(failure) > BAD_MOMENTS) return [];
  throw failure;
}

const nameOf = (words: ReturnType<Making<Made>['inWords']>) =>
  words.find(Boolean)?.trim().toLowerCase();

/** Not every answer tells what was made. */
const idOf = (row: Made | undefined) => Number(row?.id) || 0;
const timeOf = ({ created_at }: Made) => parseServerDate(created_at)?.getTime();

/** By its id, or by its time where no id is known: clocks may be wrong. */
const stoodBefore = (
  row: Made,
  { kind, newest, time }: Pick<Attempt<Made>, 'kind' | 'newest' | 'time'>,
): boolean =>
  idOf(row) <= newest ||
  knownOf(kind).has(idOf(row)) ||
  (!newest && (timeOf(row) ?? time) < time - HOURS_APART);
