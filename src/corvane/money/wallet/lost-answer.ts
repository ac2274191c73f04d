/*
 * Money that was sent may have moved although no answer came. So the wallet is read again before the
 * person is offered another try, and nothing is ever sent a second time without them.
 */

/** No answer came. Its words tell what the wallet says about it. */
export class LostAnswer extends Error {}

export const NOT_KNOWN =
  'The server didn’t answer, and the wallet can’t be read right now to see whether it went through. If you try again, we look there first.';
