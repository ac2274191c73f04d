import { isTimeout } from '@/core/api/errors';

/*
 * Money that was sent may have moved although no answer came. So the wallet is read again before the
 * person is offered another try, and nothing is ever sent a second time without them.
 */

/** No answer came. Its words tell what the wallet says about it. */
export class LostAnswer extends Error {}

export const NOT_KNOWN =
  'The server didn’t answer, and the wallet can’t be read right now to see whether it went through. If you try again, we look there first.';

/** What the person can do when the wallet has nothing of it. A slow server may still get to it. */
export const nextStep = (failure: unknown): string =>
  isTimeout(failure)
    ? 'It may still be under way: look here again in a few minutes before you repeat it.'
    : 'You can try again.';
