import { isUnanswered } from './errors';

type Making<Row, Before> = {
  /** What is made, and of what. */
  what: unknown;
  make: () => Promise<Row>;
  /** Looks for the record, among those that weren't there before. */
  find: (before: Before) => Promise<Row | undefined>;
  /** Tells older records from one that was made since: a time, the newest id. */
  before: Before;
};

/** What was sent and never answered, with what was there before. */
const unanswered = new Map<string, unknown>();

/**
 * Makes a record. Without an answer it may stand all the same, and sent again it would stand there
 * twice: it is looked for before that, at once and whenever the same is sent again.
 */
export async function makeOnce<Row, Before>(making: Making<Row, Before>): Promise<Row> {
  const { make, find } = making;
  const what = JSON.stringify(making.what);
  const asked = unanswered.has(what);
  const before = asked ? (unanswered.get(what) as Before) : making.before;
  let made = asked ? await find(before) : undefined;
  try {
    made ??= await make();
  } catch (failure) {
    if (!isUnanswered(failure)) throw failure;
    unanswered.set(what, before);
    made = await find(before).catch(() => undefined);
    if (!made) throw failure;
  }
  unanswered.delete(what);
  return made;
}
