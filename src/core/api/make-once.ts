import { parseServerDate } from '@/core/dates/server-date';
import { getWorkstationId, inThisSpace } from '@/core/spaces/active-workstation';

import type { Fields } from './answers';
import { httpStatus, isTimeout, isUnanswered, mayBeDone } from './errors';
import { tellNews } from './news';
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
  /** Whether what is new and says the same is certainly this one. Two people may write down one payment. */
  isCertain?: (found: Row) => boolean;
  /** What people know a record by, its name first. Some of it may be missing. */
  inWords: (row: Row) => (string | null | undefined)[];
  /** Asks the person whether it is stored. Null when they leave that open. */
  ask: (doubt: Doubt) => Promise<boolean | null>;
};

export type Doubt = {
  /** What it is about, in words. */
  what: string;
  /** It is there now. Otherwise nobody can tell: it can't be looked for, or may still be on its way. */
  isThere: boolean;
  /** If that is it, it gets what was corrected since it was sent. */
  getsCorrection: boolean;
};

/** The user was asked about a possible duplicate, and nothing was sent. Neither a success nor an error to show. */
export class Decided extends Error {
  /** `isStored`: the user chose "Don't save it again". Otherwise they dismissed the question. */
  constructor(readonly isStored: boolean) {
    super('');
  }
}

/** Something that was sent, and what was known when it was. */
type Attempt<Row> = Making<Row> & {
  person: Person;
  /** The draft that was being saved, if the record came from a form. */
  draft: object | undefined;
  time: number;
  newest: number;
  /** Why nobody knows what became of it. */
  lost?: unknown;
};

type Person = number | undefined;

/** Who is signed in. What somebody else has sent from this phone is none of their business. */
let person: Person;
export const setPerson = (id: Person): void => {
  person = id;
};

let draftBeingSaved: object | undefined;

/** Runs the save of a form. Only a save of the same `draft` can be a correction of an earlier attempt. */
export function savingDraft<Result>(draft: object, save: () => Promise<Result>): Promise<Result> {
  draftBeingSaved = draft;
  return save().finally(() => {
    if (draftBeingSaved === draft) draftBeingSaved = undefined;
  });
}

/** Phone and server don't quite agree on the time. */
const SECONDS_APART = 30_000;
/** Nor does everybody set the phone's clock right. */
const HOURS_APART = 24 * 3_600_000;

/** What the server never confirmed, and may have all the same. */
const unconfirmed = new Set<Attempt<any>>();

/** The ids, by kind, of what was made here or is known to be something else. */
const known = new Map<string, Set<number>>();

const knownOf = (kind: string) => known.get(kind) ?? new Set();
const know = (kind: string, id: number) => known.set(kind, knownOf(kind).add(id));

/**
 * Makes a record. Where no answer comes, or an error of the server's own, it may stand there all the same,
 * and sent again it would stand there twice. So it is looked for: at once, and before another of its kind
 * is sent. It counts as made when all of it is there and it is certainly new; where that is doubtful, or
 * nobody can look, the person is asked.
 */
export async function makeOnce<Row extends Made>(given: Making<Row>): Promise<Row> {
  const ask = async (doubt: Doubt) => {
    const isStored = await given.ask(doubt);
    // No write follows that would trigger a refetch, and the record may have arrived since the last one.
    if (isStored) tellNews(true);
    return isStored;
  };
  const draft = draftBeingSaved;
  const make = inThisSpace(given.make);
  const correct = given.correct && inThisSpace(given.correct);
  const making = { ...given, ask, make, correct, list: inThisSpace(given.list) };
  const makeAnother = inThisSpace(() => makeOnce(given));
  // All that is listed stands in the same space.
  const kind = `${making.kind} in ${getWorkstationId()}`;
  const { workstation_id: _, ...sent } = making.sent as Fields;

  const finish = (made: Row) => {
    know(kind, idOf(made));
    return made;
  };

  // What was corrected since then looks like another one to all but the person.
  for (const earlier of earlierOnes<Row>(kind, sent, draft)) {
    const isCorrected = !isSame(earlier.sent, sent);
    const asked = { ...earlier, ask, correct: isCorrected ? correct : undefined };
    const look = async () => {
      const rows = await earlier.list().catch(() => null);
      return rows && { found: await findMade(asked, rows) };
    };
    let seen = await look();
    if (!seen || (!seen.found && mayStillCome(earlier.lost))) {
      const isStored = await askBlindly(asked);
      if (isStored !== false) throw new Decided(!!isStored);
      // It may have come while they thought about it.
      seen = await look();
    }
    unconfirmed.delete(earlier);
    if (seen?.found && seen.found !== ANOTHER) return finish(seen.found);
  }

  const newest = Math.max(0, making.newest ?? 0, ...knownOf(kind));
  const now = { kind, sent, person, draft, newest, time: Date.now() };
  const attempt: Attempt<Row> = { ...making, correct: undefined, ...now };
  try {
    return finish(await make());
  } catch (failure) {
    if (!mayBeDone(failure)) throw failure;
    attempt.lost = failure;
    unconfirmed.add(attempt);
    const rows = await attempt.list().catch(() => null);
    if (!rows) throw failure;
    const made = await findMade(attempt, rows, attempt.time);
    if (made === ANOTHER) return makeAnother();
    // A server that gave an answer isn't still about to store it.
    if (made || !isUnanswered(failure)) unconfirmed.delete(attempt);
    if (!made) throw failure;
    return finish(made);
  }
}

const unconfirmedOf = (kind: string) =>
  [...unconfirmed].filter((one) => one.kind === kind && one.person === person);

/** The unconfirmed attempts at this record: first those with the same content, then those of the same draft. */
function earlierOnes<Row>(kind: string, sent: object, draft?: object): Attempt<Row>[] {
  const all = unconfirmedOf(kind);
  const same = all.filter((one) => isSame(one.sent, sent));
  return [...new Set([...same, ...all.filter((one) => draft && one.draft === draft)])];
}

/** Where the time ran out, on the phone or before the server, it may still be at work. */
const mayStillCome = (lost: unknown): boolean => isTimeout(lost) || httpStatus(lost) === 504;

/** Nobody can look, so nobody but the person may know. */
const askBlindly = <Row>({ sent, inWords, ask }: Attempt<Row>): Promise<boolean | null> =>
  ask({ what: inFull(inWords(sent as Row)), isThere: false, getsCorrection: false });

/** The person says that what was found is not what they are saving. */
const ANOTHER = 'another';

/**
 * Looks for what was sent among the records that are there by now: it is certain of what was made `since`
 * then. Fails when the person leaves it open.
 */
async function findMade<Row extends Made>(
  attempt: Attempt<Row>,
  listed: Row[],
  since = Infinity,
): Promise<Row | typeof ANOTHER | undefined> {
  const { kind, sent, inWords, ask, correct, isCertain = () => true } = attempt;
  const rows = listed
    .filter((row) => !stoodBefore(row, attempt))
    .sort((one, other) => idOf(other) - idOf(one));
  const same = rows.filter((row) => isSame(row, sent));
  const [first, ...others] = same.filter((row) => (timeOf(row) ?? 0) > since - SECONDS_APART);
  if (first && !others.length && isCertain(first)) return first;

  const isNamed = (row: Row) => nameOf(inWords(row)) === nameOf(inWords(sent as Row));
  // A row that matches another unconfirmed attempt is that attempt's record, whatever its name.
  const isOfAnother = (row: Row) => unconfirmedOf(kind).some((one) => isSame(row, one.sent));
  const likely = same[0] ?? rows.find((row) => isNamed(row) && !isOfAnother(row));
  if (!likely) return undefined;
  // What only has its name may be somebody else's.
  const change = same[0] && correct;
  const doubt = { what: inFull(inWords(likely)), isThere: true, getsCorrection: !!change };
  const isIt = await ask(doubt);
  if (isIt === null) throw new Decided(false);
  if (isIt) return (await change?.(likely)) ?? likely;
  know(kind, idOf(likely));
  return ANOTHER;
}

type Words = ReturnType<Making<Made>['inWords']>;
const inFull = (words: Words) => words.filter(Boolean).join(' · ');
const nameOf = (words: Words) => words.find(Boolean)?.trim().toLowerCase();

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
