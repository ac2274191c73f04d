import { isTimeout, isUnanswered } from '@/core/api/errors';

/*
 * Money that was sent may have moved although no answer came, or an error of the server's own. So the
 * wallet is read again before the person is offered another try, and nothing is ever sent a second time
 * without them.
 */

/** The server didn't say that it was done. The words tell what the wallet says about it. */
export class LostAnswer extends Error {}

export const NOT_KNOWN =
  'The server didn’t confirm it, and the wallet can’t be read right now to see whether it went through. If you try again, we look there first.';

/**
 * What to tell the person when the wallet has nothing of it: `missing`, and what they can do. A slow
 * server may still get to it. One that did answer says itself why it failed.
 */
export function notDone(failure: unknown, missing: string): unknown {
  if (!isUnanswered(failure)) return failure;
  const next = isTimeout(failure)
    ? 'It may still be under way: look here again in a few minutes before you repeat it.'
    : 'You can try again.';
  return new LostAnswer(`The server didn’t answer, and ${missing}. ${next}`);
}
