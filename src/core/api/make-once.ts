import { parseServerDate } from '@/core/dates/server-date';
import { getWorkstationId, inThisSpace } from '@/core/spaces/active-workstation';

import type { Fields } from './answers';
import { httpStatus, isTimeout, isUnanswered, mayBeDone } from './errors';
import { tellNews } from './news';
import { isSame } from './same-record';

/*
 * Creates a record without creating a duplicate.
 *
 * The server has no idempotency keys and no versions for these records. After a lost response or a
 * 5xx the record may exist, and a blind retry would create it twice. So `makeOnce`:
 *
 * 1. checks for an earlier, unconfirmed attempt at this record (the same content, or the same
 *    draft), and asks the user before sending again if that attempt was or may have been stored,
 * 2. sends the request,
 * 3. if the request is unconfirmed, looks for the record in the server's list,
 * 4. takes a listed record as created only if it is new and all that was sent matches; for a near
 *    match it asks the user,
 * 5. otherwise throws the error. If the response was lost or the list couldn't be read, the attempt
 *    is remembered for step 1.
 */

export type Made = { id?: number | string; created_at?: string | null };

export type Making<Row> = {
  /** The kind of record, such as `task`. Attempts are only compared within one kind. */
  kind: string;
  /** The values that were sent, under the field names that `list` returns. */
  sent: object;
  make: () => Promise<Row>;
  /** Fetches the list in which the new record would appear. */
  list: () => Promise<Row[]>;
  /**
   * Overwrites the record of an earlier attempt with the corrected form. Omit if records can't be
   * edited.
   */
  correct?: (found: Row) => Promise<Row | void>;
  /**
   * The highest id seen before sending. Ids only grow, so records up to this id are not the new
   * one.
   */
  newest?: number;
  /**
   * Whether a new, matching record is certainly ours. If not, the user is asked: two users may
   * enter the same payment.
   */
  isCertain?: (found: Row) => boolean;
  /** The texts that describe a record to the user, its name first. Empty ones are left out. */
  inWords: (row: Row) => (string | null | undefined)[];
  /**
   * Asks the user whether the record is already saved. Resolves to null if the dialog is dismissed.
   */
  ask: (doubt: Doubt) => Promise<boolean | null>;
};

export type Doubt = {
  /** The description of the record that may be a duplicate. */
  what: string;
  /**
   * True if a likely record was found. False if the list can't be read or the request may still
   * arrive.
   */
  isThere: boolean;
  /**
   * Whether confirming will overwrite the found record with what the user has corrected in the
   * form.
   */
  getsCorrection: boolean;
};

/**
 * The user declined or dismissed the question about a possible duplicate, so nothing more is sent.
 * Neither a success nor an error to show.
 */
export class Decided extends Error {
  /**
   * `isStored`: the user chose "Don't save it again" for just this content. Otherwise it isn't saved
   * yet, and a form keeps its draft.
   */
  constructor(readonly isStored: boolean) {
    super('');
  }
}

/** One create request, with what was known when it was sent. */
type Attempt<Row> = Making<Row> & {
  person: Person;
  /** The draft that was being saved, if the record came from a form. */
  draft: object | undefined;
  time: number;
  newest: number;
  /** The error that left the attempt unconfirmed. */
  lost?: unknown;
};

type Person = number | undefined;

/** The signed-in user's id. Users are never asked about each other's attempts on a shared phone. */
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

/** Clock skew allowed between phone and server when matching a record without asking, in ms. */
const SECONDS_APART = 30_000;
/** Clock error allowed before a record's creation time rules it out as the new one, in ms. */
const HOURS_APART = 24 * 3_600_000;

/** Attempts that the server never confirmed but may have stored. */
const unconfirmed = new Set<Attempt<any>>();

/**
 * Ids that can't belong to a new attempt, by kind: created on this phone, or ruled out by the user.
 */
const known = new Map<string, Set<number>>();

const knownOf = (kind: string) => known.get(kind) ?? new Set();
const know = (kind: string, id: number) => known.set(kind, knownOf(kind).add(id));

/**
 * Resolves to the created record. Throws `Decided` if the user chose not to send it.
 *
 * Screens use a wrapper that supplies the dialog: `createOnce` of `corvane/kit/data/create-once` in
 * the firm's half, `createOnce` of `workshop/records/create-once` in the workshop. The community
 * calls `makeOnce` with `askWhetherSaved`.
 */
export async function makeOnce<Row extends Made>(given: Making<Row>): Promise<Row> {
  const ask = async (doubt: Doubt) => {
    const isStored = await given.ask(doubt);
    // The record may have arrived after the screen last loaded its data, so refetch.
    if (isStored) tellNews(true);
    return isStored;
  };
  const draft = draftBeingSaved;
  const make = inThisSpace(given.make);
  const correct = given.correct && inThisSpace(given.correct);
  const making = { ...given, ask, make, correct, list: inThisSpace(given.list) };
  const makeAnother = inThisSpace(() => makeOnce(given));
  // The server's lists are per space (workstation), so only compare attempts in the same space.
  const kind = `${making.kind} in ${getWorkstationId()}`;
  const { workstation_id: _, ...sent } = making.sent as Fields;

  const finish = (made: Row) => {
    know(kind, idOf(made));
    return made;
  };

  // Settle earlier attempts first. Only the user knows whether an edited draft is still the same
  // record.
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
      // "Don't save it again" is about the earlier content. The corrected one stays in the form, and
      // its next save counts as another record.
      if (isStored && isCorrected) earlier.draft = undefined;
      if (isStored !== false) throw new Decided(!!isStored && !isCorrected);
      // The earlier request may have arrived while the dialog was open.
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
    // After a 5xx the server is done with the request, so a record that isn't listed won't appear
    // later.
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

/**
 * After a timeout, on the phone or at a gateway, the server may still be processing the request.
 */
const mayStillCome = (lost: unknown): boolean => isTimeout(lost) || httpStatus(lost) === 504;

/** Asks the user about an attempt whose outcome the list can't show. */
const askBlindly = <Row>({ sent, inWords, ask }: Attempt<Row>): Promise<boolean | null> =>
  ask({ what: inFull(inWords(sent as Row)), isThere: false, getsCorrection: false });

/** Result of `findMade` when the user says that the found record is a different one. */
const ANOTHER = 'another';

/**
 * Looks for an attempt's record among the listed ones. A single full match created after `since` (a
 * timestamp in ms) is accepted; for any other likely record the user is asked. Throws `Decided` if
 * the user dismisses the dialog.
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
  // Only a full match may be overwritten: a record that merely has the same name may be another
  // user's.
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

/** A record's id, or 0: not every create response includes one. */
const idOf = (row: Made | undefined) => Number(row?.id) || 0;
const timeOf = ({ created_at }: Made) => parseServerDate(created_at)?.getTime();

/**
 * Whether a record existed before the attempt. Goes by id; by creation time only if no id is known.
 */
const stoodBefore = (
  row: Made,
  { kind, newest, time }: Pick<Attempt<Made>, 'kind' | 'newest' | 'time'>,
): boolean =>
  idOf(row) <= newest ||
  knownOf(kind).has(idOf(row)) ||
  (!newest && (timeOf(row) ?? time) < time - HOURS_APART);
